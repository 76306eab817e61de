import type { ComputeApplyEnterprise } from '@/features/compute/api';
import { topic } from '../base/topic';

declare module '../base/world' {
  interface World {
    enterprises: ComputeApplyEnterprise[];
  }
}

/** The companies that take applications for compute power. */
export const compute = topic({
  create: () => ({
    enterprises: [
      { id: '501', name: '北辰智算中心', exchangeRate: 1.25 },
      { id: '502', name: '云栖算力平台', exchangeRate: '1.18' },
      { id: '503', name: 'Haiyu Compute', exchangeRate: 1.32 },
      { id: '504', name: '长江智算中心', exchangeRate: 1.18 },
      { id: '505', name: '青禾数据合作社', exchangeRate: null },
    ],
  }),
  routes: ({ get }) => {
    get('/user/compute/apply/enterprise/list', ({ world }) => world.enterprises);
  },
});
