import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ThemeAppText } from '@/ui/theme/components';

export function Notices() {
  return (
    <SafeAreaViewPage topInset>
      <ThemeAppText style={{ margin: 16 }}>公告</ThemeAppText>
    </SafeAreaViewPage>
  );
}
