import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import type { AppTextInputProps } from '@/ui/AppText';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { FieldText } from '@/ui/inputs/FieldText';
import { useTheme } from '@/ui/theme/theme';

type Props = Omit<AppTextInputProps, 'style'> & {
  value: string;
  onChangeText: (text: string) => void;
  /** Called after the clear icon has emptied the field. */
  onClear?: () => void;
  /** Called when a press on the clear icon begins. */
  onClearStart?: () => void;
  /** Style of the box. */
  style?: StyleProp<ViewStyle>;
};

/** Search field inside a page. */
export function SearchField({ value, onClear, onClearStart, style, ...field }: Props) {
  const { t } = useTranslation();
  const { bg } = useTheme();
  const clear = () => {
    field.onChangeText('');
    onClear?.();
  };
  return (
    <View style={[styles.box, { backgroundColor: bg.bgColorSecondary }, style]}>
      <SvgIcon name="search" size={14} />
      <FieldText returnKeyType="search" {...field} value={value} style={styles.text} />
      {value.trim() !== '' && (
        <View onPointerDown={onClearStart}>
          <SvgIcon name="close2" size={16} label={t('components:calendar.clear')} onPress={clear} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 14,
    borderRadius: 20,
  },
  text: { height: 38, marginHorizontal: 10 },
});
