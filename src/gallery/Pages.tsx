/*
 * Shows the page frame in small boxes, one for each combination of title bar and background
 * lights. The simple cases are plain props in a table; a page with input fields and one whose
 * title changes after mounting follow separately.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Input } from '@/ui/inputs/Input';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { SafeAreaViewPage, type SafeAreaViewPageProps } from '@/ui/page/SafeAreaViewPage';
import type { TopNavBarHandle } from '@/ui/page/TopNavBar';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';

const LONG = 'Withdrawal to the account of a very long company name 提现到一家名称很长的公司';

/**
 * The name is both the React key and the text inside the page, and the value is spread onto
 * `SafeAreaViewPage` unchanged. A new case needs only a new entry here.
 */
const PAGES: Readonly<Record<string, SafeAreaViewPageProps>> = {
  'title and light': { topNavBarProps: { title: '我的资产' }, showTopBgImg: true },
  'both lights': { topNavBarProps: { title: LONG }, showTopBgImg: true, showTopBgImgRight: true },
  'right slot': {
    topNavBarProps: { title: 'Orders', renderRight: <ThemeAppText>Filter</ThemeAppText> },
  },
  'left title, gradient': {
    topNavBarProps: { title: 'Orders', align: 'left', gradientColors: ['#3B2C77', COLORS.page] },
  },
  'no back button': { topNavBarProps: { title: 'Home', showGoBack: false } },
  'no bar': { showTopBgImg: true },
};

export function Pages() {
  // The two inputs have a constant value and an empty setter, so typed text isn't kept. They are
  // there for the scroll view around them.
  return (
    <>
      {Object.entries(PAGES).map(([name, page]) => (
        <View key={name} style={styles.page}>
          <SafeAreaViewPage {...page}>
            <ThemeAppText style={styles.content}>{name}</ThemeAppText>
          </SafeAreaViewPage>
        </View>
      ))}
      <View style={styles.page}>
        <SafeAreaViewPage topNavBarProps={{ title: 'Fields' }} showTopBgImg>
          <KeyboardScrollView contentContainerStyle={styles.content}>
            <Input label="Name" value="" setValue={() => {}} />
            <Input label="Address" value="" setValue={() => {}} />
          </KeyboardScrollView>
        </SafeAreaViewPage>
      </View>
      <RenamedPage />
    </>
  );
}

function RenamedPage() {
  // Passed as a property of the bar's props, because the bar is rendered by the page and not here.
  const bar = useRef<TopNavBarHandle>(null);
  // Effects run after refs are attached, so the bar is available by then. The empty dependency
  // list makes this happen once per mount, replacing "First name".
  useEffect(() => bar.current?.update({ title: 'Title set through the ref' }), []);
  return (
    <View style={styles.page}>
      <SafeAreaViewPage topNavBarProps={{ ref: bar, title: 'First name' }} />
    </View>
  );
}

/**
 * The fixed height and the hidden overflow keep each page inside its box in the long gallery.
 */
const styles = StyleSheet.create({
  page: { height: 170, borderWidth: 1, borderColor: COLORS.raised, overflow: 'hidden' },
  content: { padding: 16 },
});
