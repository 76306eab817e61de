import { useState } from 'react';
import { sendEvent } from '@/core/events';
import { useRequest } from '@/core/hooks/use-request';
import { canShowPage } from '@/core/links/can-show-page';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { getTransferProtocol } from '@/features/transfer/api';
import { unseenWhileLoading } from '@/features/transfer/shared/unseen-while-loading';
import { getMessageDetail, type MessageRecord } from '../api';
import { ConfirmPopup } from './ConfirmPopup';
import { FooterActions } from './FooterActions';
import { RejectPopup } from './RejectPopup';
import { INCOMING_TRANSFER, received, TransferNotice } from './TransferNotice';

const WAITS = 0;

/** QEL that another user sends: the recipient shows vouchers for it, or refuses. */
export function TransferMsgDetail() {
  const { t } = useTranslation('message');
  const { id } = useRouteParams<'TransferMsgDetail'>();
  const message = useRequest(() => getMessageDetail(id), [id]);
  const reload = async () => {
    // the list below shows the same message
    sendEvent('MESSAGE_REFRESH_EVENT', { id });
    await message.reload();
  };
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('transferDetail.navTitle') }}>
      <RequestView request={unseenWhileLoading(message)} loadingText={t('transferDetail.loading')}>
        {record => <TransferNotice message={record} />}
      </RequestView>
      {message.data?.messageType === INCOMING_TRANSFER && (
        <Answer
          message={message.data}
          isOpen={!message.loading && message.data.businessStatus === WAITS}
          reload={reload}
        />
      )}
    </SafeAreaViewPage>
  );
}

type AnswerProps = {
  message: MessageRecord;
  /** It waits for the user. */
  isOpen: boolean;
  reload: () => Promise<void>;
};

function Answer({ message, isOpen, reload }: AnswerProps) {
  const { push } = useStack();
  const protocol = useRequest(getTransferProtocol);
  const [agreed, setAgreed] = useState(false);
  const [sheet, setSheet] = useState<'confirm' | 'reject'>();
  /** Said, though the page may fail to show it. */
  const [isSaid, setSaid] = useState(false);
  const close = () => setSheet(undefined);
  const waits = message.businessStatus === WAITS;
  const onFailure = () => void reload();
  const finish = () => {
    setSaid(true);
    close();
    void reload();
  };

  /** It may have been out of reach when the page opened. */
  const findAgreement = async () => protocol.data || (await getTransferProtocol())[1];
  const showAgreement = async (title: string) => {
    const uri = await findAgreement();
    if (uri && canShowPage(uri)) push('Webview', { title, uri });
  };
  return (
    <>
      {isOpen && !isSaid && (
        <FooterActions
          agreed={agreed}
          setAgreed={setAgreed}
          onAgreement={title => void showAgreement(title)}
          onConfirm={() => setSheet('confirm')}
          onReject={() => setSheet('reject')}
        />
      )}
      <ConfirmPopup
        visible={waits && sheet === 'confirm'}
        businessId={message.businessId}
        findAgreement={findAgreement}
        onClose={close}
        onSuccess={finish}
        onFailure={onFailure}
      />
      <RejectPopup
        visible={waits && sheet === 'reject'}
        message={message}
        amount={received(message)}
        onClose={close}
        onSuccess={finish}
        onFailure={onFailure}
      />
    </>
  );
}
