import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { matchCountryCode } from '@/core/validators';
import { useTranslation } from '@/localisation/i18n';
import type { AppTextInputProps } from '@/ui/AppText';
import { Touchable } from '@/ui/buttons/Touchable';
import { FillArrow } from '@/ui/decorations/FillArrow';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { REGIONS, type AreaCode } from './area-codes';
import { FieldBox } from './FieldBox';
import { FieldText } from './FieldText';
import { cleanPhone } from './phone-numbers';

export type PhoneFieldProps = Omit<AppTextInputProps, 'style'> & {
  /** Called on mount and whenever the calling code changes. */
  onChangeAreaCode?: (code: number) => void;
  error?: boolean;
  /** Border colour while there is no error. */
  borderColor?: string;
  /** Style of the box. */
  style?: StyleProp<ViewStyle>;
};

type Props = PhoneFieldProps & {
  value: string;
  onChangeText: (text: string) => void;
  /** Called when another calling code is selected, to clear the number. */
  onClear: () => void;
  firstCode: number;
  loadCodes: () => Promise<readonly AreaCode[]>;
};

/** Phone number field with a selectable calling code. */
export function PhoneField(props: Props) {
  const { value, onChangeText, onClear, firstCode, loadCodes, onChangeAreaCode, ...rest } = props;
  const { editable = true, error, borderColor, style, ...input } = rest;
  const { t } = useTranslation('components');
  const { text } = useTheme();
  const { showActionSheet } = useActionSheet();
  const [codes, setCodes] = useState<readonly AreaCode[]>();
  const [code, setCode] = useState(firstCode);
  const typing = useRef(false);

  const load = useEffectEvent(loadCodes);
  useEffect(() => {
    let open = true;
    void load().then(loaded => open && setCodes(loaded));
    return () => {
      open = false;
    };
  }, []);

  // a number set by the parent also selects its calling code, a typed one doesn't
  useEffect(() => {
    if (editable && value && !typing.current) setCode(matchCountryCode(value));
    typing.current = false;
  }, [value, editable]);

  const report = useEffectEvent((current: number) => onChangeAreaCode?.(current));
  useEffect(() => report(code), [code]);

  const { run: choose } = useAction(async () => {
    Keyboard.dismiss();
    if (!editable) return;
    // loads the codes again if the first request failed
    const offered = codes?.length ? codes : await loadCodes();
    setCodes(offered);
    showActionSheet({
      description: t('phoneInput.description'),
      closeOnClickAction: true,
      actions: offered.map(({ key, name }) => ({
        key,
        name,
        callback: () => {
          setCode(key);
          onClear();
        },
      })),
    });
  });

  // the codes may still be loading, or not include the code of a number set by the parent
  const name = codes?.find(({ key }) => key === code)?.desc ?? REGIONS[code];
  const region = name && ` (${name})`;
  return (
    <FieldBox error={error} borderColor={borderColor} style={style}>
      <Touchable
        accessibilityLabel={`+${code}${region ?? ''}`}
        touchMargin={8}
        onPress={choose}
        style={styles.prefix}
      >
        <ThemeAppText bold fontSize={15} lineHeight={20}>
          {`+${code}`}
        </ThemeAppText>
        <ThemeAppText bold fontSize={13} lineHeight={20}>
          {region}
        </ThemeAppText>
        {editable && <FillArrow style={styles.arrow} />}
      </Touchable>
      <View style={[styles.divider, { backgroundColor: text.textColorTertiary }]} />
      <FieldText
        {...input}
        value={value}
        editable={editable}
        keyboardType="phone-pad"
        onChangeText={typed => {
          typing.current = true;
          // `maxLength` on the input would cut a pasted number before it is cleaned
          onChangeText(cleanPhone(typed, code));
        }}
      />
    </FieldBox>
  );
}

const styles = StyleSheet.create({
  prefix: { height: 40, flexDirection: 'row', alignItems: 'center' },
  arrow: { marginLeft: 6 },
  divider: { width: 1, height: 14, marginHorizontal: 12 },
});
