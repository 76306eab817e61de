import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { useStack } from '@/core/navigation/navigation';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

/** Opens a video of an article. `index` is its position among all pictures and videos. */
export function VideoCard({ url, index }: { url: string; index: number }) {
  const { push } = useStack();
  const { text } = useTheme();
  return (
    <Touchable activeOpacity={0.85} onPress={() => push('VideoPlay', { url })}>
      <LinearGradient
        colors={['#3B2F78', '#242A38', '#1B3D5C']}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={styles.card}
      >
        <Svg width={64} height={64} viewBox="0 0 64 64" aria-hidden>
          <Circle cx={32} cy={32} r={31} fill="#FFFFFF" fillOpacity={0.16} />
          <Circle cx={32} cy={32} r={24} fill="#FFFFFF" fillOpacity={0.9} />
          <Path d="M28 22.5L42 32L28 41.5Z" fill="#4530A0" strokeLinejoin="round" />
        </Svg>
        <ThemeAppText bold lineHeight={22} style={styles.title}>
          {`视频${index + 1} `}
        </ThemeAppText>
        <View style={[styles.line, { backgroundColor: text.textColorTertiary }]} />
        <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
          默认封面，点击后预览视频
        </ThemeAppText>
      </LinearGradient>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { height: 194, paddingTop: 50, alignItems: 'center', borderRadius: 16, overflow: 'hidden' },
  title: { marginTop: 8 },
  line: { width: '60%', height: 1, marginVertical: 6, opacity: 0.5 },
});
