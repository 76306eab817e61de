import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useTranslation } from '@/localisation/i18n';
import { ThemeAppText } from '@/ui/theme/components';

/** Question above the cards. */
export function AppPreferenceTips() {
  const { t, language } = useTranslation('system');
  if (language !== 'zh') {
    return (
      <View accessibilityRole="header" style={styles.tips}>
        {(['preference.title', 'preference.subtitle'] as const).map(line => (
          <ThemeAppText key={line} fontSize={20} lineHeight={36} style={styles.centred}>
            {t(line)}
          </ThemeAppText>
        ))}
      </View>
    );
  }
  return (
    <View accessibilityRole="header" style={styles.tips}>
      <ThemeAppText fontSize={21} lineHeight={36}>
        打开
        <ThemeAppText bold fontSize={21} lineHeight={36}>
          App
        </ThemeAppText>
        的瞬间，
      </ThemeAppText>
      <View style={styles.line}>
        <ThemeAppText fontSize={21} lineHeight={36}>
          你最想被哪种
        </ThemeAppText>
        <View>
          <Stroke />
          <ThemeAppText bold fontSize={30} lineHeight={46}>
            快乐
          </ThemeAppText>
        </View>
        <ThemeAppText fontSize={21} lineHeight={36}>
          砸中？
        </ThemeAppText>
      </View>
    </View>
  );
}

/** Brush stroke below the highlighted word. */
function Stroke() {
  return (
    <Svg width={68} height={15} viewBox="0 0 68 15" style={styles.stroke} aria-hidden>
      <Path d="M2 10C18 3 44 1 66 4C50 5 34 7 22 13C16 11 8 10 2 10Z" fill="#885BFF" />
      <Path d="M26 13C38 8 52 7 64 8C54 9 44 11 38 14Z" fill="#C4A4FF" fillOpacity={0.7} />
    </Svg>
  );
}

const styles = StyleSheet.create({
  tips: { alignItems: 'center', paddingHorizontal: 20 },
  centred: { textAlign: 'center' },
  line: { flexDirection: 'row', alignItems: 'flex-end' },
  stroke: { position: 'absolute', left: -3, bottom: 0 },
});
