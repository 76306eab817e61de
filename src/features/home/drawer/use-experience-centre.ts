import { useStack } from '@/core/navigation/navigation';
import { MessageBox } from '@/core/overlays/message-box';
import { useFeatures } from '@/core/stores/features';
import { useUserInfo } from '@/core/stores/session';
import { isHuawei } from '@/core/type-guards';
import { chatParams, chatUrl } from '../chat';
import { useMainDrawer } from './main-drawer';

/** The platform's chat application, for verified users; `buttonType` is that of the way to become one. */
export function useExperienceCentre(buttonType: 'default' | 'primary' = 'default') {
  const { push } = useStack();
  const { closeDrawer } = useMainDrawer();
  const { visible } = useFeatures(
    isHuawei() ? 'login.huaweiLiteLLMVisible' : 'login.liteLLMVisible',
  );

  const askForVerification = () =>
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
    if (!useUserInfo.getState().isVerified) return askForVerification();
    push('LibreChat', chatParams());
    closeDrawer();
  };
  return { visible: visible && chatUrl !== undefined, open };
}
