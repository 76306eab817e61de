import { useRequest } from '@/core/hooks/use-request';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { userWechatStatus } from './api';

/** Status of the WeChat binding, reloaded on every focus of the screen if `when` is true. */
export function useWechatStatus({ when = true } = {}) {
  const { t } = useTranslation('user');
  const { showLoading, hideLoading } = useToast();
  const request = useRequest(userWechatStatus, [], { onFocus: true, when });
  const wechatInfo = request.data ?? undefined;
  const status = wechatInfo?.bound;
  const linkText = t(`accountSecurity.${status ? 'wechatLinked' : 'wechatUnlinked'}`);
  const unknownText = request.error ? '-' : t('accountSecurity.wechatLoading');
  return {
    request,
    wechatInfo,
    /** Undefined until it is loaded. */
    status,
    statusText: status === undefined ? unknownText : linkText,
    refreshWechatStatus: async () => {
      showLoading(t('common:loading.refreshing'));
      await request.reload();
      hideLoading();
    },
  };
}
