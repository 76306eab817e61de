import { maskedName } from '../../accounts/masks';
import { STATUS } from '../../transfers/personal';
import { type Kind, escapeHtml } from './content';

export const personalTransfer: Kind = ({ transfers, accounts }, { businessId }) => {
  const transfer = transfers.find(({ id }) => id === businessId);
  const [from, to] = [transfer?.fromId, transfer?.toId].map(id => accounts.byId(id ?? ''));
  if (!transfer || !from || !to) return undefined;
  const { amount, remark, changed, status } = transfer;
  const isPending = status === STATUS.pending;
  return {
    title: ['您收到一笔QEL流转', 'You have received a QEL transfer'],
    content: [
      `<p>${escapeHtml(from.nickname)} 向您流转 <b>${amount} QEL</b>。${isPending ? '请上传流转凭证并确认。' : ''}</p>`,
      `<p>${escapeHtml(from.nickname)} transfers <b>${amount} QEL</b> to you.${isPending ? ' Please confirm with a voucher.' : ''}</p>`,
    ],
    status: TRANSFER_OUTCOMES[status],
    changed,
    extra: {
      toUsername: to.phone || to.email,
      fromUsername: from.phone || from.email,
      transferAmount: amount,
      transferId: transfer.id,
      remark,
      fromAvatar: from.avatar,
      fromRealNameMosaic: maskedName(from),
      transferStatus: status,
    },
  };
};

/** For the recipient, the message is done once the sender has to act. */
const TRANSFER_OUTCOMES: Readonly<Record<number, number>> = {
  [STATUS.pending]: 0,
  [STATUS.awaitingSender]: 1,
  [STATUS.running]: 1,
  [STATUS.done]: 1,
  [STATUS.failed]: 2,
  [STATUS.refused]: 3,
  [STATUS.revoked]: 3,
};

export const institutionalTransfer: Kind = ({ institutionalTransfers }, { businessId }) => {
  const order = institutionalTransfers.find(({ id }) => id === businessId);
  if (!order) return undefined;
  const { fromUsername, amount, status } = order;
  return {
    title: ['机构向您流转QEL', 'A transfer from an institution'],
    content: [
      `<p>${fromUsername} 向您流转 <b>${amount} QEL</b>。${status ? '' : '请上传合同并确认接收。'}</p>`,
      `<p>${fromUsername} transfers <b>${amount} QEL</b> to you.${status ? '' : ' Please accept it with the contract.'}</p>`,
    ],
    // pending, accepted, failed, refused; errors after the acceptance are handled by the
    // institution
    status: [0, 1, 3, 1, 2, order.paymentVoucherPaths?.length ? 1 : 3, 1, 1, 1, 1][status],
  };
};

export const collection: Kind = ({ paymentOrders }, { businessId }) => {
  const order = paymentOrders.find(({ id }) => id === businessId);
  return (
    order && {
      title: ['批发商收款申请', 'A wholesaler asks for a payment'],
      content: [
        `<p>长江智算中心 向您收取 <b>${order.amount} QEL</b>，同意后立即支付。</p>`,
        `<p>长江智算中心 asks for <b>${order.amount} QEL</b>, which is paid as soon as you approve.</p>`,
      ],
      status: order.status,
    }
  );
};
