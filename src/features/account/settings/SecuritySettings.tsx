import { isSingapore } from '@/core/environments';
import { useStack } from '@/core/navigation/navigation';
import { changeLanguage, useTranslation, type AppLanguage } from '@/localisation/i18n';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { SettingItem } from '../shared/SettingItem';
import { SettingsWrapper } from '../shared/SettingsWrapper';

const LANGUAGES = { zh: 'chinese', en: 'english' } as const;

export function SecuritySettings() {
  const { t, language } = useTranslation('settings');
  const { push } = useStack();
  const { showSelectSheet } = useActionSheet();

  const chooseLanguage = () => {
    const choice = (key: AppLanguage) => ({
      key,
      name: t(LANGUAGES[key]),
      callback: () => void changeLanguage(key),
    });
    showSelectSheet({
      title: t('selectLanguage'),
      current: language,
      options: [choice('zh'), choice('en')],
    });
  };

  return (
    <SettingsWrapper>
      <SettingItem
        iconName="safety"
        title={t('accountSecurity')}
        onPress={() => push('AccountSecurity')}
      />
      <SettingItem
        iconName="translation"
        title={t('language')}
        content={t(LANGUAGES[language])}
        onPress={chooseLanguage}
      />
      <SettingItem iconName="edit2" title={t('feedback')} onPress={() => push('Feedback')} />
      {!isSingapore && (
        <SettingItem
          iconName="message"
          title={t('notifications')}
          onPress={() => push('Notification')}
        />
      )}
      <SettingItem
        iconName="comment"
        title={t('faq.title')}
        onPress={() => push('FrequentlyAskedQuestions')}
      />
    </SettingsWrapper>
  );
}
