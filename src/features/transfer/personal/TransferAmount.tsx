import { useEffect, useRef, useState, type RefObject } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';
import { KeyboardController, KeyboardEvents } from 'react-native-keyboard-controller';
import { useToast } from '@/core/overlays/use-toast';
import { system } from '@/device/system';
import { useTranslation } from '@/localisation/i18n';
import { AppTextInput } from '@/ui/AppText';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { readAmount } from './amount-text';

const QUICK_AMOUNTS = ['10', '20', '50', '100'];

type Props = {
  title: string;
  unit: string;
  value: string;
  onChange: (amount: string) => void;
  onFocus: () => void;
  onBlur?: () => void;
  /** The keypad is open for this field. */
  active: boolean;
  /** Shows buttons for common amounts. Default: true. */
  showQuickValues?: boolean;
};

/**
 * Closes Android's keyboard, which would cover the app's keypad: it stays open when the focus moves here from another
 * field, and opens when the user returns to the app.
 */
const useHiddenKeyboard = (field: RefObject<TextInput | null>, active: boolean) =>
  useEffect(() => {
    if (!active || system.os !== 'android') return undefined;
    const hide = () => {
      // the next field may already have the focus
      if (field.current?.isFocused()) void KeyboardController.dismiss({ keepFocus: true });
    };
    hide();
    const subscription = KeyboardEvents.addListener('keyboardWillShow', hide);
    return () => subscription.remove();
  }, [field, active]);

/** Field for an amount, typed on the app's keypad or pasted. */
export function TransferAmount(props: Props) {
  const { title, unit, value, onChange, active, showQuickValues = true } = props;
  const { t } = useTranslation('payment');
  const { bg, text, theme, primary } = useTheme();
  const { ToastFail } = useToast();
  /** The last pressed button. It is highlighted as long as the field has its amount. */
  const [quickAmount, setQuickAmount] = useState<string>();
  const field = useRef<TextInput>(null);
  useHiddenKeyboard(field, active);

  const type = (typed: string) => {
    const amount = readAmount(typed);
    if (amount === undefined) ToastFail(t('transferConfirm.invalidAmount'));
    else onChange(amount);
  };
  return (
    <View style={[styles.box, { backgroundColor: bg.bgColorSecondary }]}>
      <View style={styles.head}>
        <ThemeAppText bold>{title}</ThemeAppText>
        <ThemeAppText tone="secondary">{unit}</ThemeAppText>
      </View>
      <AppTextInput
        ref={field}
        value={value}
        onChangeText={type}
        onFocus={props.onFocus}
        onBlur={props.onBlur}
        // no system keyboard: the app shows its own keypad
        inputMode="none"
        keyboardType="decimal-pad"
        maxLength={40}
        accessibilityLabel={title}
        placeholder={`${t('transferConfirm.inputPrefix')}${title}`}
        placeholderTextColor={theme.textColorLight}
        selectionColor={primary}
        cursorColor={primary}
        style={[
          styles.amount,
          value === '' ? styles.hint : styles.figures,
          {
            color: text.textColorPrimary,
            borderBottomColor: active ? primary : bg.bgColorTertiary,
          },
        ]}
      />
      {showQuickValues && (
        <View style={styles.quickAmount}>
          {QUICK_AMOUNTS.map(amount => {
            const chosen = quickAmount === amount && value === amount;
            return (
              <Touchable
                key={amount}
                aria-selected={chosen}
                onPress={() => {
                  setQuickAmount(amount);
                  onChange(amount);
                }}
                style={[styles.pill, { backgroundColor: chosen ? primary : bg.bgColorTertiary }]}
              >
                <ThemeAppText>{amount}</ThemeAppText>
              </Touchable>
            );
          })}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { padding: 16, gap: 12, borderRadius: 16 },
  head: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  amount: { width: '100%', height: 48, padding: 0, borderBottomWidth: 1 },
  hint: { fontSize: 18 },
  figures: { fontSize: 30, fontWeight: 'bold' },
  quickAmount: { flexDirection: 'row', gap: 8 },
  pill: { flex: 1, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
});
