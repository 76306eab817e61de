import { useState, type ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import type { AppTextInputProps } from '@/ui/AppText';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { useSecretScreen } from '@/ui/SecretView';
import { useTheme } from '@/ui/theme/theme';
import { FieldBox } from './FieldBox';
import { FieldSuffix } from './FieldSuffix';
import { FieldText } from './FieldText';

export type TextFieldProps = Omit<AppTextInputProps, 'style' | 'secureTextEntry'> & {
  /** Hides the text until the eye icon is pressed. */
  isSecureTextEntry?: boolean;
  /** Element at the right end. A string becomes a button. */
  suffix?: ReactNode;
  suffixStyle?: StyleProp<TextStyle>;
  onPressSuffix?: () => void;
  /** Style of the box. */
  style?: StyleProp<ViewStyle>;
};

type Props = TextFieldProps & { error?: boolean; borderColor?: string; hiddenEyeWidth?: number };

/** Single-line text field. */
export function TextField(props: Props) {
  const { isSecureTextEntry, suffix, suffixStyle, onPressSuffix, style, ...field } = props;
  const { error, borderColor, hiddenEyeWidth = 18, ...input } = field;
  const { text } = useTheme();
  const { t } = useTranslation();
  const [hidden, setHidden] = useState(true);
  useSecretScreen(isSecureTextEntry === true);
  return (
    <FieldBox error={error} borderColor={borderColor} style={style}>
      <FieldText
        // while a password is visible, other keyboards of iPhones turn " and -- into “ and —
        keyboardType={isSecureTextEntry ? 'ascii-capable' : undefined}
        {...input}
        secureTextEntry={isSecureTextEntry && hidden}
      />
      {isSecureTextEntry && (
        <SvgIcon
          name={hidden ? 'hide' : 'view'}
          width={hidden ? hiddenEyeWidth : 18}
          color={text.textColorPrimary}
          label={t(hidden ? 'common:actions.showText' : 'common:actions.hideText')}
          containerStyle={{ marginLeft: 12 }}
          onPress={() => setHidden(!hidden)}
        />
      )}
      <FieldSuffix style={suffixStyle} onPress={onPressSuffix}>
        {suffix}
      </FieldSuffix>
    </FieldBox>
  );
}
