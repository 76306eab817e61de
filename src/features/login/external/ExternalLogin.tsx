import { isSingapore } from '@/core/environments';
import { useFeatures } from '@/core/stores/features';
import { system } from '@/device/system';
import { AwaitingConfirm } from './AwaitingConfirm';
import { ThirdPartyLogin } from './ThirdPartyLogin';
import { useExternalLogin } from './use-external-login';

/** Logins by WeChat and by the national network identity. On iOS the platform decides whether they show. */
export function ExternalLogin() {
  const { visible } = useFeatures('login.thirdPartyLoginService');
  const { start, newcomer, choose, close } = useExternalLogin();
  if (isSingapore || (system.os === 'ios' && !visible)) return null;
  return (
    <>
      <ThirdPartyLogin onPress={start} />
      {newcomer && <AwaitingConfirm show type={newcomer.type} onClose={close} onConfirm={choose} />}
    </>
  );
}
