import { useState } from 'react';
import { useAction } from '@/core/hooks/use-action';
import { useNetworkState } from '@/core/hooks/use-network-state';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import type { Quiet } from '@/core/request/carry-out';
import { makeOnce } from '@/core/request/make-once';
import { useUserInfo } from '@/core/stores/session';
import { system } from '@/device/system';
import { useTranslation } from '@/localisation/i18n';
import { feedbackSubmit, getFeedbackList } from '../api';

const EMPTY = { feedbackType: 1, content: '', images: [] as string[], contact: '' };

/** What helps to find a fault, and what the user need not type. */
const DEVICE = {
  phoneModel: `${system.manufacturer || system.brand}(${system.model})`,
  systemVersion: `${system.os} ${system.systemVersion}`,
  appVersion: `v${system.appVersion}`,
};

const newestFeedbacks = (quiet: Quiet) =>
  getFeedbackList({ current: 1, size: 20, userId: useUserInfo.getState().user?.id ?? '' }, quiet);

export function useFeedbackForm() {
  const { t } = useTranslation('system');
  const { push, isOnTop } = useStack();
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();
  const { type: networkStatus = '' } = useNetworkState();
  /** `turn` counts the forms: uploads that go on, or failed, belong to the one that they were chosen for. */
  const [{ turn, ...form }, setForm] = useState({ ...EMPTY, turn: 0 });

  const change = (part: Partial<typeof EMPTY>) => setForm(old => ({ ...old, ...part }));

  const submit = useAction(async () => {
    if (!form.content) return ToastFail(t('feedback.errorEmptyContent'));
    showLoading(t('feedback.submitting'));
    const images = form.images.join(',');
    const [failure, made] = await makeOnce({
      kind: 'feedback',
      summary: [form.content],
      record: { content: form.content, images },
      list: newestFeedbacks,
      isWanted: isOnTop,
      send: quiet => feedbackSubmit({ ...form, ...DEVICE, images, networkStatus }, quiet),
    });
    hideLoading();
    if (failure) return;
    ToastSuccess(t('feedback.submitSuccess'));
    push('FeedbackResult', { feedbackNo: typeof made === 'object' ? made.feedbackNo : made });
    // whoever comes back finds a fresh form
    setForm({ ...EMPTY, turn: turn + 1 });
  });

  return {
    form,
    turn,
    change,
    /** An upload may end after the user has added or removed something else. */
    changeImages: (images: (present: readonly string[]) => string[]) =>
      setForm(old => (old.turn === turn ? { ...old, images: images(old.images) } : old)),
    submit,
  };
}
