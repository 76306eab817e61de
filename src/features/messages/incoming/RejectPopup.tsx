import { StyleSheet, View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { BorderedUserAvatar } from '@/media/avatars/BorderedUserAvatar';
import { Button } from '@/ui/buttons/Button';
import { BasePopup } from '@/ui/overlays/BasePopup';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import type { MessageRecord } from '../api';
import { detailsOf } from '../details';
import { answerTransfer } from './answer-transfer';
import { ReceivedAmount } from './ReceivedAmount';

type Props = {
  visible: boolean;
  message: MessageRecord;
  onClose: () => void;
  onSuccess: () => void;
  /** The transfer may have been settled on another device. */
  onFailure: () => void;
};

/** Rejects a transfer. Shows its sender and amount. */
export function RejectPopup({ visible, message, onClose, onSuccess, onFailure }: Props) {
  const { t } = useTranslation('message');
  const { bg } = useTheme();
  const { ToastSuccess } = useToast();
  const { fromAvatar, fromUsername, fromRealNameMosaic } = detailsOf(message);
  const realName = fromRealNameMosaic ? `(${fromRealNameMosaic})` : '';

  const reject = useAction(async () => {
    const [failure] = await answerTransfer({
      transferOrderId: message.businessId,
      confirmStatus: 2,
    });
    if (failure) return onFailure();
    ToastSuccess(t('transferDetail.rejectPopup.submitSuccess'));
    onSuccess();
  });
  return (
    <BasePopup
      visible={visible}
      title={t('transferDetail.rejectPopup.title')}
      loading={reject.busy}
      loadingText={t('transferDetail.rejectPopup.loading')}
      // while submitting, only the response closes the popup
      onClose={() => !reject.busy && onClose()}
    >
      <View style={styles.body}>
        <ThemeAppText style={styles.centred}>
          {t('transferDetail.rejectPopup.confirmTitle')}
        </ThemeAppText>
        <View style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
          <BorderedUserAvatar avatar={fromAvatar} />
          <ThemeAppText bold fontSize={16} lineHeight={22} style={styles.centred}>
            {(fromUsername || '-') + realName}
          </ThemeAppText>
          <ReceivedAmount message={message} />
        </View>
        <Button
          fill
          type="primary"
          size="large"
          rounded
          onPress={reject.run}
          style={{ backgroundColor: COLORS.red }}
        >
          {t('transferDetail.rejectPopup.submitBtn')}
        </Button>
      </View>
    </BasePopup>
  );
}

const styles = StyleSheet.create({
  body: { paddingHorizontal: 16, paddingBottom: 16, gap: 16 },
  centred: { textAlign: 'center' },
  card: { alignItems: 'center', gap: 8, padding: 16, borderRadius: 16 },
});
