/*
 * Builds one consent sentence out of plain words and two links. Ticking the box only calls
 * `onCheck`, so the caller owns the state, while the links navigate and leave the consent as it
 * is.
 */
import { StyleSheet, View } from 'react-native';
import { getAgreementUrl } from '@/core/environments';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { CheckLine } from '@/ui/inputs/CheckLine';
import { ThemeAppText } from '@/ui/theme/components';
import { AgreementLink } from './AgreementLink';

/**
 * Goes to the check line as well as to the words, so that both reckon with the same line height.
 */
const SMALL = { fontSize: 12, lineHeight: 26 } as const;

type Props = { checked: boolean; onCheck: (checked: boolean) => void };

/** Checkbox for the consent to the agreements, with links to them. */
export function AgreeProtocol({ checked, onCheck }: Props) {
  const { t, language } = useTranslation('register');
  const { push } = useStack();

  const agreement = t('userAgreement');
  const openAgreement = () =>
    push('Webview', { title: agreement, uri: getAgreementUrl('user-agreement', language) });

  // The label repeats the sentence as a single string. English joins its four parts with spaces,
  // other languages without.
  return (
    <CheckLine
      checked={checked}
      onCheck={onCheck}
      label={[t('agreement'), agreement, t('and'), t('privacyPolicy')].join(
        language === 'en' ? ' ' : '',
      )}
      lineHeight={SMALL.lineHeight}
    >
      <View style={styles.words}>
        <ThemeAppText {...SMALL} tone="secondary">
          {t('agreement')}
        </ThemeAppText>
        <AgreementLink {...SMALL} title={agreement} onPress={openAgreement} />
        <ThemeAppText {...SMALL} tone="secondary">
          {t('and')}
        </ThemeAppText>
        <AgreementLink
          {...SMALL}
          title={t('privacyPolicy')}
          onPress={() => push('PrivacyPolicy')}
        />
      </View>
    </CheckLine>
  );
}

/**
 * The sentence is made of separate elements: wrapping lets it break between them, and the gap
 * stands in for spaces.
 */
const styles = StyleSheet.create({
  words: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: 3 },
});
