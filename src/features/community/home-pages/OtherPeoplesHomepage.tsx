import { StyleSheet } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useRequest } from '@/core/hooks/use-request';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { MyAlert } from '@/core/overlays/alert';
import { useToast } from '@/core/overlays/use-toast';
import { blockUser, getUserProfile } from '@/features/account/api';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { Loading } from '@/ui/Loading';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import { HomePageWrapper } from './HomePageWrapper';
import { OtherAccountInfo } from './OtherAccountInfo';
import { UserContents } from './UserContents';

/** Public profile of another user, with their articles. */
export function OtherPeoplesHomepage() {
  const { t } = useTranslation('user');
  const { userId, isOfficial } = useRouteParams<'OtherPeoplesHomepage'>();
  const { showActionSheet, hideActionSheet } = useActionSheet();
  const block = useBlock(userId);
  const request = useRequest(() => getUserProfile(userId), [userId], { onFocus: true });
  const { data: profile, error, reload } = request;
  if (!profile && error) {
    return (
      <HomePageWrapper>
        <RequestView request={request}>{() => null}</RequestView>
      </HomePageWrapper>
    );
  }
  if (!profile) {
    return (
      <SafeAreaViewPage topNavBarProps={{}}>
        <Loading fill text={t('common:loading.loading')} />
      </SafeAreaViewPage>
    );
  }

  const openMenu = () =>
    showActionSheet({
      styleType: 'black',
      children: (
        <Touchable
          onPress={() => {
            hideActionSheet();
            block();
          }}
          style={styles.entry}
        >
          <SvgIcon name="block" size={20} color={COLORS.textSecondary} />
          <ThemeAppText lineHeight={20} tone="secondary">
            {t('otherPeoplesHomepage.defriend')}
          </ThemeAppText>
        </Touchable>
      ),
    });
  return (
    <HomePageWrapper
      action={
        <Touchable
          touchMargin={20}
          accessibilityLabel={t('common:actions.more')}
          onPress={openMenu}
        >
          <SvgIcon name="more" width={20} />
        </Touchable>
      }
    >
      <OtherAccountInfo user={profile} isOfficial={isOfficial} onFollow={reload} />
      <UserContents isAnotherUser userId={userId} />
    </HomePageWrapper>
  );
}

/** Blocks the user after a confirmation. Closes their profile and the screen below it, usually their article. */
const useBlock = (userId: string) => {
  const { t } = useTranslation('user');
  const { pop } = useStack();
  const { ToastSuccess } = useToast();
  const block = useAction(async () => {
    const [error] = await blockUser(userId);
    if (error) return;
    ToastSuccess(t('otherPeoplesHomepage.defriendSuccessful'));
    pop(2);
  });
  return () =>
    MyAlert.alert(t('common:title.tips'), t('otherPeoplesHomepage.defriendTips'), [
      { text: t('common:actions.cancel') },
      { text: t('common:actions.confirm'), isLinearGradient: true, onPress: block.run },
    ]);
};

const styles = StyleSheet.create({
  entry: { alignSelf: 'flex-start', alignItems: 'center', gap: 8, padding: 20 },
});
