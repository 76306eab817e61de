import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { generateUUID } from '@/core/formats/uuid';
import { useTranslation } from '@/localisation/i18n';
import { FieldLabel } from '@/ui/inputs/FieldLabel';
import { TextField } from '@/ui/inputs/TextField';
import { CaptchaPicture } from '../captcha/CaptchaPicture';

type Props = {
  label?: string;
  /** Any change asks for another picture. */
  refreshKey: number;
  /** What the field begins with; from then on it keeps its text itself. */
  value?: string;
  placeholder?: string;
  /** The text as it is typed; empty with each new picture. */
  onChangeValue?: (captcha: string) => void;
  /** The key of each new picture, which the server wants with the text. */
  onChangeKey?: (captchaKey: string) => void;
  containerStyle?: StyleProp<ViewStyle>;
  /** Style of the text field's box. */
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ViewStyle>;
};

/** A field for what can be read from the picture beside it. */
export function GraphCaptcha(props: Props) {
  const { label, refreshKey, value = '', onChangeValue, onChangeKey } = props;
  const { t } = useTranslation('login');
  const { placeholder = t('placeholder.verifyCode') } = props;
  const [text, setText] = useState(value);
  const [captchaKey, setCaptchaKey] = useState('');

  const change = (typed: string) => {
    setText(typed);
    onChangeValue?.(typed);
  };
  const refresh = () => {
    const key = generateUUID();
    setCaptchaKey(key);
    onChangeKey?.(key);
    change('');
  };
  const renew = useEffectEvent(refresh);
  useEffect(() => renew(), [refreshKey]);

  return (
    <View style={props.containerStyle}>
      <FieldLabel>{label}</FieldLabel>
      <View style={styles.row}>
        <TextField
          accessibilityLabel={label || placeholder}
          placeholder={placeholder}
          value={text}
          onChangeText={change}
          keyboardType="number-pad"
          style={[styles.field, props.style]}
        />
        <CaptchaPicture captchaKey={captchaKey} onRefresh={refresh} style={props.imageStyle} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  field: { flex: 1 },
});
