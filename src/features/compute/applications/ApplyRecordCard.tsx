import { StyleSheet, View } from 'react-native';
import { ASSET_CODE_QEL } from '@/core/constants';
import { inMoney, inQel, orDash } from '@/core/formats/numbers';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { Divider } from '@/ui/decorations/Divider';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { StatusTag } from '@/ui/widgets/StatusTag';
import type { ComputeApplyRecord } from '../api';
import { TextRow } from '../TextRow';
import { STATUS, useComputeApplyStatus } from './application-status';
import { rateShown, totalShown } from './terms';

type Props = {
  record: ComputeApplyRecord;
  onPress: () => void;
  onCancel: () => void;
  onViewRecords: () => void;
};

export function ApplyRecordCard({ record, onPress, onCancel, onViewRecords }: Props) {
  const { t } = useTranslation('compute');
  const { bg } = useTheme();
  const { text, ...look } = useComputeApplyStatus().getStatusItem(record.status);
  const parties = [
    [t('applyRecords.card.applicant'), record.applicantNickname],
    [t('applyRecords.card.targetEnterprise'), record.enterpriseName],
  ] as const;
  const button =
    record.status === STATUS.pending
      ? ([t('applyRecords.card.btnCancel'), onCancel] as const)
      : record.status === STATUS.completed
        ? ([t('applyRecords.card.btnRecords'), onViewRecords] as const)
        : undefined;
  return (
    <View style={styles.card}>
      <Touchable
        accessibilityLabel={`${inQel(record.applyAmount)} ${text}`}
        activeOpacity={0.85}
        onPress={onPress}
        style={[styles.ground, { backgroundColor: bg.bgColorSecondary }]}
      />
      <View pointerEvents="none" style={styles.content}>
        <View style={styles.head}>
          <ThemeAppText fontSize={20} bold lineHeight={26} style={styles.half}>
            {orDash(record.applyAmount)} <ThemeAppText bold>{ASSET_CODE_QEL} </ThemeAppText>
            <ThemeAppText fontSize={12} tone="secondary">
              {t('applyRecords.card.quantityLabel')}
            </ThemeAppText>
          </ThemeAppText>
          <StatusTag {...look}>{text}</StatusTag>
        </View>
        <View style={styles.head}>
          {parties.map(([label, value]) => (
            <View key={label} style={styles.half}>
              <ThemeAppText fontSize={12} tone="secondary">
                {label}
              </ThemeAppText>
              <ThemeAppText numberOfLines={1}>{value || '-'}</ThemeAppText>
            </View>
          ))}
        </View>
        <Divider />
        <TextRow
          fontSize={12}
          label={t('applyRecords.card.exchangeRate')}
          value={`${orDash(rateShown(record))} ${t('applyRecords.card.exchangeRateUnit')}`}
        />
        <TextRow
          fontSize={12}
          label={t('applyRecords.card.totalAmount')}
          value={inMoney(totalShown(record), '¥ ')}
        />
      </View>
      {button && (
        <Button
          type="default"
          size="small"
          rounded
          onPress={button[1]}
          containerStyle={styles.foot}
        >
          {button[0]}
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 16, gap: 12 },
  ground: { ...StyleSheet.absoluteFill, borderRadius: 16 },
  content: { gap: 10 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  half: { flex: 1, gap: 4 },
  foot: { alignSelf: 'flex-end' },
});
