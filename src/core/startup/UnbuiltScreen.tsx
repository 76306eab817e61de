import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

const TEXTS = {
  zh: { title: '此页面正在建设中', notice: '完成后，您可以在这里继续。' },
  en: { title: 'This page is being built', notice: 'Once it is ready, you can go on here.' },
} as const;

/** Stands where a screen is still to come. */
export function UnbuiltScreen() {
  const { t, language } = useTranslation();
  const { text } = useTheme();
  const navigation = useNavigation();
  const canGoBack = navigation.canGoBack();
  const { title, notice } = TEXTS[language];
  return (
    <SafeAreaViewPage topNavBarProps={{ showGoBack: canGoBack }}>
      <View style={styles.content}>
        <ThemeAppText fontSize={20} bold style={styles.text}>
          {title}
        </ThemeAppText>
        <ThemeAppText color={text.textColorSecondary} lineHeight={22} style={styles.text}>
          {notice}
        </ThemeAppText>
        {canGoBack && (
          <Button type="default" size="large" rounded onPress={() => navigation.goBack()}>
            {t('actions.back')}
          </Button>
        )}
      </View>
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
  text: { textAlign: 'center' },
});
