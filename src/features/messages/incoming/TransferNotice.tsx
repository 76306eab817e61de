import { ScrollView, StyleSheet, View } from 'react-native';
import { orDash } from '@/core/formats/numbers';
import { useTranslation } from '@/localisation/i18n';
import { Divider } from '@/ui/decorations/Divider';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { ThemeAppText } from '@/ui/theme/components';
import { DataItem } from '@/ui/widgets/DataItem';
import type { MessageRecord } from '../api';
import { MessageStatus } from '../centre/MessageStatus';
import { detailsOf } from '../details';
import { ReceivedAmount } from './ReceivedAmount';

/** Message type. */
export const INCOMING_TRANSFER = 18;

/** Status, amount and details of an incoming transfer. */
export function TransferNotice({ message }: { message: MessageRecord }) {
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
          <ReceivedAmount message={message} />
          <ThemeAppText fontSize={12} tone="secondary">
            {t('transferDetail.applyTime', {
              time: orDash(message.updateTime || message.createTime),
            })}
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
            <Divider margin={8} />
            <DataItem title={t('transferDetail.remark')} value={remark} />
          </>
        ) : null}
      </RadialGradientCard>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  card: { gap: 4 },
  head: { alignItems: 'center', gap: 8, paddingBottom: 16 },
});
