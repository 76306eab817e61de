import { OlderCodeLogin } from './older/OlderCodeLogin';

export function LoginByEmailVerifyCode() {
  return <OlderCodeLogin type="email" />;
}
