import { sendEvent } from '@/core/events';
import { useRecordAction } from '@/core/hooks/use-action';
import { MyAlert } from '@/core/overlays/alert';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut } from '@/core/request/carry-out';
import { useTranslation } from '@/localisation/i18n';
import { cancelComputeApplyRequest, getComputeApplyRecordList } from '../api';
import { STATUS } from './application-status';

/**
 * Cancels an application after a confirmation, whose dialog stays open until the server has responded. The list of
 * applications is notified of the new status.
 */
export const useCancelApplication = (onEnd?: () => unknown) => {
  const { t } = useTranslation('compute');
  const { ToastSuccess } = useToast();
  const cancel = useRecordAction(async id => {
    const [failure] = await carryOut(
      quiet => cancelComputeApplyRequest(id, quiet),
      async quiet => {
        const [, page] = await getComputeApplyRecordList({ current: 1, size: 1, id }, quiet);
        return page?.records?.[0]?.status === STATUS.cancelled;
      },
    );
    void onEnd?.();
    // after a failure the status is unknown: the company may have quoted in the meantime
    sendEvent('updateComputeApplyRecord', failure ? { id } : { id, status: STATUS.cancelled });
    if (!failure) ToastSuccess(t('applyRecords.dialog.cancelSuccess'));
  });
  return (id: string) =>
    MyAlert.alert(t('applyRecords.dialog.cancelTitle'), t('applyRecords.dialog.cancelContent'), [
      { text: 'common:actions.close' },
      { text: 'common:actions.confirm', isLinearGradient: true, onPress: () => cancel(id) },
    ]);
};
