import { ScrollView, StyleSheet, View } from 'react-native';
import type { LatestUserInfo } from '@/core/api/user';
import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { MessageBox } from '@/core/overlays/message-box';
import { useToast } from '@/core/overlays/use-toast';
import { userMigrationChecklist, type MigrationObstacle } from '@/features/account/api';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import { LottieEmpty } from '@/ui/widgets/LottieEmpty';
import { NoticeBand } from './NoticeBand';

type Status = { label: string; colour: string; button: string };

/** Texts by status; no other status shows a notice. */
const STATUSES: Readonly<Record<number, Status>> = {
  1: { label: '待响应', colour: '#3BA7E4', button: '去选择' },
  2: { label: '已选择迁移', colour: COLORS.green, button: '去选择' },
  3: { label: '已选择留下', colour: COLORS.green, button: '去选择' },
  5: { label: '待执行', colour: '#FFE77E', button: '查看障碍' },
};

const AWAITING_EXECUTION = 5;

type Props = { userMigration: LatestUserInfo['userMigrationVO'] };

/** Whether the migration needs a notice. */
export const hasMigrationNotice = (userMigration: Props['userMigration']) =>
  userMigration != null && userMigration.migrationStatus in STATUSES;

/** Notice about a request to move the user to another organisation. */
export function UserMigrationAlert({ userMigration }: Props) {
  const { push, isOnTop } = useStack();
  const { showLoading, hideLoading } = useToast();
  const obstacles = useAction(async () => {
    showLoading('加载中...');
    const record = { migrationRecordsItemId: userMigration?.migrationRecordsId ?? '' };
    const [, list] = await userMigrationChecklist(record);
    hideLoading();
    if (!Array.isArray(list) || !isOnTop()) return;
    MessageBox.show({
      title: '阻碍条件详情',
      message: <Obstacles list={list.filter(Boolean)} />,
      buttons: [{ text: '我知道了', type: 'primary' }],
    });
  });
  const status = userMigration && STATUSES[userMigration.migrationStatus];
  if (!status) return null;
  const { latestMigrationId, responseDeadline, migrationStatus } = userMigration;

  return (
    <NoticeBand
      title="账户迁移通知"
      text={`截止响应时间：${responseDeadline || '-'}`}
      button={status.button}
      onPress={
        migrationStatus === AWAITING_EXECUTION
          ? obstacles.run
          : () => push('UserMigration', { latestMigrationId, responseDeadline })
      }
      status={
        <View style={[styles.status, { backgroundColor: `${status.colour}30` }]}>
          <ThemeAppText fontSize={10} color={status.colour}>
            {status.label}
          </ThemeAppText>
        </View>
      }
    />
  );
}

function Obstacles({ list }: { list: readonly MigrationObstacle[] }) {
  return (
    <ScrollView style={styles.obstacles}>
      {list.map(({ businessType, businessTypeDesc }) => (
        <View key={businessType} style={styles.obstacle}>
          <SvgIcon name="lock" size={16} />
          <View style={styles.words}>
            <ThemeAppText fontSize={16} bold>
              {businessType}
            </ThemeAppText>
            {businessTypeDesc && <ThemeAppText tone="secondary">{businessTypeDesc}</ThemeAppText>}
          </View>
        </View>
      ))}
      {list.length === 0 && <LottieEmpty text="暂无数据" />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  status: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 10 },
  obstacles: { height: 220, width: '100%' },
  obstacle: { flexDirection: 'row', gap: 10, paddingVertical: 8 },
  words: { flex: 1, gap: 4 },
});
