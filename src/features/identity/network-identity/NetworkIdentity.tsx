import { StyleSheet, View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { ask } from '@/core/overlays/ask';
import type { RequestFailure } from '@/core/request/result';
import { useNNIAuth } from '@/features/login/shared/network-identity/use-nnia-auth';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { LOGIN_KINDS } from '@/ui/icons/login-kinds';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { PageWrapper } from '@/ui/page/PageWrapper';
import { ReloadLine } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { LottieEmpty } from '@/ui/widgets/LottieEmpty';
import { useLatestUserInfo } from '../shared/use-latest-user-info';

/** Error code for users who are not verified yet. */
const NOT_CERTIFIED = 5175;

const ACTIONS = {
  bind: { name: '绑定', button: '立即绑定' },
  unbind: { name: '解除绑定', button: '解除绑定' },
} as const;

/** Binds the national network identity to the account, or unbinds it. */
export function NetworkIdentity() {
  const { t } = useTranslation();
  const { bg } = useTheme();
  const { isOnTop } = useStack();
  const { request, loading, isBind, checkBindStatus, handleNetCardAction } = useNNIAuth({
    autoCheckStatus: true,
  });
  const { checkUserCertifyStatus } = useLatestUserInfo();
  const action = isBind ? 'unbind' : 'bind';

  const offerVerification = async ({ msg }: RequestFailure) => {
    const message = msg || '未认证四要素，不能解绑';
    const buttons = { cancel: '取消', confirm: '去认证' };
    if (await ask('操作确认', message, buttons)) await checkUserCertifyStatus();
  };

  const start = useAction(async () => {
    const question = `是否确认${ACTIONS[action].name}数字身份？`;
    if (!(await ask('操作确认', question, { cancel: '取消', confirm: '确认' }))) return;
    const refusals: RequestFailure[] = [];
    await handleNetCardAction(action, refusal => refusal && refusals.push(refusal));
    const unverified = refusals.find(({ code }) => code === NOT_CERTIFIED);
    if (unverified && isOnTop()) await offerVerification(unverified);
  });

  return (
    <PageWrapper
      pageInfo={{
        showTopBgImg: true,
        topNavBarProps: { title: '国家网络数字身份' },
      }}
      loading={loading}
      isEmpty={isBind === undefined}
      emptyText={t('common:error.loadFailed')}
      onRefresh={checkBindStatus}
    >
      <View style={styles.page}>
        {isBind ? (
          <View style={styles.state}>
            <View style={[styles.picture, { backgroundColor: bg.bgColorSecondary }]}>
              <SvgIcon xml={LOGIN_KINDS.identity} size={40} />
            </View>
            <ThemeAppText bold fontSize={16} lineHeight={24}>
              已绑定数字身份
            </ThemeAppText>
          </View>
        ) : (
          <LottieEmpty text="未绑定数字身份" />
        )}
        <ReloadLine requests={[request]} style={styles.reload} />
        <Button fill rounded size="large" loading={start.busy} onPress={start.run}>
          {ACTIONS[action].button}
        </Button>
      </View>
    </PageWrapper>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 96, paddingHorizontal: 24, gap: 40 },
  reload: { alignSelf: 'center' },
  state: { alignItems: 'center', gap: 16 },
  picture: {
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
  },
});
