import { topic } from '../base/topic';

type Switches = { recharge: boolean; withdrawal: boolean };

declare module '../base/world' {
  interface World {
    /** Whether purchases and withdrawals of QEL are open. */
    switches: Switches;
  }
}

const toConfig = (isOpen: boolean) => ({ openStatus: isOpen ? 1 : 0 });

/** Global switches for purchases and withdrawals. */
export const switches = topic({
  create: () => ({ switches: { recharge: true, withdrawal: true } }),
  routes: ({ get }) => {
    get('/system/recharge/config/get', ({ world }) => toConfig(world.switches.recharge));
    get('/system/withdrawal/config/get', ({ world }) => toConfig(world.switches.withdrawal));
  },
  controls: world => ({
    setSwitches: (change: Partial<Switches>) => {
      Object.assign(world.switches, change);
    },
  }),
});
