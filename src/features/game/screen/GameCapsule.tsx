import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { useTheme } from '@/ui/theme/theme';

/** Minimum distance from the top edge, in points. */
const CLEARANCE = 8;

type Props = { top: number; onMore: () => void; onClose: () => void };

/** Floating buttons above a game: menu and close. */
export function GameCapsule({ top, onMore, onClose }: Props) {
  const { t } = useTranslation('game');
  const { backgroundColor2: color } = useTheme().theme;
  return (
    <View style={[styles.capsule, { top: Math.max(top, CLEARANCE) }]}>
      <Touchable
        accessibilityLabel={t('common:actions.more')}
        onPress={onMore}
        style={styles.segment}
      >
        <Svg width={20} height={20} viewBox="0 0 20 20">
          <Circle cx={3.6} cy={10} r={1.8} fill={color} />
          <Circle cx={10} cy={10} r={2.9} fill={color} />
          <Circle cx={16.4} cy={10} r={1.8} fill={color} />
        </Svg>
      </Touchable>
      <View style={[styles.divider, { backgroundColor: color }]} />
      <Touchable
        accessibilityLabel={t('unityWebGL.close')}
        onPress={onClose}
        style={styles.segment}
      >
        <Svg width={20} height={20} viewBox="0 0 20 20">
          <Circle cx={10} cy={10} r={7.6} fill="none" stroke={color} strokeWidth={2.2} />
          <Circle cx={10} cy={10} r={3} fill={color} />
        </Svg>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  capsule: {
    position: 'absolute',
    right: 16,
    flexDirection: 'row',
    alignItems: 'center',
    height: 32,
    borderRadius: 16,
    backgroundColor: 'rgba(255, 255, 255, 0.5)',
  },
  segment: { width: 44, height: 32, alignItems: 'center', justifyContent: 'center' },
  divider: { width: StyleSheet.hairlineWidth, height: 18, opacity: 0.5 },
});
