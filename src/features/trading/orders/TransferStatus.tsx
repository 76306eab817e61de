/*
 * Maps the numeric status of an order to a coloured tag with a translated label. One table holds
 * the label key, the tag type and the colour for each status, and the component only looks up the
 * entry and passes it on, so changing how a status looks means editing the table alone.
 */
import type { FlexAlignType } from 'react-native';
import { useTranslation, type LabelKey } from '@/localisation/i18n';
import { COLORS } from '@/ui/theme/tokens';
import { StatusTag, type StatusType } from '@/ui/widgets/StatusTag';

type Look = { text: LabelKey; type: StatusType; color: string };

const ORDER_STATUS_MAP: Readonly<Record<number, Look>> = {
  1: { text: 'order:orderList.status.padding', type: 'wait', color: '#FDEC7C' },
  2: { text: 'order:orderList.status.pendingExecution', type: 'wait', color: '#FDEC7C' },
  3: { text: 'order:orderList.status.partiallyFilled', type: 'partly', color: '#3BA7E4' },
  4: { text: 'order:orderList.status.filled', type: 'success', color: COLORS.green },
  5: { text: 'order:orderList.status.active', type: 'wait', color: COLORS.secondary },
  6: { text: 'order:orderList.status.canceled', type: 'partly', color: COLORS.textSecondary },
  7: { text: 'order:orderList.status.expired', type: 'reject', color: '#FA9C28' },
  8: { text: 'order:orderList.status.close', type: 'failed', color: COLORS.red },
};

type Props = { status: number; align?: FlexAlignType };

/** Tag with the status of an order. Unknown statuses are not shown. */
export function TransferStatus({ status, align }: Props) {
  const { t } = useTranslation('order');
  const look = ORDER_STATUS_MAP[status];
  if (!look) return null;
  // The label key is split off because it has to go through `t`, while `type` and `color` reach
  // the tag unchanged.
  const { text, ...tag } = look;
  return <StatusTag icon {...tag} align={align} statusText={t(text)} />;
}
