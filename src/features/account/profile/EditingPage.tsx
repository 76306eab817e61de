import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ThemeAppText } from '@/ui/theme/components';

type Props = PropsWithChildren<{
  title: string;
  action: string;
  height: number;
  disabled?: boolean;
  loading?: boolean;
  onAction: () => unknown;
}>;

/** Page to edit one value, with a cancel link and an action button in the top bar. */
export function EditingPage(props: Props) {
  const { t } = useTranslation();
  const { goBack } = useStack();
  const action = (
    <Button
      type="primary"
      disabled={props.disabled}
      loading={props.loading}
      onPress={props.onAction}
      containerStyle={styles.action}
      style={{ height: props.height, borderRadius: 4 }}
      contentStyle={styles.tight}
    >
      {props.action}
    </Button>
  );
  return (
    <SafeAreaViewPage
      topNavBarProps={{
        title: props.title,
        renderLeft: (
          <Touchable touchMargin={12} onPress={goBack}>
            <ThemeAppText fontSize={16} lineHeight={22}>
              {t('actions.cancel')}
            </ThemeAppText>
          </Touchable>
        ),
        renderRight: action,
      }}
    >
      {props.children}
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  action: { minWidth: 50 },
  tight: { paddingHorizontal: 8 },
});
