import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { resetTo } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { ThemeAppText } from '@/ui/theme/components';
import { SafeAreaViewPage } from './SafeAreaViewPage';

const TEXTS = {
  zh: {
    title: '此页面正在建设中',
    notice: '完成后，您可以在这里继续。',
    leave: '进入主页',
  },
  en: {
    title: 'This page is being built',
    notice: 'Once it is ready, you can go on here.',
    leave: 'Go to the main screen',
  },
} as const;

/** Stands where a screen is still to come; also as the only one, after a login. */
export function UnbuiltScreen() {
  const { t, language } = useTranslation();
  const navigation = useNavigation();
  const canGoBack = navigation.canGoBack();
  return (
    <SafeAreaViewPage topNavBarProps={{ showGoBack: canGoBack }}>
      <UnbuiltNotice>
        <Button
          type="default"
          size="large"
          rounded
          onPress={() => (canGoBack ? navigation.goBack() : resetTo('Tabbar'))}
        >
          {canGoBack ? t('actions.back') : TEXTS[language].leave}
        </Button>
      </UnbuiltNotice>
    </SafeAreaViewPage>
  );
}

/** Stands where a page of a finished screen is still to come. */
export function UnbuiltNotice({ children }: { children?: ReactNode }) {
  const { language } = useTranslation();
  const { title, notice } = TEXTS[language];
  return (
    <View style={styles.content}>
      <ThemeAppText fontSize={20} bold style={styles.text}>
        {title}
      </ThemeAppText>
      <ThemeAppText tone="secondary" lineHeight={22} style={styles.text}>
        {notice}
      </ThemeAppText>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
  text: { textAlign: 'center' },
});
