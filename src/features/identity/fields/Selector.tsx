import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { FillArrow } from '@/ui/decorations/FillArrow';
import { FieldBox } from '@/ui/inputs/FieldBox';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { FieldTitle } from './FieldTitle';

type Value = string | number;

type Props = {
  label: string;
  placeholder?: string;
  /** Options to find the label of `value` in. Without them, `value` itself is shown. */
  data?: readonly { label: string; value: Value }[];
  value?: Value;
  /** Opens the options, which are not part of this component. */
  onPress: () => void;
};

/** Labelled field that shows the chosen option. */
export function Selector({ label, placeholder, data, value, onPress }: Props) {
  const { t } = useTranslation('user');
  const { text, bg } = useTheme();
  const chosen = data ? data.find(option => option.value === value)?.label : value;
  const shown = chosen || (placeholder ?? t('startingAuth.form.selectPlaceholder'));
  return (
    <View>
      <FieldTitle required>{label}</FieldTitle>
      <Touchable
        accessibilityRole="combobox"
        accessibilityLabel={`${label}, ${shown}`}
        onPress={onPress}
      >
        <FieldBox borderColor={bg.bgColorTertiary}>
          <ThemeAppText
            numberOfLines={1}
            lineHeight={20}
            color={chosen ? text.textColorPrimary : 'rgba(233, 232, 235, 0.5)'}
            style={styles.text}
          >
            {shown}
          </ThemeAppText>
          <FillArrow size={10} />
        </FieldBox>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({ text: { flex: 1, marginRight: 8 } });
