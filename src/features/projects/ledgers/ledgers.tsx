import {
  qelPoolFlowList,
  qelPoolPrelockList,
  qelPoolRechargeList,
  qelPoolWriteOffList,
} from '../api';
import { DetailItem, RechargeItem, WithholdItem, WriteOffItem } from './cards';
import { PoolLedger } from './PoolLedger';

/** All money that went into the pool or out of it. */
export const QelPoolDetailList = () => (
  <PoolLedger
    texts="detailList"
    api={qelPoolFlowList}
    search={{ field: 'userId', hint: 'searchPlaceholder', none: '' }}
    choice={{
      field: 'type',
      hint: 'detailList.direction',
      options: [
        { name: 'detailList.in', key: 1 },
        { name: 'detailList.out', key: 2 },
      ],
    }}
    renderItem={item => <DetailItem item={item} />}
  />
);

export const QelPoolRechargeList = () => (
  <PoolLedger
    texts="rechargeList"
    api={qelPoolRechargeList}
    search={{ field: 'rechargeUserId', hint: 'searchPlaceholder' }}
    choice={{
      field: 'rechargeType',
      hint: 'rechargeList.allTypes',
      options: [
        { name: 'rechargeList.recharge', key: '1' },
        { name: 'rechargeList.invest', key: '2' },
      ],
    }}
    renderItem={item => <RechargeItem item={item} />}
  />
);

/** Amounts that tasks have used. */
export const WriteOffList = () => (
  <PoolLedger
    texts="writeOffList"
    api={qelPoolWriteOffList}
    search={{ field: 'id', hint: 'recordIdSearchPlaceholder' }}
    renderItem={item => <WriteOffItem item={item} />}
  />
);

/** Amounts reserved for tasks until they are written off. */
export const Withhold = () => (
  <PoolLedger
    texts="withhold"
    api={qelPoolPrelockList}
    search={{ field: 'id', hint: 'recordIdSearchPlaceholder' }}
    renderItem={item => <WithholdItem item={item} />}
  />
);
