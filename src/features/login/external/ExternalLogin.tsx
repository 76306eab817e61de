import { isSingapore } from '@/core/environments';
import { useFeatures } from '@/core/stores/features';
import { system } from '@/device/system';
import { AwaitingConfirm } from './AwaitingConfirm';
import { ThirdPartyLogin } from './ThirdPartyLogin';
import { useExternalLogin } from './use-external-login';

/** Logins by WeChat and national network identity. On iOS, a feature flag of the server enables them. */
export function ExternalLogin() {
  const { visible, isFetched } = useFeatures('login.thirdPartyLoginService');
  const { start, newcomer, choose, close } = useExternalLogin();
  const isAvailable = !isSingapore && (system.os === 'android' || (visible && isFetched));
  return (
    <>
      {isAvailable && <ThirdPartyLogin onPress={start} />}
      {newcomer && <AwaitingConfirm show type={newcomer.type} onClose={close} onConfirm={choose} />}
    </>
  );
}
