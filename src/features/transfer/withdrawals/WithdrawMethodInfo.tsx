import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useRequest } from '@/core/hooks/use-request';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut } from '@/core/request/carry-out';
import { useUserInfo } from '@/core/stores/session';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { FillArrow } from '@/ui/decorations/FillArrow';
import { FieldText } from '@/ui/inputs/FieldText';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { useSecretScreen } from '@/ui/SecretView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import {
  getWithdrawalMethodById,
  getWithdrawalTypeList,
  saveWithdrawalMethod,
  updateWithdrawalMethod,
  type WithdrawalAccount,
} from '../api';

const ALIPAY = '1';
const MOBILE = /^1[3-9]\d{9}$/;

const ACCOUNTS: Readonly<Record<string, { label: string; tip: string }>> = {
  '0': { label: '账号', tip: '请确保您输入的账号已绑定微信支付且可正常使用' },
  '1': { label: '账号', tip: '请确保您输入的账号已绑定支付宝支付且可正常使用' },
  '2': { label: '银行卡号', tip: '请确保您输入的银行卡号是正确且且可正常使用' },
  '3': { label: 'PayPal账号', tip: '请确保您输入的PayPal账号已绑定PayPal支付且可正常使用' },
};

/** Page for adding or editing an account for withdrawals. */
export function WithdrawMethodInfo() {
  const { id } = useRouteParams<'WithdrawMethodInfo'>() ?? {};
  const known = useRequest(() => getWithdrawalMethodById(id ?? ''), [id], { when: Boolean(id) });
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: '提现方式' }}>
      {id ? (
        <RequestView request={known}>{account => <ModeInfo account={account} />}</RequestView>
      ) : (
        <ModeInfo />
      )}
    </SafeAreaViewPage>
  );
}

function ModeInfo({ account: known }: { account?: WithdrawalAccount }) {
  useSecretScreen();
  const { goBack } = useStack();
  const { primary } = useTheme();
  const { showActionSheet } = useActionSheet();
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();
  const [type, setType] = useState(String(known?.accountType ?? ALIPAY));
  const [realName, setRealName] = useState(known?.realName ?? '');
  const [account, setAccount] = useState(known?.account ?? '');
  const { label, tip } = ACCOUNTS[type] ?? { label: '账号', tip: '' };

  const save = useAction(async () => {
    if (!realName || !account) return ToastFail('请填写完整信息');
    if (type === ALIPAY && !MOBILE.test(account)) return ToastFail('请输入正确的手机号');
    const form = {
      userId: known?.userId ?? useUserInfo.getState().user?.id ?? '',
      realName,
      accountType: type,
      accountRemark: known?.accountRemark ?? '',
      account,
    };
    showLoading('保存中...');
    const isSaved = (saved: WithdrawalAccount | null) =>
      saved?.realName === realName &&
      saved.account === account &&
      String(saved.accountType) === type &&
      (!known || saved.id === known.id);
    const [failure] = await carryOut(
      quiet =>
        known
          ? updateWithdrawalMethod({ ...form, id: known.id }, quiet)
          : saveWithdrawalMethod(form, quiet),
      async quiet => (await getWithdrawalTypeList(quiet))[1]?.some(isSaved),
    );
    hideLoading();
    if (failure) return;
    ToastSuccess(known ? '编辑成功' : '保存成功');
    goBack();
  });
  const row = (name: string, field: React.ReactNode) => (
    <View style={styles.row}>
      <ThemeAppText style={styles.label}>
        {name}
        <ThemeAppText color="#F56C6C">*</ThemeAppText>
      </ThemeAppText>
      <View style={[styles.field, { borderColor: primary }]}>{field}</View>
    </View>
  );
  return (
    <KeyboardScrollView contentContainerStyle={styles.page}>
      {row(
        '类型',
        <Touchable
          onPress={() =>
            showActionSheet({
              description: '请选择类型',
              actions: [{ name: '支付宝' }],
              closeOnClickAction: true,
              onSelect: () => setType(ALIPAY),
            })
          }
          style={styles.select}
        >
          <ThemeAppText>{type === ALIPAY ? '支付宝' : '请选择'}</ThemeAppText>
          <FillArrow direction="down" size={8} />
        </Touchable>,
      )}
      {row(
        '真实姓名',
        <FieldText
          value={realName}
          onChangeText={setRealName}
          editable={!save.busy}
          placeholder="请确保与您平台实名认证的姓名一致"
          accessibilityLabel="真实姓名"
          style={styles.text}
        />,
      )}
      {row(
        label,
        <FieldText
          value={account}
          onChangeText={setAccount}
          editable={!save.busy}
          placeholder="请输入"
          accessibilityLabel={label}
          style={styles.text}
        />,
      )}
      <ThemeAppText fontSize={12} lineHeight={18} color={primary}>
        {tip}，否则将无法成功收款。
      </ThemeAppText>
      <Button
        fill
        type="default"
        loading={save.busy}
        onPress={save.run}
        style={[styles.save, { borderColor: primary }]}
        textStyle={{ color: primary }}
      >
        保存
      </Button>
    </KeyboardScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { width: 86 },
  field: { flex: 1, height: 36, flexDirection: 'row', borderWidth: 1, borderRadius: 8 },
  text: { height: 34, paddingHorizontal: 12 },
  select: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
  },
  save: { height: 34, borderWidth: 1, backgroundColor: 'transparent' },
});
