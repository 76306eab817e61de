import { useAction } from '@/core/hooks/use-action';
import { useUserInfo } from '@/core/stores/session';
import { abandonProperty } from '../api';
import { applyForDeletion } from './apply-for-deletion';

/**
 * Gives up all assets, then requests the deletion. Closes the dialog if the first request fails; if the second
 * one does, the user can try again.
 */
export function useAbandonment(onClose: (done?: boolean) => void) {
  const { busy, run: abandon } = useAction(async () => {
    const { user } = useUserInfo.getState();
    if (!user) return;
    const [abandonError] = await abandonProperty();
    if (abandonError) return onClose();
    const [error] = await applyForDeletion(user.id);
    if (!error) onClose(true);
  });
  return { busy, abandon };
}
