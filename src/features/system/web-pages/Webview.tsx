import { LinearGradient } from 'expo-linear-gradient';
import { useRef, type RefObject } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import type { WebViewHandle } from '@/device/types/web-view';
import { useTranslation } from '@/localisation/i18n';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon, type IconName } from '@/ui/icons/SvgIcon';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { WebPage } from '@/ui/page/WebPage';

/** General web page, for agreements, the web console and project documents. */
export function Webview() {
  const { uri, title = '', fullScreen } = useRouteParams<'Webview'>();
  const page = useRef<WebViewHandle>(null);
  const openMenu = useMenu(page);
  const { t } = useTranslation();
  const more = t('common:actions.more');
  const content = <WebPage ref={page} address={uri} label={title} otherOrigins="here" />;

  if (fullScreen) {
    return (
      <SafeAreaViewPage>
        {content}
        <TopBar onMenu={openMenu} />
      </SafeAreaViewPage>
    );
  }
  return (
    <SafeAreaViewPage
      topNavBarProps={{
        title,
        renderRight: <SvgIcon name="more" size={16} label={more} onPress={openMenu} />,
      }}
    >
      {content}
    </SafeAreaViewPage>
  );
}

const useMenu = (page: RefObject<WebViewHandle | null>) => {
  const { t } = useTranslation('system');
  const { goBack } = useStack();
  const { showActionSheet, hideActionSheet } = useActionSheet();
  const closing = (act: () => void) => () => {
    hideActionSheet();
    act();
  };
  return () =>
    showActionSheet({
      styleType: 'black',
      children: (
        <View style={styles.menu}>
          <ActionPressable name="left-arrow" width={18} height={16} onPress={closing(goBack)}>
            {t('common:actions.back')}
          </ActionPressable>
          <ActionPressable name="refresh" onPress={closing(() => page.current?.reload())}>
            {t('webview.actionRefresh')}
          </ActionPressable>
          <ActionPressable name="close" width={12} height={12} onPress={closing(goBack)}>
            {t('common:actions.close')}
          </ActionPressable>
        </View>
      ),
    });
};

type ActionPressableProps = {
  name: IconName;
  width?: number;
  height?: number;
  onPress: () => void;
  children: string;
};

function ActionPressable({
  name,
  width = 22,
  height = 22,
  onPress,
  children,
}: ActionPressableProps) {
  return (
    <IconButton
      icon={
        <View style={styles.box}>
          <SvgIcon name={name} width={width} height={height} color="#FFFFFF" />
        </View>
      }
      label={children}
      lineHeight={18}
      numberOfLines={1}
      gap={6}
      style={styles.action}
      onPress={onPress}
    />
  );
}

/** Buttons above a full-screen page. */
function TopBar({ onMenu }: { onMenu: () => void }) {
  const { t } = useTranslation();
  const { goBack } = useStack();
  const { top } = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  return (
    <View style={styles.over} pointerEvents="box-none">
      <LinearGradient
        colors={['#000000', 'transparent']}
        pointerEvents="none"
        style={[styles.over, { height: top + (width > height ? 56 : 88) }]}
      />
      <View style={[styles.bar, { marginTop: top }]} pointerEvents="box-none">
        <Touchable accessibilityLabel={t('actions.back')} onPress={goBack} style={styles.round}>
          <SvgIcon name="left-arrow" size={14} color="#FFFFFF" />
        </Touchable>
        <Touchable
          accessibilityLabel={t('common:actions.more')}
          onPress={onMenu}
          style={styles.round}
        >
          <SvgIcon name="more" size={14} color="#FFFFFF" />
        </Touchable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  menu: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 20 },
  action: { minWidth: 56 },
  box: {
    width: 42,
    height: 42,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: 'rgba(255, 255, 255, 0.15)',
  },
  over: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 2 },
  bar: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
  round: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: 'rgba(0, 0, 0, 0.35)',
  },
});
