import { StyleSheet } from 'react-native';
import Svg, { Circle, Defs, LinearGradient, Path, Rect } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';

/** Banner that opens the chat application. */
export function ChatBanner({ onPress }: { onPress: () => void }) {
  return (
    <Touchable onPress={onPress} style={styles.banner}>
      <Svg
        style={StyleSheet.absoluteFill}
        width="100%"
        height="100%"
        viewBox="0 0 358 80"
        preserveAspectRatio="xMaxYMid slice"
        aria-hidden
      >
        <Defs>
          <LinearGradient id="chat-banner" x1="0" y1="0" x2="1" y2="0.4">
            {gradientStops(['#5B3FC4', '#885BFF', '#3BA7E4'])}
          </LinearGradient>
        </Defs>
        <Rect width="358" height="80" fill="url(#chat-banner)" />
        <Circle cx="300" cy="86" r="62" fill="#FFFFFF" fillOpacity={0.08} />
        <Circle cx="324" cy="4" r="40" fill="#FFFFFF" fillOpacity={0.08} />
        <Rect x="262" y="22" width="52" height="40" rx="14" fill="#FFFFFF" />
        <Path d="M288 22V12" stroke="#FFFFFF" strokeWidth="4" />
        <Circle cx="288" cy="10" r="5" fill="#FFD76A" />
        <Circle cx="278" cy="40" r="5" fill="#5B3FC4" />
        <Circle cx="298" cy="40" r="5" fill="#5B3FC4" />
        <Path
          d="M280 51C285 55 291 55 296 51"
          stroke="#5B3FC4"
          strokeWidth="3"
          strokeLinecap="round"
          fill="none"
        />
      </Svg>
      <ThemeAppText fontSize={18} bold color="#FFFFFF">
        模型体验中心
      </ThemeAppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  banner: {
    height: 80,
    marginBottom: 12,
    paddingHorizontal: 32,
    borderRadius: 50,
    overflow: 'hidden',
    justifyContent: 'center',
  },
});
