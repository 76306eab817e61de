import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { getPayPasswordStatus } from '@/features/account/api';

/** Opens the screen to set a transfer password, or lets the user choose to change or reset an existing one. */
export function usePayPasswordEntry() {
  const { t } = useTranslation('user');
  const { push, isOnTop } = useStack();
  const { showActionSheet } = useActionSheet();
  const { showLoading, hideLoading } = useToast();

  return useAction(async () => {
    showLoading(t('accountSecurity.checkingPayPasswordStatus'));
    const [error, exists] = await getPayPasswordStatus();
    hideLoading();
    if (error || !isOnTop()) return;
    if (!exists) return push('PayPassword');
    const change = (type: 'edit' | 'reset', name: string) => ({
      key: type,
      name,
      callback: () => push('PayPasswordChange', { type }),
    });
    showActionSheet({
      closeOnClickAction: true,
      actions: [
        change('edit', t('accountSecurity.modifyPayPassword')),
        change('reset', t('accountSecurity.resetPayPassword')),
      ],
    });
  });
}
