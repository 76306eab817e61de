import { LoginChannel } from './LoginChannel';

export function LoginEmail() {
  return <LoginChannel channel="email" />;
}
