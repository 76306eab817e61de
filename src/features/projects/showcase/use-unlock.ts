import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { ask } from '@/core/overlays/ask';
import { MessageBox } from '@/core/overlays/message-box';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut } from '@/core/request/carry-out';
import { request } from '@/core/request/request';
import { isUnanswered } from '@/core/request/result';
import { getProjectIsUnlock, projectUnlock, type UnlockState } from '../api';

/** Explanations of a failed unlock, by the server's error code. */
const REASONS: Readonly<Record<number, string>> = {
  12039: 'QEL Plus项目未配置，无法解锁项目。 ',
  12040: '您可以联系数据服务流通平台企业，申请消耗通用算力词元QEL，来获取QEL Plus。 ',
  12041: '可解锁项目数量已用尽，无法继续解锁项目。 ',
};
const TRY_LATER = '无法解锁项目，请稍后重试';
const FAILED = '项目解锁失败';

/** Whether the user has access to the content of a project. */
export const isOpen = (state: UnlockState | null | undefined) =>
  Boolean(state?.qelPlusProject || state?.unlocked);

/**
 * Returns a function that asks for confirmation, unlocks the project and shows the result. `reload` loads the unlock
 * state again, for a lost response.
 */
export const useUnlock = (id: string | number, onUnlocked: () => void, reload: () => unknown) => {
  const { goBack, isOnTop } = useStack();
  const { showLoading, hideLoading } = useToast();

  const action = useAction(async () => {
    const agrees = await ask(
      '解锁项目需要锁定1 QEL Plus',
      'QEL Plus作为数据加工与数据要素流通基础设施的垂直应用词元，参与所有项目均需要使用QEL Plus。 ',
      { cancel: '放弃', confirm: '同意并确认' },
    );
    if (!agrees || !isOnTop()) return;
    showLoading('正在核查您的QEL Plus数量 ');
    const [failure, outcome] = await carryOut(
      quiet => projectUnlock(id, quiet),
      async quiet => isOpen((await getProjectIsUnlock(id, quiet))[1]) && { unlocked: true },
      false,
    );
    hideLoading();
    if (failure && isUnanswered(failure)) {
      request.showFailure(failure);
      if (!failure.isUnsent) void reload();
      return;
    }
    if (!isOnTop()) {
      // the user may return to this page
      if (outcome?.unlocked) onUnlocked();
      return;
    }
    if (outcome?.unlocked) {
      MessageBox.show({
        title: '恭喜项目解锁成功',
        message: '成功锁定1 QEL Plus，解锁项目 ',
        showClose: false,
        buttons: [{ text: '进入项目', type: 'primary', onPress: onUnlocked }],
        onDismiss: onUnlocked,
      });
      return;
    }
    MessageBox.show({
      title: failure?.msg || FAILED,
      message: REASONS[failure?.code ?? 0] ?? TRY_LATER,
      showClose: false,
      buttons: [{ text: '我知道了', onPressAfterClose: failure ? goBack : undefined }],
    });
  });
  return action.run;
};
