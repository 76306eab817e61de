import { topic } from '../base/topic';
import { Captchas } from './captchas';
import { loginControls } from './controls';
import { loginRoutes } from './login';
import { registrationRoutes } from './registration';
import { SentCodes } from './sent-codes';
import { thirdPartyRoutes } from './third-party';

declare module '../base/world' {
  interface World {
    captchas: Captchas;
    sentCodes: SentCodes;
    /** People verified by WeChat or the network identity who may now register, by ticket. */
    tickets: Map<string, { provider: 'wechat' | 'netCard'; person: string }>;
  }
}

/** Logins and registration. */
export const login = topic({
  create: ({ clock }) => ({
    captchas: new Captchas(),
    sentCodes: new SentCodes(clock),
    tickets: new Map(),
  }),
  routes: api => {
    loginRoutes(api);
    registrationRoutes(api);
    thirdPartyRoutes(api);
  },
  controls: loginControls,
});
