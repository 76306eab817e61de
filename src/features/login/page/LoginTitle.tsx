/*
 * Places the translated title and `EnvTag` in a row, aligned at their lower edges; the tag is
 * rendered unconditionally, so it decides by itself whether anything appears.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { EnvTag } from '@/ui/EnvTag';
import { ThemeAppText } from '@/ui/theme/components';

/** Title of the login pages. Shows the environment, except in production. */
export function LoginTitle() {
  const { t } = useTranslation('login');
  return (
    <View style={styles.row}>
      <ThemeAppText fontSize={30} bold accessibilityRole="header">
        {t('title')}
      </ThemeAppText>
      <EnvTag />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 10 },
});
