import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { isSingapore } from '@/core/environments';
import { useRequest } from '@/core/hooks/use-request';
import { useStack } from '@/core/navigation/navigation';
import { useScreenFocus } from '@/core/navigation/use-screen-focus';
import { ask } from '@/core/overlays/ask';
import { useToast } from '@/core/overlays/use-toast';
import { useUserSettings } from '@/core/stores/settings';
import { getUserLoginAccount } from '@/features/login/api';
import { useNNIAuth } from '@/features/login/shared/network-identity/use-nnia-auth';
import { useTranslation } from '@/localisation/i18n';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { useWechatStatus } from '../bindings/use-wechat-status';
import { usePayPasswordEntry } from '../shared/use-pay-password-entry';
import { SettingItem } from '../shared/SettingItem';
import { SettingsWrapper } from '../shared/SettingsWrapper';
import { useTotpSwitches } from '../totp/use-totp-switches';
import { BaseUserInfo } from './BaseUserInfo';
import { useUserDetail } from './use-user-detail';

type RowProps = {
  /** Line below the row. Set by `SettingsWrapper`. */
  divider?: boolean;
};

function WechatRow({ divider }: RowProps) {
  const { t } = useTranslation('user');
  const { push } = useStack();
  const { status, statusText } = useWechatStatus();
  return (
    <SettingItem
      title={t('accountSecurity.wechat')}
      content={statusText}
      onPress={status === undefined ? undefined : () => push('Wechat')}
      divider={divider}
    />
  );
}

function NetworkIdentityRow({ divider }: RowProps) {
  const { t } = useTranslation('user');
  const { push } = useStack();
  const { netCardStatusText } = useNNIAuth({ autoCheckStatus: true });
  return (
    <SettingItem
      title={t('accountSecurity.networkIdentity')}
      content={netCardStatusText}
      onPress={() => push('NetworkIdentity')}
      divider={divider}
    />
  );
}

/** Settings for logins, identity, TOTP codes and passwords, and the deletion of the account. */
export function AccountSecurity() {
  const { t } = useTranslation('user');
  const { push } = useStack();
  const { ToastFail } = useToast();
  const { showActionSheet } = useActionSheet();
  const { user, isVerified, isUnCertified, certifiedStatusText } = useUserDetail();
  const { switches, toggle } = useTotpSwitches();
  const openPayPassword = usePayPasswordEntry();
  const { data: account } = useRequest(getUserLoginAccount, [], { onFocus: true });
  const phone = (account ? account.phone?.phone : user?.phone) ?? '';
  const email = (account ? account.email?.email : user?.email) ?? '';

  const focused = useScreenFocus();
  useEffect(() => {
    if (focused) void useUserSettings.getState().checkTotpEnabledStatus();
  }, [focused]);

  const changePassword = () => {
    if (phone || email) push('UserPassword', { type: 'edit' });
    else ToastFail(t('accountSecurity.bindPhoneOrEmailFirst'));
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
  const state = (on: boolean) => ({
    active: on,
    content: t(`accountSecurity.${on ? 'enabled' : 'disabled'}`),
  });

  return (
    <SafeAreaViewPage topNavBarProps={{ title: t('accountSecurity.pageTitle') }}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        <SettingsWrapper>
          <BaseUserInfo user={user} />
          <SettingItem
            title={t('accountSecurity.phone')}
            content={phone || t('accountSecurity.unboundPhone')}
            onPress={() => push('LoginPhone')}
          />
          <SettingItem
            title={t('accountSecurity.email')}
            content={email || t('accountSecurity.unboundEmail')}
            onPress={() => push('LoginEmail')}
          />
          {!isSingapore && <WechatRow />}
          <SettingItem
            title={t('accountSecurity.fourFactorAuth')}
            content={certifiedStatusText}
            onPress={isUnCertified ? () => push('AuthCenter') : undefined}
          />
          {!isSingapore && <NetworkIdentityRow />}
          <SettingItem
            title={t('accountSecurity.totp')}
            {...state(switches.totpEnabled)}
            onPress={() => toggle('totpEnabled')}
          />
          <SettingItem
            title={t('accountSecurity.loginTotp')}
            {...state(switches.loginTotpEnabled)}
            disabled={!switches.totpEnabled}
            onPress={() => toggle('loginTotpEnabled')}
          />
          <SettingItem
            title={t('accountSecurity.payTotp')}
            {...state(switches.payTotpEnabled)}
            disabled={!switches.totpEnabled}
            onPress={() => toggle('payTotpEnabled')}
          />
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

const styles = StyleSheet.create({ page: { paddingHorizontal: 16, paddingTop: 8 } });
