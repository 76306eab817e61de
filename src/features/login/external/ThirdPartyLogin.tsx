import { Pressable, StyleSheet, View } from 'react-native';
import { isSingapore } from '@/core/environments';
import { useFeatures } from '@/core/stores/features';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { EXTERNAL_LOGINS, type ExternalLoginKind } from './kinds';

/** The row of external logins. */
export function ThirdPartyLogin({ onPress }: { onPress: (kind: ExternalLoginKind) => void }) {
  const { t } = useTranslation('login');
  const { text } = useTheme();
  const certification = useFeatures('login.certificationVisible');
  const kinds: readonly ExternalLoginKind[] =
    !isSingapore && certification.visible ? ['wAuth', 'wechat'] : ['wechat'];

  return (
    <View style={styles.row}>
      {kinds.map(kind => {
        const { name, icon } = EXTERNAL_LOGINS[kind];
        return (
          <Pressable
            key={kind}
            accessibilityRole="button"
            onPress={() => onPress(kind)}
            style={({ pressed }) => [styles.button, pressed && styles.pressed]}
          >
            <SvgIcon xml={icon} size={40} />
            <ThemeAppText
              fontSize={12}
              lineHeight={16}
              color={text.textColorSecondary}
              style={styles.name}
            >
              {t(name)}
            </ThemeAppText>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  // at the bottom of the page, where there is room
  row: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 24,
    marginTop: 'auto',
    paddingTop: 40,
  },
  button: { width: 96, alignItems: 'center', gap: 8 },
  pressed: { opacity: 0.6 },
  name: { textAlign: 'center' },
});
