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
    /** People from outside who may create an account, by ticket. */
    tickets: Map<string, { network: 'wechat' | 'netCard'; person: string }>;
  }
}

/** The ways into the app. */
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
