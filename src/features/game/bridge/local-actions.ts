import { APP_ENV } from '@/core/environments';
import { ask } from '@/core/overlays/ask';
import type { UserRecord } from '@/core/api/user';
import { useUserInfo } from '@/core/stores/session';
import { i18n } from '@/localisation/i18n';
import { COLORS } from '@/ui/theme/tokens';
import type { Game } from './game';
import { getUserAssetData, getUserHoldings, type Fields } from './game-page-api';

/** Removes ID and bank details, which games have no use for. */
const withoutDocuments = (user: UserRecord | null) => {
  const { idCardNumber, bankAccountNumber, userCertificateAttachmentVOList, ...player } =
    user ?? ({} as Partial<UserRecord>);
  return player;
};

/** Sends the user with their holdings. If either request fails, the page gets no reply. */
export const handleSendUserInfo = async (_: unknown, { reply }: Game) => {
  const [, proofOfWork] = await getUserAssetData();
  const [, holdings] = await getUserHoldings();
  if (!proofOfWork || !holdings) return;
  const { lockedProofOfWork, originalProofOfWork, remainingProofOfWork } =
    (proofOfWork.data as Fields | null) ?? {};
  const player = {
    ...withoutDocuments(useUserInfo.getState().user),
    avatar: '',
    lockedProofOfWork,
    originalProofOfWork,
    remainingProofOfWork,
    userAssets: holdings.data,
  };
  reply(102, JSON.stringify(player));
};

/** Red button, as leaving discards the running game. */
const LEAVE = { style: { backgroundColor: COLORS.red }, textStyle: { color: '#FFFFFF' } };

/** Uses an alert, since `notice` messages from the page appear above it and cannot replace it. */
export const handleExitGame = async (_: unknown, { leave, isOpen }: Game) => {
  if (!isOpen()) return;
  const answers = { cancel: '取消', confirm: '确定', confirmStyles: LEAVE };
  if (await ask('退出游戏', '确定要退出游戏吗？', answers)) leave();
};

const ENVIRONMENT_NAMES: Readonly<Record<string, string>> = { qvstage: 'Stage', prod: 'Prod' };

export const handleGetEnv = (_: unknown, { reply }: Game) =>
  reply(129, ENVIRONMENT_NAMES[APP_ENV] ?? '');

export const handleLanguageSelect = (_: unknown, { reply }: Game) => {
  const language =
    i18n.language === 'en'
      ? { language: 'en', languageName: '英文' }
      : { language: 'zh-CN', languageName: '简体中文' };
  reply(171, JSON.stringify(language));
};
