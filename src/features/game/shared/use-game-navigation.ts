import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { useStack } from '@/core/navigation/navigation';
import { MyAlert } from '@/core/overlays/alert';
import { useToast } from '@/core/overlays/use-toast';
import { pause } from '@/core/pause';
import { createGuard } from '@/core/request/latest';
import { useDeviceStore } from '@/core/stores/device';
import { useTranslation } from '@/localisation/i18n';
import { getActivityId, getRegistrationUserInfo, type GameListItem } from '../api';
import { chooseResource } from './choose-resource';

/** This game requires a check-in to the current event. */
const GAME_WITH_CHECK_IN = 'VURL';

/** Time after a launch during which further taps are ignored. */
const COOLDOWN_MS = 500;

type Game = Pick<GameListItem, 'gameCode' | 'resources'>;

/** Provides `toGameDetail`, which opens a game. */
export const useGameNavigation = () => {
  const { t } = useTranslation('game');
  const { push } = useStack();
  const { ToastFail } = useToast();
  const navigation = useNavigation();
  const [guard] = useState(() => createGuard());

  /** Whether the user may play. Shows an alert if the check-in is missing. */
  const mayPlay = async ({ gameCode }: Game) => {
    if (gameCode !== GAME_WITH_CHECK_IN) return true;
    const [, activityId] = await getActivityId();
    if (!activityId) return false;
    const [error, checkIn] = await getRegistrationUserInfo(activityId);
    if (checkIn?.registered === true) return true;
    if (!error && navigation.isFocused()) {
      MyAlert.alert('common:title.tips', t('unityWebGL.noAccess'), [
        { text: 'common:actions.ok', isLinearGradient: true },
      ]);
    }
    return false;
  };

  const launch = async (game: Game) => {
    if (!(await mayPlay(game))) return;
    const { compressionSupport } = useDeviceStore.getState();
    const externalUrl = chooseResource(game.resources, compressionSupport)?.jumpUrl;
    if (externalUrl) push('UnityWebGL', { externalUrl });
    else ToastFail(t('list.noResource'));
  };

  return {
    toGameDetail: (game: Game) =>
      guard(async () => {
        await launch(game);
        await pause(COOLDOWN_MS);
      }),
  };
};
