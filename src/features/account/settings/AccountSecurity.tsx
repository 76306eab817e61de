import { ScrollView, StyleSheet } from 'react-native';
import { isSingapore } from '@/core/environments';
import { useRequest, type RequestState } from '@/core/hooks/use-request';
import { useStack } from '@/core/navigation/navigation';
import { ask } from '@/core/overlays/ask';
import { useToast } from '@/core/overlays/use-toast';
import { getUserLoginAccount } from '@/features/login/api';
import { useNNIAuth } from '@/features/login/shared/network-identity/use-nnia-auth';
import { useTranslation } from '@/localisation/i18n';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ReloadLine } from '@/ui/RequestView';
import { useWechatStatus } from '../bindings/use-wechat-status';
import { usePayPasswordEntry } from '../shared/use-pay-password-entry';
import { SettingItem } from '../shared/SettingItem';
import { SettingsWrapper } from '../shared/SettingsWrapper';
import { useTotpSwitches, type Switch } from '../totp/use-totp-switches';
import { BaseUserInfo } from './BaseUserInfo';
import { useUserDetail } from './use-user-detail';

/** Settings for logins, identity, TOTP codes and passwords, and the deletion of the account. */
export function AccountSecurity() {
  const { t } = useTranslation('user');
  const { push } = useStack();
  const { ToastFail } = useToast();
  const { showActionSheet } = useActionSheet();
  const { user, isVerified, isUnCertified, certifiedStatusText } = useUserDetail();
  const totp = useTotpSwitches();
  const openPayPassword = usePayPasswordEntry();
  const account = useRequest(getUserLoginAccount, [], { onFocus: true });
  const wechat = useWechatStatus({ when: !isSingapore });
  const networkIdentity = useNNIAuth({ autoCheckStatus: !isSingapore });

  const phone = account.data ? account.data.phone?.phone : user?.phone;
  const email = account.data ? account.data.email?.email : user?.email;

  const changePassword = () => {
    const hasNone = account.data && !phone && !email;
    if (hasNone) ToastFail(t('accountSecurity.bindPhoneOrEmailFirst'));
    else push('UserPassword', { type: 'edit' });
  };
  const setPayPassword = async () => {
    if (isVerified) return openPayPassword.run();
    const agrees = await ask(
      'user:accountSecurity.warmTips',
      'user:accountSecurity.authCenterConfirm',
      { cancel: 'user:accountSecurity.cancel', confirm: 'user:accountSecurity.goAuth' },
    );
    if (agrees) push('AuthCenter');
  };
  const deleteAccount = () =>
    showActionSheet({
      description: t('accountSecurity.deletionTips'),
      closeOnClickAction: true,
      actions: [
        { name: t('accountSecurity.confirmDeletion'), callback: () => push('DeleteAccount') },
      ],
    });

  /** The text, or a placeholder if the request on which it depends has no answer. */
  const textOf = ({ data, error }: RequestState<unknown>, text: string) => {
    if (error) return '-';
    return data === undefined ? t('common:loading.searching') : text;
  };
  const totpSwitch = (name: Switch) => {
    const { request, switches, toggle } = totp;
    const on = switches?.[name];
    return {
      active: on,
      content: textOf(request, t(`accountSecurity.${on ? 'enabled' : 'disabled'}`)),
      disabled: name !== 'totpEnabled' && switches?.totpEnabled === false,
      onPress: switches && (() => toggle(name)),
    };
  };

  return (
    <SafeAreaViewPage topNavBarProps={{ title: t('accountSecurity.pageTitle') }}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        <ReloadLine
          requests={[account, totp.request, wechat.request, networkIdentity.request]}
          style={styles.reload}
        />
        <SettingsWrapper>
          <BaseUserInfo user={user} />
          <SettingItem
            title={t('accountSecurity.phone')}
            content={phone || textOf(account, t('accountSecurity.unboundPhone'))}
            onPress={() => push('LoginPhone')}
          />
          <SettingItem
            title={t('accountSecurity.email')}
            content={email || textOf(account, t('accountSecurity.unboundEmail'))}
            onPress={() => push('LoginEmail')}
          />
          {!isSingapore && (
            <SettingItem
              title={t('accountSecurity.wechat')}
              content={wechat.statusText}
              onPress={wechat.status === undefined ? undefined : () => push('Wechat')}
            />
          )}
          <SettingItem
            title={t('accountSecurity.fourFactorAuth')}
            content={certifiedStatusText}
            onPress={isUnCertified ? () => push('AuthCenter') : undefined}
          />
          {!isSingapore && (
            <SettingItem
              title={t('accountSecurity.networkIdentity')}
              content={networkIdentity.netCardStatusText}
              onPress={() => push('NetworkIdentity')}
            />
          )}
          <SettingItem title={t('accountSecurity.totp')} {...totpSwitch('totpEnabled')} />
          <SettingItem title={t('accountSecurity.loginTotp')} {...totpSwitch('loginTotpEnabled')} />
          <SettingItem title={t('accountSecurity.payTotp')} {...totpSwitch('payTotpEnabled')} />
        </SettingsWrapper>
        <SettingsWrapper>
          <SettingItem title={t('accountSecurity.changeLoginPassword')} onPress={changePassword} />
          <SettingItem
            title={t('accountSecurity.payPasswordSettings')}
            content={isVerified ? '' : t('accountSecurity.notCertified')}
            onPress={setPayPassword}
          />
        </SettingsWrapper>
        <SettingsWrapper>
          <SettingItem title={t('accountSecurity.logout')} onPress={deleteAccount} />
        </SettingsWrapper>
      </ScrollView>
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingTop: 8 },
  reload: { marginBottom: 8 },
});
