import type { ServiceAccountCode } from '@/features/system/api';
import { topic } from '../base/topic';
import type { World } from '../base/world';
import { qrCode } from '../files/qr-code';
import { refuse } from '../http/refusal';

type Binding = {
  sceneId: string;
  accountId: string;
  expires: number;
  /** Undefined until the code has been scanned. */
  state?: 'SUCCESS' | 'ALREADY_BOUND';
};

declare module '../base/world' {
  interface World {
    /** Accounts that also receive the platform's messages in WeChat. */
    notifiedByWechat: Set<string>;
    wechatBindings: Binding[];
  }
}

const CODE_VALIDITY_S = 120;

const openBindings = ({ wechatBindings, clock }: World) =>
  wechatBindings.filter(({ state, expires }) => !state && expires > clock.now());

/** The platform's WeChat service account, which forwards messages to users. */
export const serviceAccount = topic({
  create: () => ({ notifiedByWechat: new Set<string>(), wechatBindings: [] }),
  routes: ({ get, post }) => {
    get<number>('/system/wechat/serviceAccount/status', ({ world, account }) =>
      world.notifiedByWechat.has(account.id) ? 1 : 0,
    );
    post<ServiceAccountCode>('/system/wechat/serviceAccount/qrcode', ({ world, account }) => {
      const sceneId = world.ids.next();
      const expires = world.clock.now() + CODE_VALIDITY_S * 1000;
      // a new code invalidates the previous one
      world.wechatBindings = world.wechatBindings.filter(
        ({ accountId }) => accountId !== account.id,
      );
      world.wechatBindings.push({ sceneId, accountId: account.id, expires });
      const qrImageUrl = qrCode(`https://wechat.varnel.example/follow?scene=${sceneId}`);
      return { qrImageUrl, expireSeconds: CODE_VALIDITY_S, sceneId };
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
        ['Scan', 'followServiceAccount'],
        ['Scan with an already linked WeChat', 'followServiceAccount', 'taken'],
      ],
    })),
  controls: world => ({
    /**
     * Scans the newest code with a WeChat account that is free or already linked to another user.
     */
    followServiceAccount: (wechat: 'free' | 'taken' = 'free') => {
      const binding = openBindings(world).at(-1);
      if (!binding) throw new Error('There is no code to scan.');
      binding.state = wechat === 'free' ? 'SUCCESS' : 'ALREADY_BOUND';
      if (wechat === 'free') world.notifiedByWechat.add(binding.accountId);
    },
  }),
});
