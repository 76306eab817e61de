import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { MyAlert } from '@/core/overlays/alert';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut } from '@/core/request/carry-out';
import { mayHaveSucceeded } from '@/core/request/result';
import { refreshUserInfo } from '@/features/identity/shared/use-latest-user-info';
import { useWechatAuth } from '@/features/login/shared/use-wechat-auth';
import { useTranslation } from '@/localisation/i18n';
import { MinioFile } from '@/media/files/MinioFile';
import { Button } from '@/ui/buttons/Button';
import { PageSlider } from '@/ui/page/PageSlider';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ReloadLine, RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { LottieEmpty } from '@/ui/widgets/LottieEmpty';
import { findChannels, type Channels } from '../find-channels';
import { bindWechat, userWechatStatus, type WechatStatus } from './api';
import { UnbindWechat } from './UnbindWechat';
import { useWechatStatus } from './use-wechat-status';

/** Binds or unbinds the WeChat account that the user can log in with. */
export function Wechat() {
  const { t } = useTranslation('user');
  const { request, refreshWechatStatus } = useWechatStatus();
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('wechat.title') }}>
      <RequestView request={request}>
        {status => (
          <>
            <ReloadLine requests={[request]} style={styles.reload} />
            {status.bound ? (
              <Bound status={status} onUnbound={refreshWechatStatus} />
            ) : (
              <Unbound onBound={refreshWechatStatus} />
            )}
          </>
        )}
      </RequestView>
    </SafeAreaViewPage>
  );
}

function Unbound({ onBound }: { onBound: () => Promise<void> }) {
  const { t } = useTranslation('user');
  const { showLoading, hideLoading } = useToast();

  const { run: bind } = useAction(async (code: string, syncProfile: boolean) => {
    showLoading(t('wechat.binding'));
    const [error] = await carryOut(
      quiet => bindWechat(code, syncProfile, quiet),
      async quiet => (await userWechatStatus(quiet))[1]?.bound === true,
    );
    hideLoading();
    // a request without a response may have succeeded
    if (!error || mayHaveSucceeded(error)) await Promise.all([onBound(), refreshUserInfo()]);
  });
  const { sendAuthRequest } = useWechatAuth(async code =>
    MyAlert.alert('common:title.tips', 'user:wechat.bindDesc', [
      { text: 'common:actions.disagree', onPressAfterClose: () => void bind(code, false) },
      {
        text: 'common:actions.agree',
        isLinearGradient: true,
        onPressAfterClose: () => void bind(code, true),
      },
    ]),
  );

  return (
    <View style={styles.page}>
      <LottieEmpty text="" containerStyle={styles.empty} />
      {/* stays usable meanwhile, as users may return from WeChat without an answer */}
      <Button fill rounded size="large" onPress={sendAuthRequest}>
        {t('wechat.bind')}
      </Button>
    </View>
  );
}

type BoundProps = { status: WechatStatus; onUnbound: () => Promise<void> };

function Bound({ status, onUnbound }: BoundProps) {
  const { t } = useTranslation('user');
  const { ToastFail, showLoading, hideLoading } = useToast();
  const [step, setStep] = useState(0);
  const [addresses, setAddresses] = useState<Channels>({ phone: '', email: '' });

  const loadAddresses = useAction(async () => {
    showLoading(t('common:loading.loading'));
    const [error, found] = await findChannels();
    hideLoading();
    if (error) return;
    if (!found.phone && !found.email) return ToastFail(t('wechat.unbindFail'));
    setAddresses(found);
    setStep(1);
  });

  return (
    <PageSlider currentIndex={step}>
      <View style={styles.page}>
        <View style={styles.profile}>
          {status.avatarUrl ? (
            <MinioFile uri={status.avatarUrl} width={58} height={58} imageStyle={styles.avatar} />
          ) : null}
          <ThemeAppText fontSize={16} lineHeight={22} style={styles.name}>
            {`${t('wechat.wechatNickname')}：${status.nickname ?? ''}`}
          </ThemeAppText>
        </View>
        {!status.phoneAndEmailEmpty && (
          <Button
            fill
            rounded
            size="large"
            loading={loadAddresses.busy}
            onPress={loadAddresses.run}
          >
            {t('wechat.unbind')}
          </Button>
        )}
      </View>
      <UnbindWechat
        // resets the form when other addresses were loaded
        key={`${addresses.phone} ${addresses.email}`}
        addresses={addresses}
        onCancel={() => setStep(0)}
        onUnbound={async () => {
          await onUnbound();
          setStep(0);
        }}
      />
    </PageSlider>
  );
}

const styles = StyleSheet.create({
  reload: { justifyContent: 'center', paddingTop: 8 },
  page: { flex: 1, gap: 32, paddingHorizontal: 24, paddingTop: 40, paddingBottom: 24 },
  empty: { marginTop: 60 },
  profile: { alignItems: 'center', gap: 16 },
  avatar: { borderRadius: 8 },
  name: { textAlign: 'center' },
});
