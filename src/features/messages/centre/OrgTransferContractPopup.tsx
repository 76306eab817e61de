import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut } from '@/core/request/carry-out';
import { useTranslation } from '@/localisation/i18n';
import { FileTiles } from '@/media/upload/FileTiles';
import { Button } from '@/ui/buttons/Button';
import { BasePopup } from '@/ui/overlays/BasePopup';
import { ThemeAppText } from '@/ui/theme/components';
import { transferConfirm } from '@/features/transfer/api';
import { DONE, getMessageDetail, type MessageRecord } from '../api';

/** Business statuses after acceptance. With 2, the institution has already completed the transfer. */
const ACCEPTED: readonly unknown[] = [DONE, 2];

type Props = {
  /** Message about the transfer. Undefined closes the popup. */
  message: MessageRecord | undefined;
  onClose: () => void;
  /** Called after submitting, to reload the message. */
  onSubmitted: (id: string) => Promise<void>;
};

/** Accepts a transfer from an institution by uploading the contract. */
export function OrgTransferContractPopup({ message, onClose, onSubmitted }: Props) {
  const { t } = useTranslation('message');
  const { ToastSuccess, ToastFail } = useToast();
  const [paths, setPaths] = useState<readonly string[]>([]);
  const close = () => {
    setPaths([]);
    onClose();
  };
  const submit = useAction(async () => {
    const [paymentVoucherPath] = paths;
    if (!message) return;
    if (!paymentVoucherPath) return ToastFail('请上传合同凭证');
    const { id, businessId } = message;
    const [failure] = await carryOut(
      quiet => transferConfirm({ id: businessId, status: 1, paymentVoucherPath }, quiet),
      async quiet => ACCEPTED.includes((await getMessageDetail(id, quiet))[1]?.businessStatus),
    );
    if (!failure) ToastSuccess('已提交成功');
    close();
    await onSubmitted(id);
  });
  return (
    <BasePopup
      visible={message !== undefined}
      title="上传合同"
      loading={submit.busy}
      loadingText="请稍候..."
      // while submitting, only the response closes the popup
      onClose={() => !submit.busy && close()}
    >
      <View style={styles.body}>
        <FileTiles
          paths={paths}
          kinds={['image', 'pdf']}
          limit={1}
          size={100}
          onChange={setPaths}
        />
        <ThemeAppText fontSize={12} tone="secondary">
          支持图片、PDF文件，且大小不超过10MB
        </ThemeAppText>
        <Button
          fill
          type="primary"
          size="large"
          rounded
          strength={paths.length ? 1 : 0.5}
          onPress={submit.run}
        >
          {t('transferDetail.confirmPopup.submitBtn')}
        </Button>
      </View>
    </BasePopup>
  );
}

const styles = StyleSheet.create({ body: { paddingHorizontal: 16, paddingBottom: 16, gap: 16 } });
