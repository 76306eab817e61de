/*
 * Shows NewTabs and Tabs with different layout props, all controlled by state kept here. Four of
 * the NewTabs bars share login, so a choice in one moves the others too, and the two Tabs bars
 * share feed in the same way. The first bar of each kind also passes onChange, and both raise the
 * same counter.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { NewTabs } from '@/ui/tabs/NewTabs';
import { Tabs } from '@/ui/tabs/Tabs';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';

const LOGIN = [
  { key: 'phone', name: '手机号' },
  { key: 'email', name: '邮箱' },
];

const ORDERS = [
  { key: '', name: '全部' },
  { key: 1, name: 'Pending Transfer' },
  { key: 2, name: 'Transferring' },
  { key: 3, name: '已完成' },
  { key: 4, name: '已取消' },
  { key: 5, name: 'Transfer Timed Out' },
  { key: 6, name: '已退款' },
];

export function TabBars() {
  const [login, setLogin] = useState('phone');
  // Starts at key 3, the fourth tab, so the scrolling bar begins with a choice away from its
  // start. The type is a union because the first key is a string and the others are numbers.
  const [order, setOrder] = useState<string | number>(3);
  // Starts undefined, which matches no key in LOGIN, so the screen names no active tab until one
  // is chosen. The same holds for feed.
  const [none, setNone] = useState<string>();
  const [feed, setFeed] = useState<string>();
  const [changes, setChanges] = useState(0);
  const onChange = () => setChanges(count => count + 1);
  return (
    <View>
      <ThemeAppText style={{ marginBottom: 16 }}>Changes: {changes}</ThemeAppText>
      <NewTabs tabList={LOGIN} value={login} setValue={setLogin} onChange={onChange} />
      <NewTabs tabList={LOGIN} value={login} setValue={setLogin} centered fontSize={16} />
      <NewTabs tabList={LOGIN} value={login} setValue={setLogin} width={120} indicatorWidth={40} />
      <NewTabs tabList={ORDERS} value={order} setValue={setOrder} scrollEnabled />
      <NewTabs tabList={LOGIN} value={login} setValue={setLogin} scrollEnabled centered />
      <NewTabs
        tabList={LOGIN}
        value={none}
        setValue={setNone}
        activeTextStyle={{ fontWeight: 'bold' }}
        activeTextColor={COLORS.secondary}
        indicatorBgColor={COLORS.secondary}
      />
      <Tabs tabList={LOGIN} value={feed} setValue={setFeed} onChange={onChange} />
      <Tabs tabList={LOGIN} value={feed} setValue={setFeed} centered width={100} fontSize={16} />
    </View>
  );
}
