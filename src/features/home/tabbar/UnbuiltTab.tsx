/*
 * Renders a notice in the usual page frame, with the action bar at the top right and no back
 * button.
 */
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { UnbuiltNotice } from '@/ui/page/UnbuiltScreen';
import { RightActionBar } from '@/features/messages/shared/RightActionBar';

/** Stands where a tab is still to come. */
export function UnbuiltTab() {
  return (
    <SafeAreaViewPage
      showTopBgImg
      topNavBarProps={{ showGoBack: false, renderRight: <RightActionBar /> }}
    >
      <UnbuiltNotice />
    </SafeAreaViewPage>
  );
}
