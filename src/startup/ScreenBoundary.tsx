import type { PropsWithChildren } from 'react';
import { goBack } from '@/core/navigation/navigation';
import { navigationRef } from '@/core/navigation/ref';
import { useTranslation } from '@/localisation/i18n';
import { ErrorBoundary } from '@/ui/ErrorBoundary';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { LottieEmpty } from '@/ui/widgets/LottieEmpty';

/** Error boundary around each screen, with buttons to retry and to go back. */
export function ScreenBoundary({ children }: PropsWithChildren) {
  return (
    <ErrorBoundary fallback={retry => <BrokenScreen onRetry={retry} />}>{children}</ErrorBoundary>
  );
}

function BrokenScreen({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation();
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ showGoBack: false }}>
      <LottieEmpty
        text={t('error.unknown')}
        onPress={onRetry}
        onCancel={navigationRef.canGoBack() ? goBack : undefined}
        containerStyle={{ flex: 1 }}
      />
    </SafeAreaViewPage>
  );
}
