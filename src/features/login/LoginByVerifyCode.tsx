import { OlderCodeLogin } from './older/OlderCodeLogin';

export function LoginByVerifyCode() {
  return <OlderCodeLogin type="phone" />;
}
