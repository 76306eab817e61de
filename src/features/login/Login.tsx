import { LoginPageWrap } from './older/LoginPageWrap';
import { PhoneEmailLogin } from './older/PhoneEmailLogin';
import { useLogin } from './older/use-login';

/** The older login by account and password, to which the login guard leads. */
export function Login() {
  const login = useLogin();
  return (
    <LoginPageWrap loginType="phoneEmail" agreeProtocol={login.agreeProtocol}>
      <PhoneEmailLogin login={login} />
    </LoginPageWrap>
  );
}
