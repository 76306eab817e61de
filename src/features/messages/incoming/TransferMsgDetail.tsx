import { useState } from 'react';
import { sendEvent } from '@/core/events';
import { useRequest } from '@/core/hooks/use-request';
import { canShowPage } from '@/core/links/can-show-page';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { getTransferProtocol } from '@/features/transfer/api';
import { hideWhileLoading } from '@/features/transfer/shared/hide-while-loading';
import { getMessageDetail, PENDING, type MessageRecord } from '../api';
import { ConfirmPopup } from './ConfirmPopup';
import { FooterActions } from './FooterActions';
import { RejectPopup } from './RejectPopup';
import { INCOMING_TRANSFER, TransferNotice } from './TransferNotice';

/** Incoming QEL transfer. The recipient accepts it with payment vouchers, or rejects it. */
export function TransferMsgDetail() {
  const { t } = useTranslation('message');
  const { id } = useRouteParams<'TransferMsgDetail'>();
  const message = useRequest(() => getMessageDetail(id), [id]);
  const reload = async () => {
    // the message list, open below this screen, shows the same message
    sendEvent('MESSAGE_REFRESH_EVENT', { id });
    await message.reload();
  };
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('transferDetail.navTitle') }}>
      <RequestView request={hideWhileLoading(message)} loadingText={t('transferDetail.loading')}>
        {record => <TransferNotice message={record} />}
      </RequestView>
      {message.data?.messageType === INCOMING_TRANSFER && (
        <Reply
          message={message.data}
          canReply={!message.loading && !message.error && message.data.businessStatus === PENDING}
          reload={reload}
        />
      )}
    </SafeAreaViewPage>
  );
}

type ReplyProps = {
  message: MessageRecord;
  /** False until the message has loaded, and once it is settled. */
  canReply: boolean;
  reload: () => Promise<void>;
};

function Reply({ message, canReply, reload }: ReplyProps) {
  const { push } = useStack();
  const protocol = useRequest(getTransferProtocol);
  const [agreed, setAgreed] = useState(false);
  const [sheet, setSheet] = useState<'confirm' | 'reject'>();
  /** Hides the buttons even if the message fails to reload after the reply. */
  const [hasReplied, setHasReplied] = useState(false);
  const close = () => setSheet(undefined);
  const isPending = message.businessStatus === PENDING;
  const onFailure = () => void reload();
  const finish = () => {
    setHasReplied(true);
    close();
    void reload();
  };

  /** Tries again if the agreement failed to load with the screen. */
  const loadAgreement = async () => protocol.data || (await getTransferProtocol())[1];
  const showAgreement = async (title: string) => {
    const uri = await loadAgreement();
    if (uri && canShowPage(uri)) push('Webview', { title, uri });
  };
  return (
    <>
      {canReply && !hasReplied && (
        <FooterActions
          agreed={agreed}
          setAgreed={setAgreed}
          onAgreement={title => void showAgreement(title)}
          onConfirm={() => setSheet('confirm')}
          onReject={() => setSheet('reject')}
        />
      )}
      <ConfirmPopup
        visible={isPending && sheet === 'confirm'}
        businessId={message.businessId}
        loadAgreement={loadAgreement}
        onClose={close}
        onSuccess={finish}
        onFailure={onFailure}
      />
      <RejectPopup
        visible={isPending && sheet === 'reject'}
        message={message}
        onClose={close}
        onSuccess={finish}
        onFailure={onFailure}
      />
    </>
  );
}
