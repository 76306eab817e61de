import { Keyboard, StyleSheet, View } from 'react-native';
import { CODE_LENGTH } from '@/core/constants';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { cleanCode } from '@/ui/inputs/code-cells';
import { FieldSuffix } from '@/ui/inputs/FieldSuffix';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { SecretView } from '@/ui/SecretView';
import { useTheme } from '@/ui/theme/theme';
import { AuthInputForm } from '../fields/AuthInputForm';
import { Selector } from '../fields/Selector';
import { useIdTypeChoice } from '../fields/use-id-type-choice';
import { cleanCardNumber } from '../record/certificate';
import { useReAuth } from './use-re-auth';

/** Re-authentication: a verified user confirms their identity data on the platform's request. */
export function ReAuth() {
  const { t } = useTranslation('user');
  const { secondary, text } = useTheme();
  const { form, change, countdown, sendCode, submit } = useReAuth();
  const idType = useIdTypeChoice(identityType => change({ identityType, idCardNumber: '' }));
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('startingAuth.title.reAuth') }}>
      <KeyboardScrollView contentContainerStyle={styles.content}>
        <SecretView>
          <View style={styles.fields}>
            <AuthInputForm
              label={t('startingAuth.form.name')}
              maxLength={20}
              value={form.name}
              onChangeText={name => change({ name })}
            />
            <Selector
              label={t('startingAuth.form.idType')}
              data={idType.types}
              value={form.identityType}
              onPress={idType.choose}
            />
            <AuthInputForm
              label={t('startingAuth.form.idNumber')}
              maxLength={18}
              value={form.idCardNumber}
              onChangeText={idCardNumber => change({ idCardNumber })}
            />
            <AuthInputForm
              label={t('startingAuth.form.bankCard')}
              desc={t('startingAuth.form.bankCardDesc')}
              keyboardType="number-pad"
              maxLength={23}
              value={form.bankAccountNumber}
              formatText={cleanCardNumber}
              onChangeText={bankAccountNumber => change({ bankAccountNumber })}
            />
            <AuthInputForm
              label={t('startingAuth.form.phone')}
              keyboardType="phone-pad"
              maxLength={11}
              value={form.phone}
              onChangeText={phone => change({ phone })}
            />
            <AuthInputForm
              label={t('startingAuth.form.verifyCode')}
              keyboardType="phone-pad"
              maxLength={CODE_LENGTH}
              autoComplete="sms-otp"
              textContentType="oneTimeCode"
              value={form.phoneCaptcha}
              formatText={typed => cleanCode(typed, CODE_LENGTH)}
              onChangeText={phoneCaptcha => change({ phoneCaptcha })}
              suffix={
                <FieldSuffix
                  disabled={countdown > 0}
                  style={{ color: countdown > 0 ? text.textColorSecondary : secondary }}
                  onPress={sendCode.run}
                >
                  {countdown > 0 ? `${countdown}s ${t('register:resend')}` : t('register:getCode')}
                </FieldSuffix>
              }
            />
          </View>
        </SecretView>
      </KeyboardScrollView>
      <View style={styles.footer}>
        <Button
          fill
          rounded
          size="large"
          loading={submit.busy}
          onPress={() => {
            Keyboard.dismiss();
            return submit.run();
          }}
        >
          {t('startingAuth.actions.submit')}
        </Button>
      </View>
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 24, paddingTop: 20, paddingBottom: 24 },
  fields: { gap: 20 },
  footer: { paddingHorizontal: 24, paddingTop: 12, paddingBottom: 16 },
});
