import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import { maskAccount, maskRealName } from '@/core/formats/masks';
import { useRequest } from '@/core/hooks/use-request';
import { useStack } from '@/core/navigation/navigation';
import { MyAlert } from '@/core/overlays/alert';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut } from '@/core/request/carry-out';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ReloadLine, RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { Empty } from '@/ui/widgets/Empty';
import { deleteWithdrawalMethod, getWithdrawalTypeList, type WithdrawalAccount } from '../api';
import { MethodPicture } from './MethodPicture';

const GROUPS = [
  [1, '支付宝支付'],
  [3, 'PayPal'],
] as const;

/** The user's accounts for withdrawals. */
export function WithdrawMethod() {
  const { push } = useStack();
  const { primary } = useTheme();
  const { ToastSuccess, showLoading, hideLoading } = useToast();
  const accounts = useRequest(getWithdrawalTypeList, [], { onFocus: true });
  const openRow = useRef<SwipeableMethods>(undefined);

  const remove = ({ id }: WithdrawalAccount) =>
    MyAlert.alert('操作提示', '是否确认删除该提现方式？', [
      { text: '取消' },
      {
        text: '删除',
        isLinearGradient: true,
        onPress: async () => {
          showLoading('删除中...');
          const [failure] = await carryOut(
            quiet => deleteWithdrawalMethod(id, quiet),
            async quiet => {
              const [unread, list] = await getWithdrawalTypeList(quiet);
              return !unread && !list?.some(account => account?.id === id);
            },
          );
          hideLoading();
          if (!failure) ToastSuccess('删除成功');
          await accounts.reload();
        },
      },
    ]);

  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: '提现方式' }}>
      <RequestView
        // without accounts the server returns null, but the user must be able to add one
        request={accounts.data === null ? { ...accounts, data: [] } : accounts}
        isEmpty={list => !Array.isArray(list)}
      >
        {list => (
          <ScrollView contentContainerStyle={styles.page}>
            <ReloadLine requests={[accounts]} />
            {GROUPS.map(([type, name]) => {
              const group = list.filter(account => account?.accountType === type);
              return (
                group.length > 0 && (
                  <View key={type} style={styles.group}>
                    <ThemeAppText bold>{name}</ThemeAppText>
                    {group.map(account => (
                      <MethodItem
                        key={account.id}
                        method={account}
                        onOpen={row => {
                          if (openRow.current !== row) openRow.current?.close();
                          openRow.current = row;
                        }}
                        onEdit={() => push('WithdrawMethodInfo', { id: account.id })}
                        onDelete={() => remove(account)}
                      />
                    ))}
                  </View>
                )
              );
            })}
            {list.length === 0 && <Empty desc="暂无提现方式" />}
            <Button
              fill
              type="default"
              onPress={() => push('WithdrawMethodInfo')}
              style={[styles.add, { borderColor: primary }]}
              textStyle={{ color: primary }}
            >
              + 新增提现方式
            </Button>
          </ScrollView>
        )}
      </RequestView>
    </SafeAreaViewPage>
  );
}

type ItemProps = {
  method: WithdrawalAccount;
  onOpen: (row: SwipeableMethods) => void;
  onEdit: () => void;
  onDelete: () => void;
};

/** Account that shows buttons to edit and delete it when swiped to the left. */
function MethodItem({ method, onOpen, onEdit, onDelete }: ItemProps) {
  const { bg, primary } = useTheme();
  const row = useRef<SwipeableMethods>(null);
  const action = (name: string, color: string, act: () => void) => (
    <Touchable
      onPress={() => {
        row.current?.close();
        act();
      }}
      style={[styles.action, { backgroundColor: color }]}
    >
      <ThemeAppText fontSize={12} color="#FFFFFF">
        {name}
      </ThemeAppText>
    </Touchable>
  );
  return (
    <Swipeable
      ref={row}
      friction={2}
      overshootRight={false}
      containerStyle={styles.frame}
      onSwipeableWillOpen={() => row.current && onOpen(row.current)}
      renderRightActions={() => (
        <View style={styles.actions}>
          {action('编辑', primary, onEdit)}
          {action('删除', COLORS.refused, onDelete)}
        </View>
      )}
    >
      <View style={[styles.method, { backgroundColor: bg.bgColorSecondary }]}>
        <MethodPicture type={method.accountType} />
        <ThemeAppText fontSize={12} numberOfLines={1} style={styles.name}>
          {maskRealName(method.realName)}
        </ThemeAppText>
        <ThemeAppText fontSize={12}>{maskAccount(method.account)}</ThemeAppText>
      </View>
    </Swipeable>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 20 },
  group: { gap: 10 },
  method: {
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    borderRadius: 8,
  },
  name: { flex: 1 },
  frame: { borderRadius: 8 },
  actions: { flexDirection: 'row' },
  action: { width: 60, alignItems: 'center', justifyContent: 'center' },
  add: { height: 34, borderWidth: 1, borderRadius: 8, backgroundColor: 'transparent' },
});
