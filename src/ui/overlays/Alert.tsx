import { LinearGradient } from 'expo-linear-gradient';
import {
  Pressable,
  ScrollView,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
} from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import {
  MyAlert,
  type AlertButton,
  type AlertContent,
  type AlertText,
} from '@/core/overlays/alert';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { Overlay } from './Overlay';
import { useDialog, type DialogControls } from './use-dialog';
import { usePresence } from './use-presence';

/** Milliseconds between the end of the fade and what follows the alert. */
const PAUSE = 10;

const IN = { duration: 400, easing: Easing.bezier(0.2, 0.8, 0.2, 1) };
const OUT = { duration: 50, easing: Easing.out(Easing.quad) };

/** Mounted once. Shows what `MyAlert` is given. */
export function MyAlertContainer() {
  return <AlertView {...useDialog(MyAlert, PAUSE)} />;
}

function AlertView(dialog: DialogControls<AlertContent>) {
  const { content, turn, open, running, press, dismiss, closed } = dialog;
  const scale = useSharedValue(0);
  const opacity = useSharedValue(0);
  const shown = usePresence({
    visible: open,
    enter: anew => {
      if (anew) {
        scale.set(0.3);
        opacity.set(0);
      }
      scale.set(withTiming(1, IN));
      opacity.set(withTiming(1, { duration: IN.duration }));
    },
    leave: finished => {
      opacity.set(withTiming(0, { duration: OUT.duration }));
      scale.set(withTiming(0.95, OUT, finished));
    },
    onClosed: closed,
  });
  const box = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ scale: scale.get() }],
  }));
  const dimming = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  if (!shown || !content) return null;
  const { title, message, buttons } = content;
  return (
    <Overlay layer="alert" content={turn} waiting={running.length > 0} onBack={dismiss}>
      <Animated.View style={[styles.dimming, dimming]} />
      <View style={styles.centre} pointerEvents="box-none">
        <Animated.View
          role="alertdialog"
          aria-label={typeof title === 'string' ? title : undefined}
          style={[styles.box, box]}
        >
          <LinearGradient
            colors={['rgba(255, 255, 255, 0.3)', 'rgba(255, 255, 255, 0.5)']}
            style={StyleSheet.absoluteFill}
          />
          <ScrollView
            alwaysBounceVertical={false}
            style={styles.scroll}
            contentContainerStyle={styles.content}
          >
            <Words text={title} style={styles.title} />
            <Words text={message} style={styles.message} />
          </ScrollView>
          <View style={styles.buttons}>
            {(buttons?.length ? buttons : [{}]).map((button, place) => (
              <AlertButtonView
                key={`${turn}/${place}`}
                button={button}
                busy={running.includes(button)}
                onPress={() => press(button)}
              />
            ))}
          </View>
        </Animated.View>
      </View>
    </Overlay>
  );
}

function Words({ text, style }: { text?: AlertText; style: StyleProp<TextStyle> }) {
  return typeof text === 'string' ? text && <AppText style={style}>{text}</AppText> : text;
}

type ButtonProps = { button: AlertButton; busy: boolean; onPress: () => void };

function AlertButtonView({ button, busy, onPress }: ButtonProps) {
  const { t } = useTranslation();
  const { isLinearGradient, style, textStyle } = button;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityState={{ busy }}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        isLinearGradient && styles.clear,
        style,
        (pressed || busy) && styles.pressed,
      ]}
    >
      {isLinearGradient && (
        <LinearGradient
          colors={['rgba(155, 103, 255, 0.8)', '#6C4DFF']}
          start={{ x: 0, y: 0.5 }}
          end={{ x: 0.7, y: 0.5 }}
          style={StyleSheet.absoluteFill}
        />
      )}
      <AppText
        numberOfLines={2}
        style={[styles.label, isLinearGradient && styles.whiteLabel, textStyle]}
      >
        {button.text || t('actions.confirm')}
      </AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  dimming: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.4)' },
  centre: { ...StyleSheet.absoluteFill, justifyContent: 'center', paddingHorizontal: 30 },
  box: {
    maxHeight: '80%',
    borderRadius: 36,
    overflow: 'hidden',
    backgroundColor: 'rgba(255,255,255,0.95)',
    boxShadow: '0 10px 20px rgba(0,0,0,0.1)',
  },
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { alignItems: 'flex-start', paddingTop: 30, paddingHorizontal: 25 },
  title: { marginBottom: 10, fontSize: 20, fontWeight: '600', color: '#000000' },
  message: { fontSize: 16, lineHeight: 22, color: '#666666' },
  buttons: { flexDirection: 'row', gap: 16, padding: 25 },
  button: {
    flex: 1,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 30,
    overflow: 'hidden',
    backgroundColor: 'rgba(0,0,0,0.1)',
  },
  clear: { backgroundColor: 'transparent' },
  pressed: { opacity: 0.7 },
  label: { fontSize: 16, fontWeight: '500', color: '#000000', textAlign: 'center' },
  whiteLabel: { fontWeight: 'bold', color: '#ffffff' },
});
