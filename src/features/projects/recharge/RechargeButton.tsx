import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { hexToRgba } from '@/core/formats/colours';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { useTheme } from '@/ui/theme/theme';

/** Recharge button at the bottom of the pool tab, above the scrolling content. */
export function RechargeButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation('project');
  const { bg, primary } = useTheme();
  const { bottom } = useSafeAreaInsets();
  return (
    <View pointerEvents="box-none" style={[styles.bar, { paddingBottom: bottom + 15 }]}>
      <LinearGradient
        colors={[hexToRgba(bg.bgColorSecondary, 0), bg.bgColorSecondary]}
        pointerEvents="none"
        style={StyleSheet.absoluteFill}
      />
      <Button
        fill
        rounded
        size="large"
        onPress={onPress}
        // the default gradient is translucent: the page would show through
        style={{ backgroundColor: primary }}
        textStyle={styles.text}
      >
        {t('projectInfo.rechargeButton')}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingTop: 15,
    paddingHorizontal: 24,
  },
  text: { fontSize: 16 },
});
