import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CODE_LENGTH } from '@/core/constants';
import { useAction } from '@/core/hooks/use-action';
import { maskAccount } from '@/core/formats/masks';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { TextField } from '@/ui/inputs/TextField';
import { Tooltip } from '@/ui/overlays/Tooltip';
import { NewTabs } from '@/ui/tabs/NewTabs';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { verifyUserLogOff, verifyUserLogOffByEmail, type MigrationObstacle } from '../api';
import { callingCodeOf } from '../calling-code';
import type { Channels } from '../find-channels';
import { SendCodeLink } from './SendCodeLink';
import { StepPage } from './StepPage';
import { useSendCode } from './use-send-code';

const TEXTS = {
  email: {
    title: 'emailTitle',
    description: 'emailDesc',
    placeholder: 'emailPlaceholder',
    help: 'emailTooltip',
    loading: 'loadingEmail',
  },
  phone: {
    title: 'title',
    description: 'desc',
    placeholder: 'placeholder',
    help: 'tooltip',
    loading: 'loadingPhone',
  },
} as const;

type Props = Channels & {
  /** Receives what must be settled before the deletion. */
  onNext: (unresolved?: readonly MigrationObstacle[]) => void;
};

/** Second step of the deletion: a code sent to the account's e-mail address or phone. */
export function PhoneVerifyCode({ phone, email, onNext }: Props) {
  const { t } = useTranslation('system');
  const { secondary, text: colors } = useTheme();
  const { showLoading, hideLoading } = useToast();
  const [channel, setChannel] = useState<keyof Channels>(email ? 'email' : 'phone');
  const [code, setCode] = useState('');
  const callingCode = callingCodeOf(phone);
  // both channels keep their countdown when the user switches
  const links = {
    email: useSendCode('email', email),
    phone: useSendCode('phone', phone, callingCode),
  };
  const text = (name: keyof (typeof TEXTS)['email'], of = channel) =>
    t(`deleteAccount.phoneVerify.${TEXTS[of][name]}`);

  const choose = (next: keyof Channels) => {
    if (next !== channel) setCode('');
    setChannel(next);
  };
  const next = useAction(async () => {
    if (code.trim().length < CODE_LENGTH) return;
    showLoading(text('loading'));
    const [error, unresolved] = await (channel === 'phone'
      ? verifyUserLogOff({ code, phone })
      : verifyUserLogOffByEmail({ email, emailCode: code }));
    hideLoading();
    if (!error) onNext(unresolved ?? undefined);
  });

  return (
    <StepPage
      header={
        phone && email ? (
          <NewTabs
            fontSize={22}
            tabList={[
              { key: 'email', name: text('title', 'email') },
              { key: 'phone', name: text('title', 'phone') },
            ]}
            value={channel}
            setValue={choose}
            containerStyle={styles.tabs}
          />
        ) : undefined
      }
      title={text('title')}
      description={text('description')}
      button={t('deleteAccount.phoneVerify.next')}
      disabled={code.trim().length < CODE_LENGTH}
      busy={next.busy}
      onNext={next.run}
    >
      <ThemeAppText bold fontSize={16} lineHeight={22}>
        {channel === 'phone' ? `+${callingCode} ${maskAccount(phone)}` : maskAccount(email)}
      </ThemeAppText>
      <TextField
        key={channel}
        keyboardType="number-pad"
        textContentType="oneTimeCode"
        autoComplete={channel === 'phone' ? 'sms-otp' : 'one-time-code'}
        placeholder={text('placeholder')}
        value={code}
        onChangeText={setCode}
        suffix={<SendCodeLink link={links[channel]} color={secondary} />}
      />
      <View style={styles.help}>
        <Tooltip placement="above" color={colors.textColorSecondary} text={text('help')}>
          {t('deleteAccount.phoneVerify.noCode')}
        </Tooltip>
      </View>
    </StepPage>
  );
}

const styles = StyleSheet.create({
  tabs: { marginBottom: 0 },
  help: { alignSelf: 'flex-start' },
});
