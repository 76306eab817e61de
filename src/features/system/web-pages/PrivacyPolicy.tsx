import { getAgreementUrl } from '@/core/environments';
import { useTranslation } from '@/localisation/i18n';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { WebPage } from '@/ui/page/WebPage';

export function PrivacyPolicy() {
  const { t, language } = useTranslation('system');
  const title = t('privacyPolicy.pageTitle');
  return (
    <SafeAreaViewPage topNavBarProps={{ title }}>
      <WebPage address={getAgreementUrl('privacy-policy', language)} label={title} />
    </SafeAreaViewPage>
  );
}
