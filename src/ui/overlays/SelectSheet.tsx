import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { useTheme } from '@/ui/theme/theme';
import { SheetFrame } from './SheetFrame';
import { SheetHeader } from './SheetHeader';
import { useChoiceSheet, type Choice, type ChoiceSheetProps } from './use-choice-sheet';

export type SelectSheetOption = Choice;

export type SelectSheetProps = ChoiceSheetProps & {
  options?: readonly SelectSheetOption[];
  /** Key of the selected option, compared with `===`. */
  current?: unknown;
  closeOnClickOption?: boolean;
  onSelect?: (option: SelectSheetOption, index: number) => void;
};

/** Sheet to select one of several options; the current one has a check mark. */
export function SelectSheet(props: SelectSheetProps) {
  const { theme, bg, text } = useTheme();
  const { height } = useWindowDimensions();
  const { options = [], current, title, closeable = true, closeOnClickOption = true } = props;
  const { open, close, frame } = useChoiceSheet(props, {
    dimming: 'rgba(0, 0, 0, 0.7)',
    sides: 20,
    bottom: 20,
  });

  const choose = (option: SelectSheetOption, index: number) => {
    if (!open) return;
    props.onSelect?.(option, index);
    option.callback?.(option);
    if (closeOnClickOption) close();
  };

  return (
    <SheetFrame {...frame} layer="select" backgroundColor={bg.bgColorPrimary} label={title}>
      <SheetHeader
        title={title}
        onClose={closeable ? close : undefined}
        icon={{ size: 12, color: text.textColorSecondary }}
        titleStyle={{ fontWeight: '600', color: text.textColorPrimary }}
        style={styles.header}
      />
      <View style={[styles.box, { backgroundColor: bg.bgColorSecondary }]}>
        <ScrollView bounces={false} style={{ maxHeight: height * 0.6 }}>
          {options.map((option, index) => (
            <Touchable
              key={index}
              accessibilityRole="radio"
              aria-checked={option.key === current}
              aria-busy={option.loading}
              disabled={option.disabled || option.loading}
              onPress={() => choose(option, index)}
              style={[styles.option, index < options.length - 1 && styles.line, option.style]}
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
            </Touchable>
          ))}
        </ScrollView>
      </View>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  header: { minHeight: 60 },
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
});
