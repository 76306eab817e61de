import { StyleSheet, View } from 'react-native';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { MessageIcon } from './MessageIcon';

/** Search and message icons at the right of a tab's top bar. */
export function RightActionBar() {
  const { t } = useTranslation();
  const { push } = useStack();
  return (
    <View style={styles.bar}>
      <SvgIcon name="search" size={20} label={t('actions.search')} onPress={() => push('Search')} />
      <MessageIcon />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 20 },
});
