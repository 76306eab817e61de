import type { Wechat } from './types';

export const wechat: Wechat = {
  register: async () => {},
};
