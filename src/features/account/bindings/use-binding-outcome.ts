import { useStack } from '@/core/navigation/navigation';
import { MessageBox } from '@/core/overlays/message-box';
import { carryOut, type Quiet } from '@/core/request/carry-out';
import { mayHaveSucceeded, type ApiResult } from '@/core/request/result';
import { createLoginCheck } from '@/core/stores/session';
import { getUserLoginAccount } from '@/features/login/api';
import type { LabelKey } from '@/localisation/i18n';
import { refreshUserInfo } from '@/features/identity/shared/use-latest-user-info';
import type { SimpleRouteName } from '@/core/navigation/routes';
import { CHANNELS, type Channel } from './channels';

type Options = {
  channel: Channel;
  action: 'bind' | 'change';
  /** Screen to open after a success. Default: the previous one. */
  redirectTo?: SimpleRouteName;
  /** Called if the new number or address must be entered again. */
  onRestart: () => void;
};

/** Checks the logins, since the profile may contain a phone or e-mail address that is not a login. */
const isBound = async (channel: Channel, address: string, quiet: Quiet) => {
  const [, account] = await getUserLoginAccount(quiet);
  return { phone: account?.phone?.phone, email: account?.email?.email }[channel] === address;
};

/**
 * Returns a function that sends the final request of a binding and shows the result. It resolves to true on
 * success.
 */
export function useBindingOutcome({ channel, action, redirectTo, onRestart }: Options) {
  const { goBack, replace } = useStack();

  const showResult = (title: LabelKey, message: string, onPress?: () => void) =>
    MessageBox.show({
      title,
      message,
      showClose: action === 'bind',
      buttons: [{ text: 'user:login.common.confirm', type: 'primary', onPress }],
    });

  /** `address`: new phone number or e-mail address. */
  return async (address: string, call: (quiet: Quiet) => Promise<ApiResult>) => {
    const isSameLogin = createLoginCheck();
    const [error] = await carryOut(call, quiet => isBound(channel, address, quiet));
    if (!isSameLogin()) return false;
    if (error) {
      const restarts = (CHANNELS[channel].restarts as readonly unknown[]).includes(error.code);
      const reason = error.msg || `user:login.common.${action}Failed`;
      const title: LabelKey = mayHaveSucceeded(error)
        ? 'common:title.tips'
        : `user:login.common.${action}Failed`;
      showResult(title, reason, restarts ? onRestart : undefined);
      return false;
    }
    // the user record contains the changed login
    void refreshUserInfo();
    showResult(
      `user:login.common.${action}Success`,
      `user:login.${channel}.${action}Success`,
      () => (redirectTo ? replace(redirectTo) : goBack()),
    );
    return true;
  };
}
