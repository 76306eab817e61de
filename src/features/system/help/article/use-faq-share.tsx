import { useToast } from '@/core/overlays/use-toast';
import { clipboard } from '@/device/clipboard';
import { share } from '@/device/share';
import { wechat } from '@/device/wechat';
import { useTranslation } from '@/localisation/i18n';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { FaqShareActions } from './FaqShareActions';
import { getFaqArticleShareUrl } from './share-link';

/** Action sheet to share an article by WeChat, Weibo or link. */
export function useFaqShare(id: string | number, title: string) {
  const { t, language } = useTranslation('settings');
  const { showActionSheet, hideActionSheet } = useActionSheet();
  const { ToastSuccess, ToastFail } = useToast();
  const description = t('faq.article.shareText');
  const address = getFaqArticleShareUrl(id, { title, description, lang: language });

  const handleWechatShare = async () => {
    hideActionSheet();
    try {
      if (await wechat.isInstalled()) await wechat.sharePage({ title, description, address });
      else ToastFail(t('faq.article.wechatNotInstalled'));
    } catch {
      ToastFail(t('faq.article.shareFailed'));
    }
  };
  const handleWeiboShare = async () => {
    hideActionSheet();
    try {
      await share.text([title, description, address].join('\n'), title);
    } catch {
      ToastFail(t('faq.article.shareFailed'));
    }
  };
  const handleCopy = async () => {
    await clipboard.copy(address);
    hideActionSheet();
    ToastSuccess(t('common:message.copySuccess'));
  };

  return {
    open: () =>
      showActionSheet({
        styleType: 'black',
        children: (
          <FaqShareActions
            onWechat={handleWechatShare}
            onWeibo={handleWeiboShare}
            onCopy={handleCopy}
          />
        ),
      }),
  };
}
