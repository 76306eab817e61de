import { LoginPageWrap } from './LoginPageWrap';
import { PhoneEmailLogin } from './PhoneEmailLogin';
import { useLogin } from './use-login';

/** Legacy login by account and password, which the login guard opens. */
export function Login() {
  const login = useLogin();
  return (
    <LoginPageWrap loginType="phoneEmail" agreeProtocol={login.agreeProtocol}>
      <PhoneEmailLogin login={login} />
    </LoginPageWrap>
  );
}
