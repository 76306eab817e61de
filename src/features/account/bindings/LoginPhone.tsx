import { useRouteParams } from '@/core/navigation/navigation';
import { LoginChannel } from './LoginChannel';

export function LoginPhone() {
  const { redirectTo } = useRouteParams<'LoginPhone'>();
  return <LoginChannel channel="phone" redirectTo={redirectTo} />;
}
