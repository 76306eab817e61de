/*
 * Shows settings rows on the three pages of a slider. The button at the top moves the page index,
 * and the rows that have a press handler share one counter, which is shown as the value of the row
 * titled Pressed. The false children stand where a conditional page or row would be left out.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SettingItem } from '@/features/account/shared/SettingItem';
import { SettingsWrapper } from '@/features/account/shared/SettingsWrapper';
import { PageSlider } from '@/ui/page/PageSlider';
import { Choice } from './Choice';

/**
 * Serves as the value of a pressable row and of a read-only one, to show how both fit a long text
 * without spaces.
 */
const LONG = 'zhang.xiaolan-and-partners@data-exchange.example';

export function SettingsRows() {
  // Runs through 0, 1, 2 and back, as (2 + 1) % 3 is 0. The modulus equals the number of
  // SettingsWrapper pages and does not count the false child between them, so a new page needs a
  // higher modulus.
  const [page, setPage] = useState(0);
  const [presses, setPresses] = useState(0);
  const press = () => setPresses(presses + 1);
  return (
    <View>
      <Choice name="Next page" onPress={() => setPage((page + 1) % 3)} />
      <View style={styles.pages}>
        <PageSlider currentIndex={page}>
          <SettingsWrapper>
            <SettingItem iconName="safety" title="账号安全" onPress={press} />
            <SettingItem
              iconName="user"
              title="Pressed"
              content={String(presses)}
              onPress={press}
            />
            <SettingItem title="登录邮箱" content={LONG} onPress={press} />
            <SettingItem title="Without a value" content="" onPress={press} />
          </SettingsWrapper>
          {false}
          <SettingsWrapper>
            <SettingItem title="Active" content="去绑定" active onPress={press} />
            <SettingItem title="Disabled" content="未开通" disabled onPress={press} />
            <SettingItem title="Read only" content={LONG} />
            {false}
          </SettingsWrapper>
          <SettingsWrapper>
            <SettingItem title="Order Type" content="Fixed Exchange Ratio Order" onPress={press} />
          </SettingsWrapper>
        </PageSlider>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ pages: { height: 260, marginTop: 16 } });
