import { ask } from '@/core/overlays/ask';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut, isGone } from '@/core/request/carry-out';
import { useTranslation } from '@/localisation/i18n';
import { deleteMessage, getMessageDetail, markMessageAsRead, type MessageRecord } from '../api';
import { countUnread } from '../shared/unread';

/** Actions to delete a message, and to mark all messages as read. */
export const useDeleteAndMark = (onRemove: (id: string) => void) => {
  const { t } = useTranslation('message');
  const { ToastSuccess, showLoading, hideLoading } = useToast();

  const remove = async ({ id }: MessageRecord) => {
    const isSure = await ask(
      'message:messageCenter.text.deleteTip',
      'message:messageCenter.text.deleteConfirm',
    );
    if (!isSure) return;
    showLoading(t('common:loading.deleting'));
    const [failure] = await carryOut(
      quiet => deleteMessage([id], quiet),
      async quiet => isGone(await getMessageDetail(id, quiet)),
    );
    hideLoading();
    if (failure) return;
    onRemove(id);
    ToastSuccess(t('messageCenter.text.deleteSuccess'));
    await countUnread();
  };
  const markAllRead = async () => {
    const [failure] = await markMessageAsRead([], 1);
    if (failure) return;
    await countUnread();
    ToastSuccess(t('messageCenter.text.markAllReadSuccess'));
  };
  return { remove, markAllRead };
};
