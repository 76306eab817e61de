import { isSingapore } from '@/core/environments';
import { useFeatures } from '@/core/stores/features';
import { system } from '@/device/system';
import { AwaitingConfirm } from './AwaitingConfirm';
import { ThirdPartyLogin } from './ThirdPartyLogin';
import { useExternalLogin } from './use-external-login';

/** Logins by WeChat and by the national network identity. On iOS the platform decides whether they show. */
export function ExternalLogin() {
  const { visible, isFetched } = useFeatures('login.thirdPartyLoginService');
  const { start, newcomer, choose, close } = useExternalLogin();
  const isOffered = !isSingapore && (system.os === 'android' || (visible && isFetched));
  return (
    <>
      {isOffered && <ThirdPartyLogin onPress={start} />}
      {newcomer && <AwaitingConfirm show type={newcomer.type} onClose={close} onConfirm={choose} />}
    </>
  );
}
