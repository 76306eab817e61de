import { topic } from '../base/topic';
import { systemControls } from './controls';
import { allFeatures, type Features } from './features';
import { systemRoutes } from './routes';

declare module '../base/world' {
  interface World {
    /** The newest published version of the app. */
    release: { version: string; forced: boolean; notes: string };
    /** Null if the document is missing. */
    features: Features | null;
  }
}

/** App versions, feature flags and code lists. */
export const system = topic({
  create: () => ({
    release: { version: '1.0.32', forced: false, notes: '' },
    features: allFeatures(),
  }),
  dictionaries: {
    RECHARGE_STATUS: [
      [0, '待支付', 'To be paid', 'warning'],
      [1, '支付中', 'Paying', 'primary'],
      [2, '支付成功', 'Paid', 'success'],
      [3, '支付失败', 'Payment failed', 'danger'],
      [4, '到账中', 'Being credited', 'primary'],
      [5, '买入成功', 'Completed', 'success'],
      [6, '待审核', 'In review', 'warning'],
      [7, '买入失败', 'Failed', 'danger'],
      [8, '超时关闭', 'Closed after time-out', 'info'],
      [9, '已取消', 'Cancelled', 'info'],
      [10, '超时未支付', 'Not paid in time', 'info'],
    ],
    WITHDRAW_AUDIT_STATUS: [
      [0, '待审核', 'In review', 'warning'],
      [1, '审核通过', 'Approved', 'primary'],
      [2, '已驳回', 'Rejected', 'danger'],
      [3, '已到账', 'Paid out', 'success'],
      [4, '打款失败', 'Payout failed', 'danger'],
      [5, '打款中', 'Payout under way', 'primary'],
    ],
  },
  routes: systemRoutes,
  controls: systemControls,
});
