import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppTextInput } from '@/ui/AppText';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { VOTE_DAYS } from './days';

type SettingProps = PropsWithChildren<{ label: string; hint: string }>;

/** Row of the form: a label, and its field with a hint below. */
export function Setting({ label, hint, children }: SettingProps) {
  return (
    <View style={styles.setting}>
      <ThemeAppText style={styles.label}>
        <ThemeAppText color={COLORS.refused}>* </ThemeAppText>
        {label}
      </ThemeAppText>
      <View style={styles.value}>
        {children}
        <ThemeAppText fontSize={12} lineHeight={16} tone="secondary">
          {hint}
        </ThemeAppText>
      </View>
    </View>
  );
}

type VoteDaysProps = { days: number | undefined; onChange?: (days: number) => void };

export function VoteDays({ days, onChange }: VoteDaysProps) {
  const { text } = useTheme();
  const { showSelectSheet } = useActionSheet();
  const choose = () =>
    showSelectSheet({
      title: '选择投票周期',
      current: days,
      options: VOTE_DAYS.map(key => ({ key, name: `${key} 天` })),
      onSelect: ({ key }) => onChange?.(Number(key)),
    });
  return (
    <Touchable
      accessibilityLabel={`投票周期 ${days ?? '-'} 天`}
      disabled={!onChange}
      onPress={choose}
      style={[
        styles.box,
        styles.select,
        { borderColor: onChange ? text.textColorTertiary : CLEAR },
      ]}
    >
      <ThemeAppText bold>{`${days ?? '-'} 天`}</ThemeAppText>
      <SvgIcon
        name="right-arrow"
        size={12}
        color={text.textColorTertiary}
        style={{ transform: [{ rotate: '90deg' }] }}
      />
    </Touchable>
  );
}

type ExtensionProps = {
  extension: string;
  type: (input: string) => void;
  step: (by: 1 | -1) => void;
  leave: () => void;
  isFixed: boolean;
};

export function ExtensionDays({ extension, type, step, leave, isFixed }: ExtensionProps) {
  const { text } = useTheme();
  const border = { borderColor: isFixed ? CLEAR : text.textColorTertiary };
  return (
    <View style={[styles.box, styles.stepper, border]}>
      <AppTextInput
        accessibilityLabel="延期募集天数"
        value={extension}
        onChangeText={type}
        onBlur={leave}
        editable={!isFixed}
        maxLength={3}
        inputMode="numeric"
        returnKeyType="done"
        style={[styles.field, { color: text.textColorPrimary }]}
      />
      <View style={[styles.steps, border]}>
        <Step label="增加一天" isUp disabled={isFixed} onPress={() => step(1)} />
        <Step label="减少一天" disabled={isFixed} onPress={() => step(-1)} />
      </View>
    </View>
  );
}

type StepProps = { label: string; isUp?: boolean; disabled: boolean; onPress: () => void };

function Step({ label, isUp, disabled, onPress }: StepProps) {
  const { text } = useTheme();
  return (
    <Touchable
      accessibilityLabel={label}
      disabled={disabled}
      onPress={onPress}
      style={[styles.step, isUp ? styles.up : styles.down]}
    >
      <SvgIcon
        name="right-arrow"
        size={10}
        color={text.textColorSecondary}
        style={{ transform: [{ rotate: isUp ? '-90deg' : '90deg' }] }}
      />
    </Touchable>
  );
}

const CLEAR = 'transparent';

const STEP_HEIGHT = 17;
/** Enlarges the touch area of a step beyond the box. */
const STEP_MARGIN = 23;

const styles = StyleSheet.create({
  setting: { flexDirection: 'row' },
  label: { width: 110, lineHeight: 36 },
  value: { flex: 1, alignItems: 'flex-start', gap: 8 },
  box: {
    height: 36,
    minWidth: 120,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 18,
  },
  // above the hint, which the lower step overlaps
  stepper: { zIndex: 1 },
  select: { justifyContent: 'space-between', paddingHorizontal: 16 },
  field: {
    width: 80,
    height: 34,
    padding: 0,
    fontSize: 14,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  steps: { width: 40, height: 2 * STEP_HEIGHT, borderLeftWidth: 1 },
  step: {
    height: STEP_HEIGHT + STEP_MARGIN,
    alignItems: 'center',
    justifyContent: 'center',
  },
  up: { marginTop: -STEP_MARGIN, paddingTop: STEP_MARGIN },
  down: { paddingBottom: STEP_MARGIN },
});
