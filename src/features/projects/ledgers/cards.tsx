import { StyleSheet, View } from 'react-native';
import { ASSET_CODE_QEL } from '@/core/constants';
import { orDash } from '@/core/formats/numbers';
import { useTranslation, type LabelKey } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import type {
  QelPoolFlowRecord,
  QelPoolPrelockRecord,
  QelPoolRechargeRecord,
  QelPoolVerifyRecord,
} from '../api';
import { InfoCol, PoolRecordCard } from './PoolRecordCard';

type Mark = { text: LabelKey; color: string };

const GREEN = '#22C55E';
const AMBER = '#EAB308';

/** Shown for statuses that the app does not know. */
const UNKNOWN: Mark = { text: 'project:qelPool.common.unknownStatus', color: COLORS.textTertiary };

const RECHARGE: Mark = { text: 'project:qelPool.rechargeList.recharge', color: COLORS.primary };
const KINDS: Readonly<Record<number, Mark>> = {
  2: { text: 'project:qelPool.rechargeList.invest', color: GREEN },
};

const RECHARGE_STATUS: Readonly<Record<number, Mark>> = {
  0: { text: 'project:qelPool.rechargeList.status.pending', color: AMBER },
  1: { text: 'project:qelPool.rechargeList.status.success', color: GREEN },
  2: { text: 'project:qelPool.rechargeList.status.failed', color: '#EF4444' },
};

const WITHHOLD_STATUS: Readonly<Record<number, Mark>> = {
  1: { text: 'project:qelPool.withhold.status.withholding', color: AMBER },
  2: { text: 'project:qelPool.withhold.status.withheld', color: GREEN },
  3: { text: 'project:qelPool.withhold.status.verifying', color: '#3B82F6' },
  4: { text: 'project:qelPool.withhold.status.verified', color: GREEN },
};

const UNIT = { unit: ASSET_CODE_QEL };

/** Entry of money that went into the pool or out of it. */
export function DetailItem({ item }: { item: QelPoolFlowRecord }) {
  const { t } = useTranslation('project');
  return (
    <PoolRecordCard
      hasPicture
      name={item.rechargeNickname || item.nickname}
      userId={item.userId}
      mark={<MarkText {...(KINDS[Number(item.detailType)] ?? RECHARGE)} />}
      sign={Number(item.amount) > 0 ? '+' : undefined}
      amount={item.amount}
      footer={
        <>
          <View style={styles.balance}>
            <ThemeAppText fontSize={12}>{t('qelPool.detailList.balance', UNIT)}</ThemeAppText>
            <ThemeAppText bold>{orDash(item.balance)}</ThemeAppText>
          </View>
          <InfoCol label={t('qelPool.detailList.detailId')} value={item.id} />
        </>
      }
    >
      <InfoCol half label={t('qelPool.common.time')} value={item.createTime} />
    </PoolRecordCard>
  );
}

export function RechargeItem({ item }: { item: QelPoolRechargeRecord }) {
  const { t } = useTranslation('project');
  return (
    <PoolRecordCard
      hasPicture
      name={item.rechargeNickname}
      userId={item.rechargeUserId}
      mark={<RechargeStatus status={item.status} />}
      sign="+"
      amount={item.amount}
      footer={<InfoCol label={t('qelPool.rechargeList.recordId')} value={item.id} />}
    >
      <InfoCol half label={t('qelPool.common.time')} value={item.createTime} />
    </PoolRecordCard>
  );
}

export function WriteOffItem({ item }: { item: QelPoolVerifyRecord }) {
  return <TaskItem item={item} ledger="writeOffList" />;
}

export function WithholdItem({ item }: { item: QelPoolPrelockRecord }) {
  const status = WITHHOLD_STATUS[Number(item.status)] ?? UNKNOWN;
  return <TaskItem item={item} ledger="withhold" status={status} />;
}

type TaskItemProps = {
  item: QelPoolVerifyRecord;
  ledger: 'writeOffList' | 'withhold';
  status?: Mark;
};

/** Amount that is reserved for a task, or that a task has used. */
function TaskItem({ item, ledger, status }: TaskItemProps) {
  const { t } = useTranslation('project');
  return (
    <PoolRecordCard
      name={item.nickname}
      userId={item.userId}
      mark={status && <MarkText {...status} />}
      sign="-"
      amount={item.amount}
      footer={
        <>
          <InfoCol label={t(`qelPool.${ledger}.recordId`)} value={item.id} />
          <InfoCol label={t('qelPool.common.taskId')} value={item.businessId} />
        </>
      }
    >
      <InfoCol label={t(`qelPool.${ledger}.amountLabel`, UNIT)} value={orDash(item.amount)} />
      <InfoCol label={t('qelPool.common.time')} value={item.createTime} />
    </PoolRecordCard>
  );
}

function MarkText({ text, color }: Mark) {
  const { t } = useTranslation();
  return (
    <ThemeAppText bold lineHeight={20} color={color}>
      {t(text)}
    </ThemeAppText>
  );
}

function RechargeStatus({ status }: { status: number }) {
  const { t } = useTranslation();
  const { text: colors } = useTheme();
  const known = RECHARGE_STATUS[Number(status)];
  const { text, color } = known ?? { ...UNKNOWN, color: colors.textColorTertiary };
  return (
    <View style={[styles.pill, { borderColor: color, backgroundColor: `${color}15` }]}>
      <AppText style={[styles.status, { color }]}>{t(text)}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  balance: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  pill: {
    height: 22,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 10,
  },
  status: { fontSize: 11, lineHeight: 14, fontWeight: 'bold' },
});
