import { useState } from 'react';
import { useAction } from '@/core/hooks/use-action';
import { useStillThere } from '@/core/hooks/use-still-there';
import { useStack } from '@/core/navigation/navigation';
import { ask } from '@/core/overlays/ask';
import { useToast } from '@/core/overlays/use-toast';
import { pause } from '@/core/pause';
import { carryOut, type Quiet } from '@/core/request/carry-out';
import { request } from '@/core/request/request';
import { mayHaveSucceeded, type ApiResult } from '@/core/request/result';
import { i18n, useTranslation } from '@/localisation/i18n';
import { PayPasswordPopup } from '@/ui/overlays/PayPasswordPopup';
import { getPayPasswordStatus } from '@/features/account/api';
import { projectShareConfirm } from '@/features/projects/api';
import { DONE, getMessageDetail, type MessageRecord } from '../api';
import { detailsOf } from '../details';
import { invitationTerms } from '../questions';
import { markPaid } from './paid';
import { Lines } from './use-reply';

/** Keeps the loading state visible after a fast response, before the keypad returns. */
const RESULT_DELAY_MS = 500;

const joinProject = async (
  message: MessageRecord,
  payPassword: string,
  quiet: Quiet,
): Promise<ApiResult<true>> => {
  const id = detailsOf(message).transferId ?? '';
  const [failure, answer] = await projectShareConfirm({ id, status: 6, payPassword }, quiet);
  if (failure) return [failure, undefined];
  if (answer.data === true) return [null, true];
  if (answer.data === false) return [answer, undefined];
  // like any unexpected response, this leaves the outcome open, even if it gives a reason
  const msg = [answer.msg, i18n.text('common:error.mayHaveSucceeded')].filter(Boolean).join('\n');
  return [{ msg, lacksData: true }, undefined];
};

/** Joins a project, which costs QEL: shows the terms, asks for the transfer password, and pays. */
export const useJoining = (refresh: (id: string) => Promise<void>) => {
  const { t } = useTranslation('message');
  const { push, isOnTop } = useStack();
  const { ToastSuccess, ToastOffline, showLoading, hideLoading } = useToast();
  const [invitation, setInvitation] = useState<MessageRecord>();
  /** Id of the invitation whose payment is in flight, even if its popup was closed. */
  const [payingId, setPayingId] = useState<string>();
  const [paymentError, setPaymentError] = useState<{ id: string; text: string }>();

  const join = async (message: MessageRecord) => {
    if (payingId) return ToastOffline(t('common:loading.processing'));
    const agreed = await ask(
      'message:messageCenter.text.payAndJoin',
      <Lines lines={invitationTerms(message)} />,
      {
        cancel: 'message:messageCenter.actions.think',
        confirm: 'message:messageCenter.actions.pay',
      },
    );
    if (!agreed) return;
    showLoading(t('common:loading.processing'));
    const [error, hasPassword] = await getPayPasswordStatus();
    hideLoading();
    if (error || !isOnTop()) return;
    if (hasPassword) return setInvitation(message);
    const sets = await ask(
      'message:messageCenter.text.passwordTip',
      'message:messageCenter.text.passwordTipContent',
    );
    if (sets) push('PayPassword');
  };

  const isStillThere = useStillThere(invitation !== undefined);
  const pay = useAction(async (payPassword: string) => {
    if (!invitation) return;
    const { id } = invitation;
    setPayingId(id);
    const [failure] = await carryOut(
      quiet => joinProject(invitation, payPassword, quiet),
      async quiet => (await getMessageDetail(id, quiet))[1]?.businessStatus === DONE,
      false,
    );
    await pause(RESULT_DELAY_MS);
    setPayingId(undefined);
    if (failure) {
      const text = failure.msg || t('messageCenter.text.submitFailed');
      if (isStillThere() && isOnTop()) setPaymentError({ id, text });
      else request.showError(text, mayHaveSucceeded(failure));
      // the invitation may have been settled on another device
      return refresh(id);
    }
    markPaid(id);
    // the user may have opened another invitation meanwhile
    setInvitation(open => (open?.id === id ? undefined : open));
    ToastSuccess(t('messageCenter.text.joinProjectSuccess'));
    await refresh(id);
  });

  const popup = (
    <PayPasswordPopup
      visible={invitation !== undefined}
      loading={pay.busy}
      errorText={paymentError && paymentError.id === invitation?.id ? paymentError.text : ''}
      onErrorClear={() => setPaymentError(undefined)}
      onComplete={password => void pay.run(password)}
      onClose={() => setInvitation(undefined)}
    />
  );
  return { join, payingId, popup };
};
