import { useAction } from '@/core/hooks/use-action';
import { useUserInfo } from '@/core/stores/session';
import { abandonProperty } from '../api';
import { applyForDeletion } from './apply-for-deletion';

/**
 * Gives up all holdings, then applies for the deletion. A refusal of the first ends the attempt; after one
 * of the second the user can try again.
 */
export function useAbandonment(onClose: (done?: boolean) => void) {
  const { busy, run: abandon } = useAction(async () => {
    const { user } = useUserInfo.getState();
    if (!user) return;
    const [refused] = await abandonProperty();
    if (refused) return onClose();
    const [failed] = await applyForDeletion(user.id);
    if (!failed) onClose(true);
  });
  return { busy, abandon };
}
