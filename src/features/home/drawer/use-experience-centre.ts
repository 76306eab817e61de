import { useStack } from '@/core/navigation/navigation';
import { MessageBox } from '@/core/overlays/message-box';
import { useFeatures } from '@/core/stores/features';
import { useUserInfo } from '@/core/stores/session';
import { isHuawei } from '@/core/type-guards';
import { chatParams, chatUrl } from '../chat';
import { useMainDrawer } from './main-drawer';

/**
 * Opens the chat application for verified users; others are asked to verify their identity. `buttonType`
 * styles the button of that message.
 */
export function useExperienceCentre(buttonType: 'default' | 'primary' = 'default') {
  const { push } = useStack();
  const { closeDrawer } = useMainDrawer();
  const { visible } = useFeatures(
    isHuawei() ? 'login.huaweiLiteLLMVisible' : 'login.liteLLMVisible',
  );

  const showVerificationPrompt = () =>
    MessageBox.show({
      title: '请先完成身份认证',
      message: '检测到您未完成身份认证，请先完成身份认证后，才能体验该功能',
      buttons: [
        {
          text: '去认证',
          type: buttonType,
          onPress: () => {
            push('AuthCenter');
            closeDrawer();
          },
        },
      ],
    });

  const open = () => {
    if (!useUserInfo.getState().isVerified) return showVerificationPrompt();
    push('LibreChat', chatParams());
    closeDrawer();
  };
  return { visible: visible && chatUrl !== undefined, open };
}
