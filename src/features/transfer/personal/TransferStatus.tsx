import { useTranslation } from '@/localisation/i18n';
import { COLORS } from '@/ui/theme/tokens';
import { StatusTag, type StatusType } from '@/ui/widgets/StatusTag';

type Look = readonly [text: string, type: StatusType, colour: string];

const YELLOW = '#FDEC7C';
const PURPLE = COLORS.secondary;
const GREEN = COLORS.green;
const RED = COLORS.red;
const GREY = COLORS.textSecondary;
const ORANGE = '#FA9C28';

/** Indexed by `TRANSFER_STATUS`. */
const PERSONAL = [
  ['pending', 'wait', YELLOW],
  ['processing', 'wait', PURPLE],
  ['success', 'success', GREEN],
  ['failed', 'failed', RED],
  ['waitingConfirm', 'wait', PURPLE],
  ['rejected', 'failed', RED],
  ['revoked', 'reject', ORANGE],
] as const satisfies readonly Look[];

/** Indexed by the status of a transfer from an institution. */
export const INSTITUTIONAL = [
  ['pendingConfirm', 'wait', YELLOW],
  ['confirmed', 'wait', PURPLE],
  ['rejected', 'reject', ORANGE],
  ['processing', 'wait', PURPLE],
  ['success', 'success', GREEN],
  ['failed', 'failed', RED],
  ['chainLockFail', 'failed', RED],
  ['chainUnlockFail', 'failed', RED],
  ['chainProcessing', 'wait', GREY],
  ['unlocking', 'wait', PURPLE],
] as const satisfies readonly Look[];

type Props = { status: number; align?: 'center' };

/** Status tag of a personal transfer. Renders nothing for unknown statuses. */
export function TransferStatus({ status, align }: Props) {
  const { t } = useTranslation('payment');
  const look = PERSONAL[status];
  if (!look) return null;
  const [text, type, colour] = look;
  return (
    <StatusTag type={type} color={colour} icon align={align}>
      {t(`transferRecord.status.${text}`)}
    </StatusTag>
  );
}

export function WholesalerTransferStatus({ status, align }: Props) {
  const { t } = useTranslation('payment');
  const look = INSTITUTIONAL[status];
  if (!look) return null;
  const [text, type, colour] = look;
  return (
    <StatusTag type={type} color={colour} icon align={align}>
      {t(`transferRecord.wholesalerStatus.${text}`)}
    </StatusTag>
  );
}
