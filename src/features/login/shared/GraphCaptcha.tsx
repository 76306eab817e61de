import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { generateUUID } from '@/core/formats/uuid';
import { useTranslation } from '@/localisation/i18n';
import { FieldLabel } from '@/ui/inputs/FieldLabel';
import { TextField } from '@/ui/inputs/TextField';
import { CaptchaPicture } from '../captcha/CaptchaPicture';

type Props = {
  label?: string;
  /** Loads a new picture when it changes. */
  refreshKey: number;
  /** Initial text. */
  value?: string;
  placeholder?: string;
  /** Called on every change of the text, which is cleared with each new picture. */
  onChangeValue?: (captcha: string) => void;
  /** Called with the key of each new picture, which must be sent with the text. */
  onChangeKey?: (captchaKey: string) => void;
  containerStyle?: StyleProp<ViewStyle>;
  /** Style of the text field's box. */
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ViewStyle>;
};

/** Text field for a captcha, with its picture next to it. */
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
  const refreshOnChange = useEffectEvent(refresh);
  useEffect(() => refreshOnChange(), [refreshKey]);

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
