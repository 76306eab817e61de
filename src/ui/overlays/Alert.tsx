import {
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type TextStyle,
} from 'react-native';
import { Easing } from 'react-native-reanimated';
import { LinearGradient } from 'expo-linear-gradient';
import { MyAlert, type AlertButton, type AlertText } from '@/core/overlays/alert';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { Touchable } from '@/ui/buttons/Touchable';
import { BrandGradient } from '@/ui/decorations/BrandGradient';
import { DialogFrame, type DialogMotion } from './DialogFrame';
import { useDialog } from './use-dialog';

/** Pause between the closing animation and the next alert or callback. */
const REOPEN_DELAY_MS = 10;

const MOTION: DialogMotion = {
  from: 0.3,
  grow: { duration: 400, easing: Easing.bezier(0.2, 0.8, 0.2, 1) },
  appear: { duration: 400, easing: Easing.out(Easing.cubic) },
  to: 0.95,
  shrink: { duration: 50, easing: Easing.out(Easing.quad) },
  fade: { duration: 50 },
};

/** Long labels get a wider button, and on narrow phones a row of their own. */
const isLong = ({ text = '' }: AlertButton) => text.length > 14;
const NARROW_WIDTH = 380;

/** Renders the alerts of `MyAlert`. Mounted once. */
export function MyAlertContainer() {
  const { content, running, press, frame } = useDialog(MyAlert, REOPEN_DELAY_MS);
  const isNarrow = useWindowDimensions().width < NARROW_WIDTH;
  if (!content) return null;
  const { title, message, buttons } = content;
  return (
    <DialogFrame
      {...frame}
      motion={MOTION}
      layer="alert"
      dimming="rgba(0,0,0,0.4)"
      label={typeof title === 'string' ? title : undefined}
      style={styles.box}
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
      <View style={[styles.buttons, isNarrow && buttons?.some(isLong) && styles.stacked]}>
        <LinearGradient colors={['#FFFFFF00', '#FFFFFF']} style={styles.fade} />
        {(buttons?.length ? buttons : [{}]).map((button, place) => (
          <AlertButtonView
            key={`${frame.openCount}/${place}`}
            button={button}
            busy={running.includes(button)}
            onPress={() => press(button)}
          />
        ))}
      </View>
    </DialogFrame>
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
    <Touchable
      aria-busy={busy}
      onPress={onPress}
      style={[
        styles.button,
        isLong(button) && styles.wide,
        isLinearGradient && styles.clear,
        style,
        busy && styles.busy,
      ]}
    >
      {isLinearGradient && <BrandGradient style={StyleSheet.absoluteFill} />}
      <AppText style={[styles.label, isLinearGradient && styles.whiteLabel, textStyle]}>
        {button.text || t('actions.confirm')}
      </AppText>
    </Touchable>
  );
}

/** Height of the fade above the buttons, which shows that a long message can be scrolled. */
const FADE_HEIGHT = 20;

const styles = StyleSheet.create({
  box: {
    alignSelf: 'stretch',
    maxHeight: '80%',
    marginHorizontal: 30,
    borderRadius: 36,
    overflow: 'hidden',
    backgroundColor: '#FFFFFF',
    boxShadow: '0 10px 20px rgba(0,0,0,0.1)',
  },
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: {
    alignItems: 'flex-start',
    paddingTop: 30,
    paddingHorizontal: 25,
    paddingBottom: FADE_HEIGHT,
  },
  title: { maxWidth: '100%', marginBottom: 10, fontSize: 20, fontWeight: '600', color: '#000000' },
  // 100 % lets long URLs, which have no spaces, wrap
  message: { maxWidth: '100%', fontSize: 16, lineHeight: 22, color: '#666666' },
  buttons: { flexDirection: 'row', gap: 16, padding: 25, paddingTop: 25 - FADE_HEIGHT },
  fade: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: -FADE_HEIGHT,
    height: FADE_HEIGHT,
    pointerEvents: 'none',
  },
  stacked: { flexDirection: 'column', gap: 12 },
  button: {
    flex: 1,
    minWidth: 76,
    minHeight: 50,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 8,
    paddingHorizontal: 8,
    borderRadius: 30,
    overflow: 'hidden',
    backgroundColor: 'rgba(0,0,0,0.1)',
  },
  wide: { flexBasis: 'auto' },
  clear: { backgroundColor: 'transparent' },
  busy: { opacity: 0.7 },
  label: { fontSize: 16, fontWeight: '500', color: '#000000', textAlign: 'center' },
  whiteLabel: { fontWeight: 'bold', color: '#ffffff' },
});
