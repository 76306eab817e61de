import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { hexToRgba } from '@/core/formats/colours';
import { Button } from '@/ui/buttons/Button';
import { ReloadLine, type RequestOutcome } from '@/ui/RequestView';
import { useTheme } from '@/ui/theme/theme';

type Props = {
  unlocked: boolean;
  /** Request that loads `unlocked`. */
  access: RequestOutcome;
  onPress: () => void;
};

/** Button that unlocks the project. Once unlocked it is disabled, as there is no next step yet. */
export function FooterButton({ unlocked, access, onPress }: Props) {
  const { bg } = useTheme();
  const { bottom } = useSafeAreaInsets();
  return (
    <View pointerEvents="box-none" style={[styles.footer, { paddingBottom: bottom + 19 }]}>
      <LinearGradient
        pointerEvents="none"
        colors={[hexToRgba(bg.bgColorSecondary, 0.1), bg.bgColorSecondary]}
        style={StyleSheet.absoluteFill}
      />
      <ReloadLine requests={unlocked ? [] : [access]} style={styles.centred} />
      <Button
        fill
        rounded
        size="large"
        type="primary"
        disabled={unlocked}
        onPress={onPress}
        style={styles.button}
        textStyle={styles.text}
      >
        {unlocked ? '敬请期待' : '使用1 QEL Plus 解锁项目'}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingTop: 19,
    paddingHorizontal: 24,
    gap: 8,
  },
  centred: { justifyContent: 'center' },
  button: { borderRadius: 26 },
  text: { fontWeight: 'bold' },
});
