import { useStack } from '@/core/navigation/navigation';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { UnbuiltNotice } from '@/ui/page/UnbuiltScreen';
import { SwitchTypeIcon } from './drawer/SwitchTypeIcon';
import { PullableHome } from './pull/PullableHome';
import { RightActionBar } from '@/features/messages/shared/RightActionBar';
import { useLatestUserInfo } from '@/features/identity/shared/use-latest-user-info';

export function Home() {
  const { push } = useStack();
  const { refreshUserInfo } = useLatestUserInfo();
  return (
    <SafeAreaViewPage
      showTopBgImg
      topNavBarProps={{ renderLeft: <SwitchTypeIcon />, renderRight: <RightActionBar /> }}
    >
      <PullableHome onRefresh={refreshUserInfo} onOpenGameList={() => push('GameList')}>
        <UnbuiltNotice />
      </PullableHome>
    </SafeAreaViewPage>
  );
}
