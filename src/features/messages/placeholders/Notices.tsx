import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ThemeAppText } from '@/ui/theme/components';

export function Notices() {
  return (
    <SafeAreaViewPage topInset>
      <ThemeAppText>公告</ThemeAppText>
    </SafeAreaViewPage>
  );
}
