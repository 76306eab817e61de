import { useState } from 'react';
import { useAction } from '@/core/hooks/use-action';
import { useNetworkState } from '@/core/hooks/use-network-state';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { makeOnce } from '@/core/request/make-once';
import { system } from '@/device/system';
import { useTranslation } from '@/localisation/i18n';
import { feedbackSubmit } from '../api';

const EMPTY = { feedbackType: 1, content: '', images: [] as string[], contact: '' };

/** Device details sent with each feedback. */
const DEVICE = {
  phoneModel: `${system.manufacturer || system.brand}(${system.model})`,
  systemVersion: `${system.os} ${system.systemVersion}`,
  appVersion: `v${system.appVersion}`,
};

export function useFeedbackForm() {
  const { t } = useTranslation('system');
  const { push, isOnTop } = useStack();
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();
  const { type: networkStatus = '' } = useNetworkState();
  /**
   * `formKey` changes after each submission, so that uploads still running are not added to the next form.
   */
  const [{ formKey, ...form }, setForm] = useState({ ...EMPTY, formKey: 0 });

  const change = (part: Partial<typeof EMPTY>) => setForm(old => ({ ...old, ...part }));

  const submit = useAction(async () => {
    if (!form.content) return ToastFail(t('feedback.errorEmptyContent'));
    showLoading(t('feedback.submitting'));
    const images = form.images.join(',');
    const [failure, feedbackNo] = await makeOnce({
      kind: 'feedback',
      summary: [form.content],
      isWanted: isOnTop,
      send: quiet => feedbackSubmit({ ...form, ...DEVICE, images, networkStatus }, quiet),
    });
    hideLoading();
    if (failure) return;
    ToastSuccess(t('feedback.submitSuccess'));
    push('FeedbackResult', { feedbackNo });
    // the form is empty when the user returns
    setForm({ ...EMPTY, formKey: formKey + 1 });
  });

  return {
    form,
    formKey,
    change,
    /** Updates from the current list, as it may have changed during an upload. */
    changeImages: (update: (images: readonly string[]) => string[]) =>
      setForm(old => (old.formKey === formKey ? { ...old, images: update(old.images) } : old)),
    submit,
  };
}
