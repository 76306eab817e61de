import { useRequest } from '@/core/hooks/use-request';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { userWechatStatus } from './api';

/** Status of the WeChat binding, reloaded on every focus of the screen. */
export function useWechatStatus() {
  const { t } = useTranslation('user');
  const { showLoading, hideLoading } = useToast();
  const request = useRequest(userWechatStatus, [], { onFocus: true });
  const wechatInfo = request.data ?? undefined;
  const status = wechatInfo?.bound;
  const linkText = status ? 'wechatLinked' : 'wechatUnlinked';
  return {
    request,
    wechatInfo,
    /** Undefined until it is loaded. */
    status,
    statusText: t(`accountSecurity.${status === undefined ? 'wechatLoading' : linkText}`),
    refreshWechatStatus: async () => {
      showLoading(t('common:loading.refreshing'));
      await request.reload();
      hideLoading();
    },
  };
}
