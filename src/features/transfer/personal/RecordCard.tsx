import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { inQel } from '@/core/formats/numbers';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { clipboard } from '@/device/clipboard';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { Divider } from '@/ui/decorations/Divider';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import type { QelTransfer, WholesalerTransferOrder } from '../api';
import { TransferStatus, WholesalerTransferStatus } from './TransferStatus';

type Detail = readonly [label: string, value: string | null];

type Props = {
  id: string;
  isOutgoing?: boolean;
  name: string;
  status: ReactNode;
  /** Followed by a space and the unit. */
  amount: string;
  /** Lines with one or more labelled values. */
  details: readonly (readonly Detail[])[];
  onPress: () => void;
};

/** Card of a transfer, which opens its details. The id has a button to copy it. */
function RecordCard({ id, isOutgoing, name, status, amount, details, onPress }: Props) {
  const { t } = useTranslation('payment');
  const { bg } = useTheme();
  const { ToastSuccess } = useToast();
  const [figure, unit] = amount.split(' ');
  const copy = async () => {
    await clipboard.copy(id);
    ToastSuccess(t('transferRecord.item.copySuccess'));
  };
  return (
    <View style={styles.card}>
      <Touchable
        accessibilityLabel={`${name} ${amount}`}
        activeOpacity={0.85}
        onPress={onPress}
        style={[styles.background, { backgroundColor: bg.bgColorSecondary }]}
      />
      <View pointerEvents="none" style={styles.content}>
        <View style={styles.row}>
          <DirectionPicture isOutgoing={isOutgoing} />
          <ThemeAppText numberOfLines={1} style={styles.fill}>
            {name}
          </ThemeAppText>
          {status}
        </View>
        <ThemeAppText fontSize={24} bold lineHeight={32}>
          {figure} {unit && <ThemeAppText bold>{unit}</ThemeAppText>}
        </ThemeAppText>
        <View style={styles.details}>
          {details.map(line => (
            <View key={line[0]?.[0]} style={styles.line}>
              {line.map(([label, value]) => (
                <OtherInfoItem key={label} label={label} value={value} />
              ))}
            </View>
          ))}
        </View>
        <Divider />
      </View>
      <View pointerEvents="box-none" style={styles.row}>
        <View pointerEvents="none" style={[styles.row, styles.fill]}>
          <ThemeAppText fontSize={12}>{t('transferRecord.item.transferId')}</ThemeAppText>
          <ThemeAppText fontSize={12} bold numberOfLines={1} style={[styles.fill, styles.id]}>
            {id}
          </ThemeAppText>
        </View>
        <SvgIcon name="copy" size={12} label={t('common:actions.copy')} onPress={copy} />
      </View>
    </View>
  );
}

function DirectionPicture({ isOutgoing }: { isOutgoing?: boolean }) {
  return (
    <Svg width={22} height={22} viewBox="0 0 22 22" aria-hidden>
      <Rect width="22" height="22" rx="7" fill={isOutgoing ? '#5B3FC4' : '#2F8F6B'} />
      <Path
        d={isOutgoing ? 'M7 15L15 7M9 7H15V13' : 'M15 7L7 15M7 9V15H13'}
        stroke="#FFFFFF"
        strokeWidth="1.8"
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="none"
      />
    </Svg>
  );
}

function OtherInfoItem({ label, value }: { label: string; value: string | null }) {
  return (
    <ThemeAppText fontSize={12}>
      {label}{' '}
      <ThemeAppText fontSize={12} tone="secondary">
        {value || '-'}
      </ThemeAppText>
    </ThemeAppText>
  );
}

/** Username, followed by the masked real name if there is one. */
export const partyOf = (name?: string | null, realName?: string | null) =>
  (name ?? '') + (realName ? `(${realName})` : '') || '-';

type ItemProps = { type?: 'transfer' | 'received'; item: QelTransfer };

/** Transfer between users, in the list of its sender (`transfer`) or its recipient (`received`). */
export function TransferRecordItem({ type = 'transfer', item }: ItemProps) {
  const { t } = useTranslation('payment');
  const { push } = useStack();
  const isOutgoing = type === 'transfer';
  return (
    <RecordCard
      id={item.id}
      isOutgoing={isOutgoing}
      name={
        isOutgoing
          ? partyOf(item.toUserName, item.toUserRealNameMasked)
          : partyOf(item.fromUserName, item.fromUserRealNameMasked)
      }
      status={<TransferStatus status={item.status} />}
      amount={inQel(item.amount, isOutgoing ? '-' : '+')}
      details={[
        [
          [t('transferRecord.item.createTime'), item.createTime],
          [t('transferRecord.item.businessType'), `QEL${t('transferRecord.item.transferSuffix')}`],
        ],
      ]}
      onPress={() => push(isOutgoing ? 'TransferToOthers' : 'ReceiveTransfer', { id: item.id })}
    />
  );
}

export function WholesalerTransferRecordItem({ item }: { item: WholesalerTransferOrder }) {
  const { t } = useTranslation('payment');
  const { push } = useStack();
  return (
    <RecordCard
      id={item.id}
      name={partyOf(item.fromUsername)}
      status={<WholesalerTransferStatus status={item.status} />}
      amount={inQel(item.amount)}
      details={[
        [[t('transferRecord.item.creator'), item.createBy]],
        [
          [t('transferRecord.item.createTime'), item.createTime],
          [t('transferRecord.item.businessType'), t('transferRecord.item.wholesalerTransfer')],
        ],
      ]}
      onPress={() => push('WholesalerTransferDetail', { id: item.id })}
    />
  );
}

const styles = StyleSheet.create({
  card: { padding: 16, gap: 10 },
  background: { ...StyleSheet.absoluteFill, borderRadius: 16 },
  content: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1 },
  details: { gap: 4 },
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 4 },
  id: { textAlign: 'right' },
});
