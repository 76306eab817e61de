import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import {
  Pressable,
  StyleSheet,
  View,
  type StyleProp,
  type TextInput,
  type ViewStyle,
} from 'react-native';
import Animated from 'react-native-reanimated';
import { useTranslation } from '@/localisation/i18n';
import { AppText, AppTextInput } from '@/ui/AppText';
import { COLORS } from '@/ui/theme/tokens';
import { UNCAPTURED } from '@/ui/uncaptured';
import { cleanCode } from './code-cells';
import { BLINK } from './CodeCell';

/** Delay before focusing the field again, in case an opening sheet has taken the focus. */
const FOCUS_AGAIN_MS = 50;

export type PaymentPasswordHandle = {
  focus: () => void;
  blur: () => void;
  clear: () => void;
  /** Enters the digits of the text as if they were typed. */
  setValue: (text: string) => void;
};

type Props = {
  ref?: Ref<PaymentPasswordHandle>;
  length?: number;
  /** Controlled value. Without it, the component stores the typed digits itself. */
  value?: string;
  onChange?: (digits: string) => void;
  /** Called after each change that completes the password. */
  onComplete?: (digits: string) => void;
  autoFocus?: boolean;
  disabled?: boolean;
  visible?: boolean;
  error?: boolean;
  errorText?: string;
  containerStyle?: StyleProp<ViewStyle>;
  boxStyle?: StyleProp<ViewStyle>;
  activeBoxStyle?: StyleProp<ViewStyle>;
};

/** Field for the transfer password, typed on the system's keypad and shown as dots in boxes. */
export function PaymentPassword({ visible = true, ...props }: Props) {
  return visible ? <Boxes {...props} /> : null;
}

function Boxes(props: Omit<Props, 'visible'>) {
  const { ref, length = 6, onChange, onComplete, autoFocus = false, disabled = false } = props;
  const { t } = useTranslation();
  const [typed, setTyped] = useState('');
  const input = useRef<TextInput>(null);
  const digits = cleanCode(props.value ?? typed, length);
  const active = digits.length < length ? digits.length : -1;

  const change = (text: string) => {
    const next = cleanCode(text, length);
    setTyped(next);
    onChange?.(next);
    if (next.length === length) onComplete?.(next);
  };

  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
    clear: () => change(''),
    setValue: change,
  }));

  const focuses = autoFocus && !disabled;
  useEffect(() => {
    if (!focuses) return undefined;
    input.current?.focus();
    const timer = setTimeout(() => input.current?.focus(), FOCUS_AGAIN_MS);
    return () => clearTimeout(timer);
  }, [focuses]);

  return (
    <View {...UNCAPTURED}>
      <Pressable
        disabled={disabled}
        onPress={() => input.current?.focus()}
        style={[styles.row, props.containerStyle]}
        aria-hidden
      >
        {Array.from({ length }, (_, place) => (
          <View
            key={place}
            style={[
              styles.box,
              props.boxStyle,
              place === active && [styles.active, props.activeBoxStyle],
              props.error && styles.wrong,
            ]}
          >
            {place < digits.length && <View style={styles.dot} />}
            {place === active && <Animated.View style={[styles.caret, BLINK]} />}
          </View>
        ))}
      </Pressable>
      <AppTextInput
        ref={input}
        accessibilityLabel={t('terminology.enterTransferPassword')}
        value={digits}
        onChangeText={change}
        editable={!disabled}
        keyboardType="number-pad"
        autoComplete="off"
        maxLength={length}
        caretHidden
        style={styles.input}
      />
      {props.error && props.errorText ? (
        <AppText style={styles.reason}>{props.errorText}</AppText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  box: {
    flexShrink: 1,
    width: 48,
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: '#E5E6EB',
    borderRadius: 8,
    backgroundColor: '#FFFFFF',
  },
  active: { borderColor: '#4C8BF5' },
  wrong: { borderColor: COLORS.refused },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: '#111111' },
  caret: { width: 2, height: 22, borderRadius: 1, backgroundColor: '#4C8BF5' },
  input: { position: 'absolute', width: 1, height: 1, padding: 0, opacity: 0 },
  reason: {
    marginTop: 8,
    fontSize: 12,
    lineHeight: 16,
    color: COLORS.refused,
    textAlign: 'center',
  },
});
