import { useTranslation } from '@/localisation/i18n';
import { StatusTag } from '@/ui/widgets/StatusTag';
import { pillOf } from '../kinds';

type Props = { messageType: number; status: number; align?: 'center' };

/** Status tag of a message. Types without a status have none. */
export function MessageStatus({ messageType, status, align }: Props) {
  const { text } = useTranslation();
  const pill = pillOf(messageType, status);
  if (!pill) return null;
  return (
    <StatusTag type={pill.type} color={pill.color} icon align={align}>
      {text(pill.label)}
    </StatusTag>
  );
}
