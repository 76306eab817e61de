import { getUserTotpInfo } from '@/core/api/user';
import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { MyAlert } from '@/core/overlays/alert';
import { Totp } from '@/core/overlays/totp';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut } from '@/core/request/carry-out';
import { createLoginCheck, useUserInfo } from '@/core/stores/session';
import { useUserSettings } from '@/core/stores/settings';
import { useTranslation } from '@/localisation/i18n';
import {
  enableUserTotp,
  updateLoginTotpEnabled,
  updatePayTotpEnabled,
  userTotpEnableConfirm,
  type TotpBinding,
} from '../api';
import { useStoredSettings } from '../use-stored-settings';
import { TotpSecret } from './TotpSecret';

const SEND = {
  totpEnabled: userTotpEnableConfirm,
  loginTotpEnabled: updateLoginTotpEnabled,
  payTotpEnabled: updatePayTotpEnabled,
} as const;

export type Switch = keyof typeof SEND;

/** Shows the secret for an authenticator app. Resolves to false if the user cancels. */
const showSecret = (binding: TotpBinding) =>
  new Promise<boolean>(resolve =>
    MyAlert.alert(
      'user:accountSecurity.bindTotpTitle',
      <TotpSecret {...binding} />,
      [
        {
          text: 'user:accountSecurity.iKnowAndEnable',
          isLinearGradient: true,
          onPressAfterClose: () => resolve(true),
        },
      ],
      () => resolve(false),
    ),
  );

/**
 * Switches for TOTP codes in general, for logins and for transfers. Each change requires a code. `switches` is undefined
 * unless the last request for them succeeded.
 */
export function useTotpSwitches() {
  const { t } = useTranslation('user');
  const { isOnTop } = useStack();
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();
  const request = useStoredSettings('checkTotpEnabledStatus');
  const switches = useUserSettings(settings => settings.securitySettings);

  const textsOf = (name: Switch, on: boolean) => {
    const action = t(`accountSecurity.${on ? 'actionOpen' : 'actionClose'}`);
    if (name === 'totpEnabled') {
      return {
        title: t(`accountSecurity.${on ? 'totpEnableConfirm' : 'totpDisableConfirm'}`),
        success: t('accountSecurity.totpActionSuccess', { action }),
      };
    }
    const type = t(`accountSecurity.${name === 'loginTotpEnabled' ? 'loginTotp' : 'payTotp'}`);
    return {
      title: t('accountSecurity.totpSubToggleConfirm', {
        action: t(`user:accountSecurity.${on ? 'turnOn' : 'turnOff'}`),
        type,
      }),
      success: t('accountSecurity.totpSubActionSuccess', { action, type }),
    };
  };

  /** Resolves when the popup closes, after an accepted code or a cancel. */
  const confirmByCode = (username: string, name: Switch, on: boolean) =>
    new Promise<void>(resolve => {
      const { title, success } = textsOf(name, on);
      const isSameLogin = createLoginCheck();
      Totp.show({
        title,
        onCancel: () => {
          // a code without a response may have been accepted
          void request.reload();
          resolve();
        },
        onConfirm: async totpCode => {
          const [error, isDone] = await carryOut(
            quiet => SEND[name]({ username, totpCode, status: on ? 1 : 0 }, quiet),
            async quiet => {
              const [, info] = await getUserTotpInfo(quiet);
              return info !== undefined && Boolean(info?.[name]) === on;
            },
          );
          if (error) throw new Error(error.msg || t('accountSecurity.operationFailed'));
          if (!isSameLogin()) return resolve();
          if (isDone) {
            ToastSuccess(success);
            const { securitySettings, updateSecuritySettings } = useUserSettings.getState();
            updateSecuritySettings({ ...securitySettings, [name]: on });
          } else ToastFail(t('accountSecurity.operationFailed'));
          resolve();
        },
      });
    });

  const showNewSecret = async (username: string) => {
    showLoading(t('common:loading.loading'));
    const [, binding] = await enableUserTotp(username);
    hideLoading();
    return binding !== undefined && isOnTop() && (await showSecret(binding));
  };

  const toggle = useAction(async (name: Switch) => {
    const { user } = useUserInfo.getState();
    if (!user) return;
    const on = !switches[name];
    if (name === 'totpEnabled' && on && !(await showNewSecret(user.username))) return;
    await confirmByCode(user.username, name, on);
  });

  return {
    request,
    switches: request.data && !request.error ? switches : undefined,
    toggle: (name: Switch) => void toggle.run(name),
  };
}
