import { APP_ENV } from '@/core/environments';
import { MessageBox } from '@/core/overlays/message-box';
import { useUserInfo } from '@/core/stores/session';
import { i18n } from '@/localisation/i18n';
import type { Game } from './game';
import { getUserAssetData, getUserHoldings, type Fields } from './game-page-api';

/** Who plays, with what they hold. Without either answer the page hears nothing. */
export const handleSendUserInfo = async (_: unknown, { reply }: Game) => {
  const [, proofOfWork] = await getUserAssetData();
  const [, holdings] = await getUserHoldings();
  if (!proofOfWork || !holdings) return;
  const { lockedProofOfWork, originalProofOfWork, remainingProofOfWork } =
    (proofOfWork.data as Fields | null) ?? {};
  const player = {
    ...useUserInfo.getState().user,
    avatar: '',
    lockedProofOfWork,
    originalProofOfWork,
    remainingProofOfWork,
    userAssets: holdings.data,
  };
  reply(102, JSON.stringify(player));
};

export const handleExitGame = (_: unknown, { leave }: Game) =>
  MessageBox.show({
    title: '退出游戏',
    message: '确定要退出游戏吗？',
    showClose: false,
    buttons: [{ text: '取消' }, { text: '确定', type: 'primary', onPressAfterClose: leave }],
  });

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
