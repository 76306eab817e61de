import {
  Pressable,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { SvgIcon, type IconName } from '@/ui/icons/SvgIcon';
import { useTheme } from '@/ui/theme/theme';
import { SheetFrame } from './SheetFrame';
import { useSelfClosing } from './use-self-closing';
import { timedMotion, useSheetMotion } from './use-sheet-motion';

export type SelectSheetOption = {
  name?: string;
  /** Equal to the sheet's `current` in value and type when this option is the chosen one. */
  key?: unknown;
  icon?: IconName;
  disabled?: boolean;
  loading?: boolean;
  callback?: (option: SelectSheetOption) => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

export type SelectSheetProps = {
  visible: boolean;
  /** Changes when the sheet is shown anew while it is still up. */
  turn?: number;
  options?: readonly SelectSheetOption[];
  /** Key of the chosen option. */
  current?: unknown;
  title?: string;
  closeable?: boolean;
  /** Milliseconds of each step of the motion. */
  duration?: number;
  round?: boolean;
  /** Dims the screen below. */
  overlay?: boolean;
  closeOnClickOption?: boolean;
  closeOnClickOverlay?: boolean;
  safeAreaInsetBottom?: boolean;
  /** Fades and slides one after the other. */
  sequentialAnimation?: boolean;
  onSelect?: (option: SelectSheetOption, index: number) => void;
  /** The sheet has closed, however it was closed. The owner clears `visible` here. */
  onClose?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A choice among options, with a mark at the present one. */
export function SelectSheet(props: SelectSheetProps) {
  const { t } = useTranslation();
  const { theme, bg, text } = useTheme();
  const insets = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const { visible, turn, options = [], current, title, closeable = true } = props;
  const { duration = 300, round = true, overlay = true, closeOnClickOption = true } = props;

  const { open, close } = useSelfClosing(visible, turn);
  const sheet = useSheetMotion({
    visible: open,
    motion: timedMotion(duration, props.sequentialAnimation),
    onClosed: props.onClose,
  });

  const choose = (option: SelectSheetOption, index: number) => {
    if (!open) return;
    props.onSelect?.(option, index);
    option.callback?.(option);
    if (closeOnClickOption) close();
  };

  return (
    <SheetFrame
      sheet={sheet}
      layer="select"
      dimming={overlay ? 'rgba(0, 0, 0, 0.7)' : undefined}
      onPressOutside={overlay && props.closeOnClickOverlay ? close : undefined}
      onBack={close}
      ground={bg.bgColorPrimary}
      label={title}
      style={[
        styles.sheet,
        round && styles.round,
        { paddingBottom: ((props.safeAreaInsetBottom ?? true) ? insets.bottom : 0) + 20 },
        props.containerStyle,
      ]}
    >
      {(title || closeable) && (
        <View style={styles.header}>
          <View style={styles.slot} />
          <AppText style={[styles.title, { color: text.textColorPrimary }]}>{title}</AppText>
          <View style={styles.slot}>
            {closeable && (
              <SvgIcon
                name="close"
                size={12}
                color={text.textColorSecondary}
                label={t('actions.close')}
                onPress={close}
              />
            )}
          </View>
        </View>
      )}
      <View style={[styles.box, { backgroundColor: bg.bgColorSecondary }]}>
        <ScrollView bounces={false} style={{ maxHeight: height * 0.6 }}>
          {options.map((option, index) => (
            <Pressable
              key={index}
              accessibilityRole="radio"
              aria-checked={option.key === current}
              aria-busy={option.loading}
              disabled={option.disabled || option.loading}
              onPress={() => choose(option, index)}
              style={({ pressed }) => [
                styles.option,
                index < options.length - 1 && styles.line,
                option.style,
                pressed && styles.pressed,
              ]}
            >
              {option.icon && (
                <SvgIcon name={option.icon} size={20} color={text.textColorPrimary} />
              )}
              <AppText
                style={[
                  styles.name,
                  { color: text.textColorPrimary },
                  option.disabled && styles.disabled,
                  option.textStyle,
                ]}
              >
                {option.name}
              </AppText>
              {option.key === current && (
                <SvgIcon name="selected" size={14} color={theme.lowColor} />
              )}
            </Pressable>
          ))}
        </ScrollView>
      </View>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingHorizontal: 20 },
  round: { borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  header: { height: 60, flexDirection: 'row', alignItems: 'center' },
  slot: { width: 24, alignItems: 'flex-end' },
  title: { flex: 1, fontSize: 16, fontWeight: '600', textAlign: 'center' },
  box: { flexShrink: 1, marginTop: 8, borderRadius: 16, overflow: 'hidden' },
  option: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  line: { borderBottomWidth: 1, borderBottomColor: 'rgba(233, 232, 235, 0.05)' },
  name: { flex: 1, fontSize: 16, fontWeight: '500' },
  disabled: { opacity: 0.5 },
  pressed: { opacity: 0.6 },
});
