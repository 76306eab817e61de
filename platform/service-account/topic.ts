import type { ServiceAccountCode } from '@/features/system/api';
import { topic } from '../base/topic';
import type { World } from '../base/world';
import { qrCode } from '../files/qr-code';
import { refuse } from '../http/refusal';

type Binding = {
  sceneId: string;
  accountId: string;
  expires: number;
  /** Nothing while nobody has scanned the code. */
  state?: 'SUCCESS' | 'ALREADY_BOUND';
};

declare module '../base/world' {
  interface World {
    /** Accounts that get the platform's messages by WeChat too. */
    notifiedByWechat: Set<string>;
    wechatBindings: Binding[];
  }
}

const VALID_S = 120;

const openBindings = ({ wechatBindings, clock }: World) =>
  wechatBindings.filter(({ state, expires }) => !state && expires > clock.now());

/** Messages by the platform's service account of WeChat. */
export const serviceAccount = topic({
  create: () => ({ notifiedByWechat: new Set<string>(), wechatBindings: [] }),
  routes: ({ get, post }) => {
    get<number>('/system/wechat/serviceAccount/status', ({ world, account }) =>
      world.notifiedByWechat.has(account.id) ? 1 : 0,
    );
    post<ServiceAccountCode>('/system/wechat/serviceAccount/qrcode', ({ world, account }) => {
      const sceneId = world.ids.next();
      const expires = world.clock.now() + VALID_S * 1000;
      // a new code takes the place of the last one
      world.wechatBindings = world.wechatBindings.filter(
        ({ accountId }) => accountId !== account.id,
      );
      world.wechatBindings.push({ sceneId, accountId: account.id, expires });
      const qrImageUrl = qrCode(`https://wechat.varnel.example/follow?scene=${sceneId}`);
      return { qrImageUrl, expireSeconds: VALID_S, sceneId };
    });
    get<string>('/system/wechat/serviceAccount/qrcode/status/:scene', call => {
      const { world, account } = call;
      const binding = world.wechatBindings.find(
        ({ sceneId, accountId }) => sceneId === call.param('scene') && accountId === account.id,
      );
      if (!binding) return refuse('notFound');
      return binding.state ?? (binding.expires > world.clock.now() ? 'WAITING' : 'EXPIRED');
    });
    post<boolean>('/system/wechat/serviceAccount/unbind', ({ world, account }) => {
      world.notifiedByWechat.delete(account.id);
      return true;
    });
  },
  tasks: world =>
    openBindings(world).map(({ accountId }) => ({
      title: `WeChat code of ${world.accounts.byId(accountId)?.nickname}`,
      actions: [
        ['Scan it', 'followServiceAccount'],
        ['Scan it with a WeChat that is taken', 'followServiceAccount', 'taken'],
      ],
    })),
  controls: world => ({
    /** Somebody scans the newest code with WeChat, which may belong to another account already. */
    followServiceAccount: (wechat: 'free' | 'taken' = 'free') => {
      const binding = openBindings(world).at(-1);
      if (!binding) throw new Error('There is no code to scan.');
      binding.state = wechat === 'free' ? 'SUCCESS' : 'ALREADY_BOUND';
      if (wechat === 'free') world.notifiedByWechat.add(binding.accountId);
    },
  }),
});
