import { topic } from '../base/topic';
import { authenticatorRoutes } from './authenticator';
import { bindingRoutes, seedWechatProfile } from './bindings';
import { securityControls } from './controls';
import { passwordRoutes } from './passwords';
import { StepUps } from './step-ups';

declare module '../base/world' {
  interface World {
    stepUps: StepUps;
  }
}

/** Passwords, authenticators and account bindings. */
export const security = topic({
  create: ({ clock }) => ({ stepUps: new StepUps(clock) }),
  seed: seedWechatProfile,
  routes: api => {
    authenticatorRoutes(api);
    bindingRoutes(api);
    passwordRoutes(api);
  },
  controls: securityControls,
});
