import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

/** Whom an invoice is issued to. */
export const HEADER_TYPE = { individual: 1, enterprise: 2, business: 3 } as const;

const OPTIONS = {
  category: [
    [1, 'normalInvoice'],
    [2, 'specialInvoice'],
  ],
  type: [
    [HEADER_TYPE.enterprise, 'enterprise'],
    [HEADER_TYPE.individual, 'individual'],
    [HEADER_TYPE.business, 'business'],
  ],
} as const;

type Props = {
  /** Invoice types (`category`) or header types (`type`). */
  type?: keyof typeof OPTIONS;
  value: number;
  setValue: (value: number) => void;
};

export function InvoiceTypeCategory({ type = 'category', value, setValue }: Props) {
  const { t } = useTranslation('payment');
  const { primary, text } = useTheme();
  return (
    <View role="radiogroup" style={styles.choices}>
      {OPTIONS[type].map(([key, name]) => (
        <Touchable
          key={key}
          role="radio"
          aria-checked={key === value}
          touchMargin={6}
          onPress={() => setValue(key)}
          style={styles.choice}
        >
          <View
            style={[
              styles.circle,
              { borderColor: text.textColorPrimary },
              key === value && { borderColor: primary, backgroundColor: primary },
            ]}
          >
            {key === value && <SvgIcon name="selected" width={9} height={6} color="#FFFFFF" />}
          </View>
          <ThemeAppText>{t(`transferRecord.invoice.${name}`)}</ThemeAppText>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  choices: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 30, rowGap: 12 },
  choice: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  circle: {
    width: 16,
    height: 16,
    borderWidth: 1,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
