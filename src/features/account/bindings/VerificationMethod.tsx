import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import type { Channel } from './channels';

type VerifyMethod<Value> = { value: Value; label: string; desc: string };

type Props<Value> = {
  verifyMethods: readonly VerifyMethod<Value>[];
  method: Value | undefined;
  setMethod: (method: Value) => void;
};

/** Radio cards to choose a verification method. */
export function VerificationMethod<Value extends string | number>(props: Props<Value>) {
  return (
    <View style={styles.row} accessibilityRole="radiogroup">
      {props.verifyMethods.map(({ value, label, desc }) => (
        <Card
          key={value}
          label={label}
          desc={desc}
          chosen={value === props.method}
          onPress={() => props.setMethod(value)}
        />
      ))}
    </View>
  );
}

type CardProps = { label: string; desc: string; chosen: boolean; onPress: () => void };

function Card({ label, desc, chosen, onPress }: CardProps) {
  const { bg, text, primary } = useTheme();
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={chosen}
      onPress={onPress}
      style={[styles.card, { backgroundColor: `${bg.bgColorTertiary}80` }]}
    >
      <View
        style={[
          styles.mark,
          { borderColor: text.textColorSecondary },
          chosen && { borderColor: primary, backgroundColor: primary },
        ]}
      >
        {chosen && <SvgIcon name="selected" width={8} height={10} color="#FFFFFF" />}
      </View>
      <View style={styles.texts}>
        <ThemeAppText fontSize={16} lineHeight={22}>
          {label}
        </ThemeAppText>
        <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
          {desc}
        </ThemeAppText>
      </View>
    </Touchable>
  );
}

/** Values of `VerifyType`. */
export const TOTP = 1;
export const OTHER_CHANNEL = 2;

type TwoStepProps = {
  /** Channel that can receive a code. */
  type: Channel;
  /** Methods that the server accepts. */
  verifyTypes: readonly number[];
  method: number;
  setMethod: (method: number) => void;
};

/** Methods for the second step of a change: a code sent to the other channel, or a TOTP code. */
export function TwoStepVerifyMethod({ type, verifyTypes, method, setMethod }: TwoStepProps) {
  const { t } = useTranslation('user');
  const methods = [
    { value: OTHER_CHANNEL, name: `${type}Verify` },
    { value: TOTP, name: 'totpVerify' },
  ] as const;
  const verifyMethods = methods
    .filter(({ value }) => verifyTypes.includes(value))
    .map(({ value, name }) => ({
      value,
      label: t(`login.common.${name}`),
      desc: t(`login.common.${name}Desc`),
    }));
  return (
    // a single card takes half of the row
    <View style={verifyMethods.length === 1 && styles.half}>
      <VerificationMethod {...{ verifyMethods, method, setMethod }} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16, marginBottom: 16 },
  half: { width: '50%', paddingRight: 8 },
  card: {
    flex: 1,
    flexDirection: 'row',
    gap: 8,
    paddingVertical: 12,
    paddingHorizontal: 10,
    borderRadius: 16,
  },
  mark: {
    width: 16,
    height: 16,
    marginTop: 3,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    borderWidth: 1,
  },
  texts: { flex: 1, gap: 4 },
});
