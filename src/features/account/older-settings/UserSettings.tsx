import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { TradePreferences } from '@/core/api/user';
import { useAction } from '@/core/hooks/use-action';
import { navigate, resetTo, useStack } from '@/core/navigation/navigation';
import { MyAlert } from '@/core/overlays/alert';
import { useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { FieldBox } from '@/ui/inputs/FieldBox';
import { FieldText } from '@/ui/inputs/FieldText';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { PageSlider } from '@/ui/page/PageSlider';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ReloadLine, RequestView } from '@/ui/RequestView';
import { Tabs } from '@/ui/tabs/Tabs';
import { ThemeAppText } from '@/ui/theme/components';
import { Empty } from '@/ui/widgets/Empty';
import { getPayPasswordStatus } from '../api';
import { useTradePreferences } from '../preferences/use-trade-preferences';
import { SettingsWrapper } from '../shared/SettingsWrapper';
import { LegacySettingItem } from './LegacySettingItem';
import { matching, tradeSections, type Section } from './rows';

const askForLogout = () =>
  MyAlert.alert('', '确认退出登录吗？', [
    { text: '取消' },
    {
      text: '确定',
      isLinearGradient: true,
      onPress: async () => {
        await useUserInfo.getState().logout();
        resetTo('Login');
      },
    },
  ]);

/** Index of the page with the trade preferences. */
const TRADE = 1;

/** Shows a changed preference at once, and the old one again if saving fails. */
const useOptimisticPreferences = () => {
  const { request, preferences, change } = useTradePreferences('正在保存...');
  const [unsaved, setUnsaved] = useState<Partial<TradePreferences>>();
  const save = async (chosen: Partial<TradePreferences>) => {
    setUnsaved(chosen);
    await change(chosen);
    setUnsaved(undefined);
  };
  return { request, preferences: { ...preferences, ...unsaved }, save };
};

const usePayPassword = () => {
  const { t } = useTranslation('settings');
  const { push } = useStack();
  const { showActionSheet } = useActionSheet();
  return useAction(async () => {
    const [error, exists] = await getPayPasswordStatus();
    if (error) return;
    if (!exists) return push('PayPassword');
    const change = (type: 'edit' | 'reset') => ({
      key: type,
      name: t(`faq.tools.${type}PayPassword`),
      callback: () => push('PayPasswordChange', { type }),
    });
    showActionSheet({ actions: [change('edit'), change('reset')], closeOnClickAction: true });
  }).run;
};

/** Legacy version of `Settings`. No screen links to it, but its route still works. */
export function UserSettings() {
  const { t } = useTranslation();
  const { push } = useStack();
  const [tab, setTab] = useState('1');
  const [text, setText] = useState('');
  const { request, preferences, save } = useOptimisticPreferences();
  const openPayPassword = usePayPassword();

  const security = [
    { label: 'TOTP两步认证', onPress: () => push('AccountSecurity') },
    { label: '修改登录密码', onPress: () => push('UserPassword', { type: 'edit' }) },
    { label: t('user:accountSecurity.payPasswordSettings'), onPress: openPayPassword },
  ];
  const trade = tradeSections({
    limitOrder: t('order:orderDetail.limitOrder'),
    marketOrder: t('order:orderDetail.marketOrder'),
    matchTone: t('terminology.exchangeTone'),
    matchPrompt: t('terminology.exchangePrompt'),
  });
  const about = [{ label: '关于我们', onPress: () => navigate('AboutUs') }];
  const pages = [[{ rows: security }], trade, [{ rows: about }]].map(
    (sections: readonly Section[]) => matching(sections, text),
  );

  return (
    <SafeAreaViewPage topNavBarProps={{ title: '用户设置' }}>
      <View style={styles.head}>
        <FieldBox style={styles.search}>
          <SvgIcon name="search" size={14} />
          <FieldText placeholder="搜索设置" value={text} onChangeText={setText} />
          {text !== '' && (
            <SvgIcon
              name="close2"
              size={16}
              label={t('components:calendar.clear')}
              onPress={() => setText('')}
            />
          )}
        </FieldBox>
        <Tabs
          value={tab}
          setValue={setTab}
          textColor="#8E8E93"
          fontSize={16}
          tabList={[
            { key: '1', name: '安全设置' },
            { key: '2', name: t('settings:tradeSettings') },
            { key: '3', name: '关于' },
          ]}
        />
      </View>
      {pages.every(sections => sections.length === 0) ? (
        <View style={styles.empty}>
          <Empty desc="未找到相关设置" />
        </View>
      ) : (
        <PageSlider currentIndex={Number(tab) - 1}>
          {pages.map((sections, page) => {
            const list = (
              <ScrollView key={page} contentContainerStyle={styles.page}>
                {page === TRADE && <ReloadLine requests={[request]} />}
                {sections.map(({ title, rows }) => (
                  <View key={title ?? ''} style={styles.section}>
                    {title && <ThemeAppText tone="secondary">{title}</ThemeAppText>}
                    <SettingsWrapper>
                      {rows.map(({ key, ...row }) => (
                        <LegacySettingItem
                          key={row.label}
                          {...row}
                          value={key && preferences[key]}
                          onChange={value => key && void save({ [key]: value })}
                        />
                      ))}
                    </SettingsWrapper>
                  </View>
                ))}
              </ScrollView>
            );
            if (page !== TRADE) return list;
            return (
              <RequestView key={page} request={request}>
                {() => list}
              </RequestView>
            );
          })}
        </PageSlider>
      )}
      <Button
        fill
        rounded
        size="large"
        type="default"
        containerStyle={styles.logout}
        textStyle={styles.logoutText}
        onPress={askForLogout}
      >
        退出登录
      </Button>
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  head: { gap: 8, paddingHorizontal: 16, paddingTop: 8 },
  search: { gap: 12 },
  page: { gap: 8, paddingHorizontal: 16, paddingBottom: 16 },
  section: { gap: 8 },
  empty: { flex: 1, marginTop: 100 },
  logout: { paddingHorizontal: 16, paddingBottom: 20 },
  logoutText: { fontSize: 16, lineHeight: 22 },
});
