import { Keyboard, Pressable, StyleSheet } from 'react-native';
import { getAgreementUrl } from '@/core/environments';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { AgreementLink } from './AgreementLink';

/** Each link has its line to itself, so that a thumb meets it. */
const SMALL = { fontSize: 12, lineHeight: 26 } as const;

type Props = { checked: boolean; onCheck: (checked: boolean) => void };

/** Consent to the agreements, which open from here. */
export function AgreeProtocol({ checked, onCheck }: Props) {
  const { t, language } = useTranslation('register');
  const { push } = useStack();
  const { text, primary } = useTheme();

  const agreement = t('userAgreement');
  const openAgreement = () =>
    push('Webview', { title: agreement, uri: getAgreementUrl('user-agreement', language) });

  const check = () => {
    Keyboard.dismiss();
    onCheck(!checked);
  };

  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={check}
      style={({ pressed }) => [styles.line, pressed && styles.pressed]}
    >
      <Touchable
        accessibilityRole="checkbox"
        accessibilityLabel={[t('agreement'), agreement, t('and'), t('privacyPolicy')].join(
          language === 'en' ? ' ' : '',
        )}
        aria-checked={checked}
        touchMargin={12}
        onPress={check}
        style={[
          styles.mark,
          { borderColor: text.textColorSecondary },
          checked && { borderColor: primary, backgroundColor: primary },
        ]}
      >
        {checked && <SvgIcon name="selected" width={8} height={10} color="#FFFFFF" />}
      </Touchable>
      <ThemeAppText {...SMALL} tone="secondary" style={styles.words}>
        {t('agreement')} <AgreementLink {...SMALL} title={agreement} onPress={openAgreement} />{' '}
        {t('and')}{' '}
        <AgreementLink
          {...SMALL}
          title={t('privacyPolicy')}
          onPress={() => push('PrivacyPolicy')}
        />
      </ThemeAppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 8, paddingVertical: 4 },
  pressed: { opacity: 0.7 },
  mark: {
    width: 14,
    height: 14,
    marginTop: 6,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 7,
    borderWidth: 1,
  },
  words: { flex: 1 },
});
