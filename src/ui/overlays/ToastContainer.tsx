import { useEffect, useEffectEvent, useState } from 'react';
import {
  AccessibilityInfo,
  ActivityIndicator,
  StyleSheet,
  View,
  type TextStyle,
} from 'react-native';
import Animated, { FadeInDown, FadeInUp, FadeOut, LinearTransition } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Circle, Path } from 'react-native-svg';
import { Toast, type ToastHandle, type ToastKind, type ToastOptions } from '@/core/overlays/toast';
import { AppText } from '@/ui/AppText';
import { COLORS } from '@/ui/theme/tokens';
import { Overlay } from './Overlay';

/** A message repeated while visible replaces the old toast: new `handle`, same `key`. */
type VisibleToast = ToastOptions & { handle: ToastHandle; key: number };

const MARKS: Readonly<Record<Exclude<ToastKind, 'info' | 'loading'>, [color: string, d: string]>> =
  {
    success: [COLORS.green, 'M6 10.3 8.8 13 14 7.5'],
    fail: [COLORS.red, 'M7 7l6 6M13 7l-6 6'],
    offline: ['#FA9C28', 'M10 5.6v5M10 13.9v.2'],
  };

function Mark({ kind }: { kind: keyof typeof MARKS }) {
  const [color, d] = MARKS[kind];
  return (
    <Svg width={20} height={20} viewBox="0 0 20 20" style={styles.mark}>
      <Circle cx={10} cy={10} r={9} fill={color} />
      <Path d={d} stroke="#fff" strokeWidth={1.8} strokeLinecap="round" strokeLinejoin="round" />
    </Svg>
  );
}

const from = (entrance: typeof FadeInUp | typeof FadeInDown, translateY: number) =>
  entrance.duration(180).withInitialValues({ transform: [{ translateY }] });

function Message({ toast, onEnd }: { toast: VisibleToast; onEnd: () => void }) {
  const { kind, message, duration, handle, centred } = toast;
  const end = useEffectEvent(onEnd);
  useEffect(() => AccessibilityInfo.announceForAccessibility(message), [message]);
  useEffect(() => {
    if (!duration) return undefined;
    const timer = setTimeout(() => end(), duration * 1000);
    return () => clearTimeout(timer);
  }, [duration, handle]);

  return (
    <Animated.View
      entering={centred ? from(FadeInDown, 8) : from(FadeInUp, -24)}
      exiting={FadeOut.duration(180)}
      layout={LinearTransition.duration(180)}
      accessibilityRole="alert"
      style={[styles.card, styles.message]}
    >
      {kind !== 'info' && kind !== 'loading' && <Mark kind={kind} />}
      {message !== '' && <AppText style={styles.text}>{message}</AppText>}
    </Animated.View>
  );
}

const isSame = (one: ToastOptions, other: ToastOptions) =>
  one.kind === other.kind && one.message === other.message && one.centred === other.centred;

let lastHandle = 0;

/** Mounted once. Messages are stacked; of several loading toasts, only the newest is visible. */
export function ToastContainer() {
  const { top } = useSafeAreaInsets();
  const [toasts, setToasts] = useState<readonly VisibleToast[]>([]);

  const remove = (handle: ToastHandle) =>
    setToasts(old => old.filter(toast => toast.handle !== handle));

  useEffect(() => {
    Toast.register({
      show: options => {
        const handle = ++lastHandle;
        setToasts(old => {
          const same = old.find(toast => toast.kind !== 'loading' && isSame(toast, options));
          return same
            ? old.map(toast => (toast === same ? { ...options, handle, key: same.key } : toast))
            : [...old, { ...options, handle, key: handle }];
        });
        return handle;
      },
      remove,
    });
    return () => Toast.unregister();
  }, []);

  const messages = (centred: boolean) =>
    toasts
      .filter(toast => toast.kind !== 'loading' && Boolean(toast.centred) === centred)
      .map(toast => <Message key={toast.key} toast={toast} onEnd={() => remove(toast.handle)} />);

  const loading = toasts.findLast(({ kind }) => kind === 'loading');
  return (
    <>
      {loading && (
        <Overlay layer="toast" waiting keepsKeyboard content={loading.handle}>
          <View
            style={styles.centred}
            accessibilityRole="progressbar"
            accessibilityLabel={loading.message}
          >
            <View style={[styles.card, styles.loading]}>
              <ActivityIndicator size="large" color={COLORS.secondary} />
              {loading.message !== '' && <AppText style={styles.text}>{loading.message}</AppText>}
            </View>
          </View>
        </Overlay>
      )}
      <Overlay layer="toast" modal={false}>
        <View style={[styles.centred, loading && styles.belowLoading]} pointerEvents="none">
          {messages(true)}
        </View>
        <View style={[styles.centred, styles.top, { paddingTop: top + 8 }]} pointerEvents="none">
          {messages(false)}
        </View>
      </Overlay>
    </>
  );
}

const text: TextStyle = {
  color: '#fff',
  fontSize: 14,
  lineHeight: 20,
  includeFontPadding: false,
  textAlignVertical: 'center',
  flexShrink: 1,
  // keeps long words inside the card in browsers
  minWidth: 0,
  paddingHorizontal: 2,
};

const styles = StyleSheet.create({
  centred: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: 8 },
  top: { justifyContent: 'flex-start' },
  belowLoading: { paddingTop: 220 },
  card: {
    maxWidth: '78%',
    borderRadius: 16,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: 'rgba(255, 255, 255, 0.12)',
    backgroundColor: 'rgba(46, 52, 70, 0.97)',
    boxShadow: '0 8px 24px rgba(0, 0, 0, 0.35)',
  },
  message: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 12,
    paddingHorizontal: 14,
  },
  loading: { alignItems: 'center', gap: 12, minWidth: 112, padding: 20 },
  mark: { flexShrink: 0 },
  text,
});
