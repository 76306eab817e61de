import { Storage } from '@/core/storage';
import type { AllocateUser } from '@/features/account/api';
import type { RecentReceiver } from '../api';

/** Recipient of a transfer. Stored on the phone, so it contains only what the confirmation shows. */
export type TransferRecipient = {
  id: string;
  username: string;
  nickname: string;
  avatar: string;
  /** Masked by the server. */
  realName: string;
  phone: string;
  organizationName: string;
};

const STORAGE_KEY = 'transferUser';

export const readRecipient = () => Storage.get<TransferRecipient>(STORAGE_KEY);
export const forgetRecipient = () => Storage.remove(STORAGE_KEY);
/** Resolves to false if storing has failed. */
export const storeRecipient = (recipient: TransferRecipient) => Storage.set(STORAGE_KEY, recipient);

export const fromUser = (user: AllocateUser): TransferRecipient => ({
  id: user.id,
  username: user.username,
  nickname: user.nickname ?? '',
  avatar: user.avatar ?? '',
  realName: user.realName ?? '',
  phone: user.phone ?? '',
  organizationName: user.organizationName ?? '',
});

export const fromReceiver = (receiver: RecentReceiver): TransferRecipient => ({
  id: receiver.userId,
  username: receiver.username,
  nickname: receiver.nickname ?? '',
  avatar: receiver.avatar ?? '',
  realName: receiver.realNameMasked ?? '',
  phone: receiver.phoneHead3Tail2 ?? '',
  organizationName: receiver.organizationName,
});

export const nameOf = ({ nickname, username }: Pick<TransferRecipient, 'nickname' | 'username'>) =>
  nickname || username || '';
