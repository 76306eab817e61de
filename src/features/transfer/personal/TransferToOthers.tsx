import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import { useRouteParams } from '@/core/navigation/navigation';
import { captureAct } from '@/core/services/analytics';
import { useTranslation } from '@/localisation/i18n';
import { MinioFile } from '@/media/files/MinioFile';
import { Button } from '@/ui/buttons/Button';
import { PayPasswordPopup } from '@/ui/overlays/PayPasswordPopup';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import {
  confirmDoTransfer,
  getApplyTransferInfo,
  getSendTransferRecords,
  type QelTransfer,
} from '../api';
import { partyOf } from './RecordCard';
import { RejectPopup } from './RejectPopup';
import { CheckIcon, DocumentIcon, PersonIcon, TimelineItem } from './TimelineItem';
import { TransferDetail } from './TransferDetail';

const WAITS = 0;
const WAITS_FOR_SENDER = 4;
const REFUSED = 5;
const REVOKED = 6;

/** A transfer that the user has sent. Once the recipient has shown vouchers, the sender has the last word. */
export function TransferToOthers() {
  const { t } = useTranslation('payment');
  const { id } = useRouteParams<'TransferToOthers'>();
  const records = useRequest(
    () => getSendTransferRecords({ current: 1, size: 10, transferId: id, id: '' }),
    [id],
  );
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('transferRecord.toOthersTitle') }}>
      <RequestView request={records} isEmpty={page => !page.records?.[0]}>
        {page => <Content transfer={page.records[0] as QelTransfer} reload={records.reload} />}
      </RequestView>
    </SafeAreaViewPage>
  );
}

type ContentProps = { transfer: QelTransfer; reload: () => Promise<void> };

function Content({ transfer, reload }: ContentProps) {
  const { t } = useTranslation('payment');
  const { bg } = useTheme();
  const { id, status } = transfer;
  const awaitsUser = status === WAITS_FOR_SENDER;
  const vouchers = useRequest(() => getApplyTransferInfo(id), [id], { when: awaitsUser });
  const paths = (awaitsUser && vouchers.data?.paymentVoucherPaths) || [];
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {status === REFUSED && <ThemeAppText bold>{t('transferRecord.item.rejectMsg')}</ThemeAppText>}
      {status === REVOKED && (
        <View style={styles.reason}>
          <ThemeAppText bold>{t('transferRecord.item.rejectTitle')}</ThemeAppText>
          <ThemeAppText>
            {t('transferRecord.item.rejectReason', { reason: transfer.rejectRemark ?? '' })}
          </ThemeAppText>
        </View>
      )}
      <TransferDetail transfer={transfer} sign="-">
        {paths.length > 0 && (
          <View style={styles.vouchers}>
            <ThemeAppText>{t('transferRecord.item.voucher')}</ThemeAppText>
            <View style={styles.tiles}>
              {paths.map(path => (
                <MinioFile key={path} uri={path} width={68} height={68} previewer />
              ))}
            </View>
          </View>
        )}
        {status === WAITS && (
          <View style={[styles.steps, { backgroundColor: bg.bgColorTertiary }]}>
            <TimelineItem
              active
              icon={<PersonIcon />}
              title={t('transferRecord.item.receiverConfirm')}
              desc={t('transferRecord.item.waitingReceiverConfirm')}
              status={t('transferRecord.item.processing')}
            />
            <TimelineItem
              icon={<DocumentIcon />}
              title={t('transferRecord.item.uploadVoucher')}
              desc={t('transferRecord.item.receiverUploadVoucher')}
            />
            <TimelineItem
              isLast
              icon={<CheckIcon />}
              title={t('transferRecord.item.secondConfirm')}
              desc={t('transferRecord.item.confirmToComplete')}
            />
          </View>
        )}
      </TransferDetail>
      {awaitsUser && <ToBeConfirmed transfer={transfer} reload={reload} />}
    </ScrollView>
  );
}

/** The sender's last word: the transfer password completes the transfer, a reason rejects the vouchers. */
function ToBeConfirmed({ transfer, reload }: ContentProps) {
  const { t } = useTranslation('payment');
  const { primary } = useTheme();
  const [sheet, setSheet] = useState<'password' | 'reject'>();
  const [loading, setLoading] = useState(false);
  const [error, setError] = useState('');
  const name = partyOf(transfer.toUserName, transfer.toUserRealNameMasked);

  const confirm = async (payPassword: string) => {
    if (loading) return;
    setLoading(true);
    const [failure] = await confirmDoTransfer({ id: transfer.id, payPassword });
    setLoading(false);
    if (failure) return setError(failure.msg || t('transferConfirm.submitFailed'));
    setSheet(undefined);
    captureAct('confirm_again_to_transfer_success', '二次确认转账成功');
    await reload();
  };
  return (
    <>
      <Button
        fill
        size="large"
        rounded
        onPress={() => {
          setSheet('password');
          captureAct('confirm_again_to_transfer', '二次确认转账');
        }}
      >
        {t('transferRecord.actions.confirmTransfer')}
      </Button>
      <Button
        fill
        type="default"
        size="large"
        rounded
        onPress={() => {
          captureAct('reject_transfer', '驳回转账');
          setSheet('reject');
        }}
        style={{ borderWidth: 1, borderColor: primary, backgroundColor: 'transparent' }}
        textStyle={{ color: primary }}
      >
        {t('transferRecord.actions.reject')}
      </Button>
      <PayPasswordPopup
        visible={sheet === 'password'}
        title={t('transferRecord.actions.transferTo', { name })}
        desc={
          <ThemeAppText fontSize={30} bold lineHeight={38}>
            {transfer.amount} <ThemeAppText bold>QEL</ThemeAppText>
          </ThemeAppText>
        }
        loading={loading}
        errorText={error}
        onErrorClear={() => setError('')}
        onComplete={password => void confirm(password)}
        onClose={() => setSheet(undefined)}
      />
      <RejectPopup
        visible={sheet === 'reject'}
        info={transfer}
        desc={t('transferRecord.item.rejectConfirm', { name })}
        onClose={() => setSheet(undefined)}
        onSuccess={() => {
          setSheet(undefined);
          captureAct('reject_transfer_success', '已驳回转账');
          void reload();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  reason: { gap: 4 },
  vouchers: { flexDirection: 'row', gap: 16, marginTop: 12 },
  tiles: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8 },
  steps: { marginTop: 16, padding: 16, borderRadius: 16 },
});
