import { useRequest } from '@/core/hooks/use-request';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { userWechatStatus } from '../api';

/** Which WeChat account the user has bound, read whenever the screen gains focus. */
export function useWechatStatus() {
  const { t } = useTranslation('user');
  const { showLoading, hideLoading } = useToast();
  const request = useRequest(userWechatStatus, [], { onFocus: true });
  const wechatInfo = request.data ?? undefined;
  const status = wechatInfo?.bound;
  const known = status ? 'wechatLinked' : 'wechatUnlinked';
  return {
    request,
    wechatInfo,
    /** Unset until the server has said it. */
    status,
    statusText: t(`accountSecurity.${status === undefined ? 'wechatLoading' : known}`),
    refreshWechatStatus: async () => {
      showLoading(t('common:loading.refreshing'));
      await request.reload();
      hideLoading();
    },
  };
}
