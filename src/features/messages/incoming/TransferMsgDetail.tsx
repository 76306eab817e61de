import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { sendEvent } from '@/core/events';
import { inQel, orDash } from '@/core/formats/numbers';
import { useRequest } from '@/core/hooks/use-request';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { CheckLine } from '@/ui/inputs/CheckLine';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { DataItem } from '@/ui/widgets/DataItem';
import { getTransferProtocol } from '@/features/transfer/api';
import { canShowAgreement } from '@/features/transfer/shared/agreement-address';
import { Divider } from '@/features/transfer/shared/Divider';
import { unseenWhileLoading } from '@/features/transfer/shared/unseen-while-loading';
import { getMessageDetail, type MessageRecord } from '../api';
import { MessageStatus } from '../centre/MessageStatus';
import { detailsOf } from '../details';
import { ConfirmPopup } from './ConfirmPopup';
import { RejectPopup } from './RejectPopup';

const INCOMING_TRANSFER = 18;
const WAITS = 0;

/** "+66QEL"; "-" without an amount. */
export const received = (message: MessageRecord) => {
  const { transferAmount } = detailsOf(message);
  return Number(transferAmount) ? inQel(transferAmount, '+').replace(' ', '') : '-';
};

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
        {record => <Notice message={record} />}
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

function Notice({ message }: { message: MessageRecord }) {
  const { t } = useTranslation('message');
  const { fromUsername, toUsername, transferId, remark } = detailsOf(message);
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <ThemeAppText bold fontSize={16} lineHeight={22}>
        {t('transferDetail.receiveInfo')}
      </ThemeAppText>
      <RadialGradientCard containerStyle={styles.card}>
        <View style={styles.head}>
          <MessageStatus
            messageType={INCOMING_TRANSFER}
            status={message.businessStatus}
            align="center"
          />
          <ThemeAppText bold fontSize={30} lineHeight={38} style={styles.centred}>
            {received(message)}
          </ThemeAppText>
          <ThemeAppText fontSize={12} tone="secondary">
            {t('transferDetail.applyTime', { time: orDash(message.updateTime) })}
          </ThemeAppText>
        </View>
        <DataItem title={t('transferDetail.applicant')} value={fromUsername} />
        <DataItem title={t('transferDetail.transferTo')} value={toUsername} />
        <DataItem
          title={t('transferDetail.businessType')}
          value={t('transferDetail.qelTransfer')}
        />
        <DataItem title={t('transferDetail.transferId')} value={transferId} />
        {remark ? (
          <>
            <Divider />
            <DataItem title={t('transferDetail.remark')} value={remark} />
          </>
        ) : null}
      </RadialGradientCard>
    </ScrollView>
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
  const close = () => setSheet(undefined);

  /** It may have been out of reach when the page opened. */
  const findAgreement = async () => protocol.data || (await getTransferProtocol())[1];
  const showAgreement = async (title: string) => {
    const uri = await findAgreement();
    if (uri && canShowAgreement(uri)) push('Webview', { title, uri });
  };
  return (
    <>
      {isOpen && (
        <FooterActions
          agreed={agreed}
          setAgreed={setAgreed}
          onAgreement={title => void showAgreement(title)}
          onConfirm={() => setSheet('confirm')}
          onReject={() => setSheet('reject')}
        />
      )}
      <ConfirmPopup
        visible={sheet === 'confirm'}
        businessId={message.businessId}
        findAgreement={findAgreement}
        onClose={close}
        onSuccess={() => {
          setAgreed(false);
          close();
          void reload();
        }}
      />
      <RejectPopup
        visible={sheet === 'reject'}
        message={message}
        amount={received(message)}
        onClose={close}
        onSuccess={() => {
          close();
          void reload();
        }}
      />
    </>
  );
}

type FooterProps = {
  agreed: boolean;
  setAgreed: (agreed: boolean) => void;
  onAgreement: (title: string) => void;
  onConfirm: () => void;
  onReject: () => void;
};

/** The two answers. The first needs the agreement. */
function FooterActions({ agreed, setAgreed, onAgreement, onConfirm, onReject }: FooterProps) {
  const { t } = useTranslation('message');
  const { text } = useTheme();
  const { ToastFail } = useToast();
  const agreement = t('transferDetail.footer.protocolLink');
  return (
    <View style={styles.footer}>
      <CheckLine checked={agreed} onCheck={setAgreed} label={agreement} lineHeight={18}>
        <ThemeAppText fontSize={12} lineHeight={18} tone="secondary" style={styles.words}>
          {t('transferDetail.footer.agreementPrefix')}
          <ThemeAppText
            accessibilityRole="link"
            fontSize={12}
            tone="accent"
            onPress={() => onAgreement(agreement)}
          >
            {agreement}
          </ThemeAppText>
          {t('transferDetail.footer.agreementSuffix')}
        </ThemeAppText>
      </CheckLine>
      <Button
        fill
        type="primary"
        size="large"
        rounded
        strength={agreed ? 1 : 0.4}
        onPress={() =>
          agreed ? onConfirm() : ToastFail(t('transferDetail.footer.agreementError'))
        }
      >
        {t('transferDetail.footer.confirmBtn')}
      </Button>
      <Button
        fill
        type="default"
        size="large"
        rounded
        onPress={onReject}
        style={[styles.outlined, { borderColor: text.textColorSecondary }]}
      >
        {t('transferDetail.footer.rejectBtn')}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  card: { gap: 4 },
  head: { alignItems: 'center', gap: 8, paddingBottom: 16 },
  centred: { textAlign: 'center' },
  footer: { padding: 16, gap: 12 },
  words: { flex: 1 },
  outlined: { borderWidth: 1, backgroundColor: 'transparent' },
});
