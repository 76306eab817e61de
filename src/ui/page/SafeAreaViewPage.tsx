import { StyleSheet, View } from 'react-native';
import { useTheme } from '@/ui/theme/theme';
import { SafeAreaViewPlus, type SafeAreaViewPlusProps } from './SafeAreaViewPlus';
import { TopNavBar, type TopNavBarProps } from './TopNavBar';

export type SafeAreaViewPageProps = SafeAreaViewPlusProps & {
  /** Props of the top bar; without them there is none. */
  topNavBarProps?: TopNavBarProps;
  backgroundColor?: string;
};

/**
 * Standard page frame: safe areas, background and an optional top bar. Pages that fill the bottom safe area themselves
 * set `bottomInset` to false, and keep their buttons out of it: Android's navigation buttons are there.
 */
export function SafeAreaViewPage(props: SafeAreaViewPageProps) {
  const { bg } = useTheme();
  const { topNavBarProps, backgroundColor = bg.bgColorPrimary, children, ...frame } = props;
  return (
    <SafeAreaViewPlus
      bottomInset
      topColor={backgroundColor}
      bottomColor={backgroundColor}
      {...frame}
    >
      <View style={[styles.page, { backgroundColor }]}>
        <TopNavBar
          showTopNavBar={topNavBarProps !== undefined}
          backgroundColor={backgroundColor}
          {...topNavBarProps}
        />
        <View style={styles.content}>{children}</View>
      </View>
    </SafeAreaViewPlus>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'column' },
  content: { flex: 1 },
});
