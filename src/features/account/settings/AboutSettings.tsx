import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { SettingItem } from '../shared/SettingItem';
import { SettingsWrapper } from '../shared/SettingsWrapper';

export function AboutSettings() {
  const { t } = useTranslation('settings');
  const { push } = useStack();
  return (
    <SettingsWrapper>
      <SettingItem iconName="user" title={t('aboutUs')} onPress={() => push('AboutUs')} />
    </SettingsWrapper>
  );
}
