import { useStack } from '@/core/navigation/navigation';
import { MessageBox } from '@/core/overlays/message-box';
import { carryOut, type Quiet } from '@/core/request/carry-out';
import { isUnanswered, type ApiResult } from '@/core/request/result';
import { holdLogin } from '@/core/stores/session';
import { getUserLoginAccount } from '@/features/login/api';
import type { LabelKey } from '@/localisation/i18n';
import { refreshUserInfo } from '@/features/identity/shared/use-latest-user-info';
import type { SimpleRouteName } from '@/core/navigation/routes';
import { CHANNELS, type Channel } from './channels';

type Options = {
  channel: Channel;
  act: 'bind' | 'change';
  /** Replaces the screen after a success; else it is left. */
  redirectTo?: SimpleRouteName;
  /** The new number or address has to be entered again. */
  onRestart: () => void;
};

/** Whether one logs in with it by now. The account may know a phone or an address that is no login yet. */
const isBound = async (channel: Channel, address: string, quiet: Quiet) => {
  const [, account] = await getUserLoginAccount(quiet);
  return { phone: account?.phone?.phone, email: account?.email?.email }[channel] === address;
};

/** Runs the last call of a binding, and says in a box how it ended. True when it succeeded. */
export function useBindingOutcome({ channel, act, redirectTo, onRestart }: Options) {
  const { goBack, replace } = useStack();

  const tell = (title: LabelKey, message: string, onPress?: () => void) =>
    MessageBox.show({
      title,
      message,
      showClose: act === 'bind',
      buttons: [{ text: 'user:login.common.confirm', type: 'primary', onPress }],
    });

  /** `address`: what the account is to have then. */
  return async (address: string, call: (quiet: Quiet) => Promise<ApiResult>) => {
    const isSameLogin = holdLogin();
    const [error] = await carryOut(call, quiet => isBound(channel, address, quiet));
    if (!isSameLogin()) return false;
    if (error) {
      const restarts = (CHANNELS[channel].restarts as readonly unknown[]).includes(error.code);
      const reason = error.msg || `user:login.common.${act}Failed`;
      const title: LabelKey = isUnanswered(error)
        ? 'common:title.tips'
        : `user:login.common.${act}Failed`;
      tell(title, reason, restarts ? onRestart : undefined);
      return false;
    }
    // the login name has changed with it
    void refreshUserInfo();
    tell(`user:login.common.${act}Success`, `user:login.${channel}.${act}Success`, () =>
      redirectTo ? replace(redirectTo) : goBack(),
    );
    return true;
  };
}
