import { ActivityIndicator, Keyboard, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { FillArrow } from '@/ui/decorations/FillArrow';
import { FieldBox } from '@/ui/inputs/FieldBox';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import type { SelectSheetOption } from '@/ui/overlays/SelectSheet';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { asText, useFieldValue, useFormControl, type FormControlProps } from './form-context';

type Props = FormControlProps & {
  /** The `key` of the selected option becomes the field's value. */
  options?: readonly SelectSheetOption[];
  placeholder?: string;
  /** Key of the selected option, if the value is not stored in the form. */
  value?: unknown;
  /** Title of the sheet. Default: the placeholder. */
  title?: string;
  /** Shown if no option matches the value, e.g. because it is selected on another screen. */
  label?: string;
  initialLabel?: string;
  loading?: boolean;
  /** Called on a press if there are no options. */
  onPress?: () => void;
  onSelect?: (option: SelectSheetOption) => void;
  /** Style of the box. */
  style?: StyleProp<ViewStyle>;
};

export function FormSelect({ name, error, ...props }: Props) {
  const { options = [], placeholder = '请选择', title = placeholder, loading } = props;
  const control = useFormControl({ name, error });
  const { showSelectSheet } = useActionSheet();
  const { theme, bg, text, primary } = useTheme();
  // forms store the name of the selected company in a separate field
  const enterprise = useFieldValue(control.name === 'enterpriseId' ? 'enterpriseName' : undefined);

  const current = control.name === undefined ? props.value : control.value;
  const chosen =
    options.find(({ key }) => key === current)?.name ||
    props.label ||
    props.initialLabel ||
    asText(enterprise);

  const press = () => {
    Keyboard.dismiss();
    control.clearError();
    if (options.length === 0) return props.onPress?.();
    showSelectSheet({
      title,
      current,
      options,
      onSelect: option => {
        control.write(option.key);
        props.onSelect?.(option);
      },
    });
  };

  return (
    <Touchable
      accessibilityRole="combobox"
      accessibilityLabel={[control.label, chosen || placeholder].filter(Boolean).join(', ')}
      aria-busy={loading}
      disabled={loading}
      onPress={press}
    >
      <FieldBox
        error={control.error}
        errorColor={COLORS.refused}
        borderColor={bg.bgColorTertiary}
        style={props.style}
      >
        {loading ? (
          <>
            <ActivityIndicator size="small" color={primary} />
            <ThemeAppText color={theme.textColorLight} style={{ marginLeft: 8 }}>
              加载中...
            </ThemeAppText>
          </>
        ) : (
          <>
            <ThemeAppText
              numberOfLines={1}
              lineHeight={20}
              color={chosen ? text.textColorPrimary : theme.textColorLight}
              style={{ flex: 1, marginRight: 8 }}
            >
              {chosen || placeholder}
            </ThemeAppText>
            <FillArrow size={10} />
          </>
        )}
      </FieldBox>
    </Touchable>
  );
}
