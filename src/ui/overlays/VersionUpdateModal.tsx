import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { Button } from '@/ui/buttons/Button';
import { UpdatePicture } from '@/ui/pictures/UpdatePicture';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { Overlay } from './Overlay';
import { usePresence } from './use-presence';
import { useSelfClosing } from './use-self-closing';

type Props = {
  visible?: boolean;
  /** Changes when the dialog is shown anew while it is still up. */
  turn?: number;
  version?: string;
  updateDescription?: string;
  updateText?: string;
  laterText?: string;
  /** A tap beside the dialog closes it, unless the update is forced. */
  closeOnBackdrop?: boolean;
  /** Leaves no way but the update. */
  isForceUpdate?: boolean;
  onUpdate?: () => void;
  /** The user has closed the dialog, and it is gone. The owner clears `visible` here. */
  onClose?: () => void;
};

export function VersionUpdateModal(props: Props) {
  const { visible = false, turn, version = '', updateDescription = '', isForceUpdate } = props;
  const { updateText = '立即更新', laterText = '稍后再说', onUpdate } = props;
  const { bg, text, secondary } = useTheme();
  const { width } = useWindowDimensions();
  const { open, close } = useSelfClosing(visible, turn);
  const scale = useSharedValue(0.2);
  const opacity = useSharedValue(0);
  const shown = usePresence({
    visible: open,
    enter: () => {
      scale.set(withTiming(1, { duration: 400, easing: Easing.out(Easing.back(0.6)) }));
      opacity.set(withTiming(1, { duration: 320 }));
    },
    leave: finished => {
      opacity.set(withTiming(0, { duration: 220 }));
      scale.set(withTiming(0.2, { duration: 260, easing: Easing.in(Easing.cubic) }, finished));
    },
    onClosed: () => {
      if (visible) props.onClose?.();
    },
  });
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const grow = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ scale: scale.get() }],
  }));

  if (!shown) return null;
  const dismiss = isForceUpdate ? undefined : close;
  return (
    // the back button ends no forced update either
    <Overlay layer="update" content={turn} onBack={() => dismiss?.()}>
      <Animated.View style={[styles.backdrop, fade]}>
        <Pressable
          style={styles.outside}
          accessible={false}
          tabIndex={-1}
          onPress={props.closeOnBackdrop ? dismiss : undefined}
        />
      </Animated.View>
      <View style={styles.centre} pointerEvents="box-none">
        <Animated.View
          role="dialog"
          aria-label="发现新版本"
          style={[
            styles.card,
            { width: Math.min(width - 32, 360), backgroundColor: bg.bgColorSecondary },
            grow,
          ]}
        >
          <UpdatePicture ground={bg.bgColorSecondary} />
          <View style={styles.body}>
            <View style={styles.row}>
              <ThemeAppText fontSize={20} bold accessibilityRole="header" style={styles.title}>
                发现新版本
              </ThemeAppText>
              <ThemeAppText
                fontSize={16}
                color={secondary}
                numberOfLines={1}
                style={styles.version}
              >
                {version}
              </ThemeAppText>
            </View>
            <View style={styles.row}>
              <NotesIcon color={secondary} />
              <ThemeAppText fontSize={16} bold>
                更新内容
              </ThemeAppText>
            </View>
            <View style={[styles.notes, { backgroundColor: bg.bgColorPrimary }]}>
              <ScrollView showsVerticalScrollIndicator={false} tabIndex={0}>
                <ThemeAppText lineHeight={24}>
                  {updateDescription.replace(/\r\n?/g, '\n') || '暂无更新说明'}
                </ThemeAppText>
              </ScrollView>
            </View>
            <Button fill rounded size="large" onPress={onUpdate} textStyle={styles.label}>
              {updateText}
            </Button>
            {dismiss && (
              <Pressable
                accessibilityRole="button"
                onPress={dismiss}
                style={({ pressed }) => [styles.later, pressed && styles.pressed]}
              >
                <ThemeAppText bold color={text.textColorSecondary}>
                  {laterText}
                </ThemeAppText>
              </Pressable>
            )}
          </View>
        </Animated.View>
      </View>
    </Overlay>
  );
}

/** Lines of notes with a spark. */
function NotesIcon({ color }: { color: string }) {
  return (
    <Svg width={16} height={16} viewBox="0 0 16 16" aria-hidden>
      <Path d="M2.5 4h5M2.5 8h7M2.5 12h11" stroke={color} strokeWidth={1.5} strokeLinecap="round" />
      <Path
        d="M12 1.5c.3 1.9 1 2.6 2.9 2.9-1.9.3-2.6 1-2.9 2.9-.3-1.9-1-2.6-2.9-2.9 1.9-.3 2.6-1 2.9-2.9Z"
        fill={color}
      />
    </Svg>
  );
}

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  outside: { flex: 1, cursor: 'auto' },
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  card: { borderRadius: 24, overflow: 'hidden' },
  body: { gap: 14, paddingTop: 8, paddingHorizontal: 24, paddingBottom: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flexShrink: 0 },
  version: { flexShrink: 1 },
  notes: { maxHeight: 164, paddingVertical: 12, paddingHorizontal: 14, borderRadius: 12 },
  label: { fontWeight: 'bold' },
  later: { alignItems: 'center', paddingVertical: 6 },
  pressed: { opacity: 0.6 },
});
