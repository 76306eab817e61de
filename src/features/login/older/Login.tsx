import { LoginPageWrap } from './LoginPageWrap';
import { PhoneEmailLogin } from './PhoneEmailLogin';
import { useLogin } from './use-login';

/** The older login by account and password, to which the login guard leads. */
export function Login() {
  const login = useLogin();
  return (
    <LoginPageWrap loginType="phoneEmail" agreeProtocol={login.agreeProtocol}>
      <PhoneEmailLogin login={login} />
    </LoginPageWrap>
  );
}
