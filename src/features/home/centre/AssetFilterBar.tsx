import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { FillArrow } from '@/ui/decorations/FillArrow';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import type { AssetFilter } from './asset-filters';

type Props = { filter: AssetFilter; onChange: (change: Partial<AssetFilter>) => void };

export function AssetFilterBar({ filter, onChange }: Props) {
  const { t } = useTranslation('compute');
  const { showActionSheet } = useActionSheet();
  const issuers = {
    all: t('actions.all'),
    created: t('actions.created'),
    participated: t('actions.participated'),
  };
  const figures = {
    marketValue: t('labels.marketValue'),
    circulatingOriginal: `${t('labels.circulatingPoW')} / ${t('labels.originalPoW')}`,
    tradableTotal: `${t('labels.tradablePoW')} / ${t('labels.totalHeldPoW')}`,
  };
  const showOptions = <Key extends string>(
    options: Record<Key, string>,
    choose: (key: Key) => void,
  ) =>
    showActionSheet({
      description: t('tabbar:account.actions.selectTypes'),
      cancelText: t('common:actions.close'),
      closeOnClickAction: true,
      actions: Object.values<string>(options).map(name => ({ name })),
      onSelect: (_, place) => {
        const key = (Object.keys(options) as Key[])[place];
        if (key) choose(key);
      },
    });

  return (
    <View style={styles.filters}>
      <Touchable
        onPress={() => showOptions(issuers, left => onChange({ left }))}
        style={styles.filter}
      >
        <ThemeAppText fontSize={12} tone="secondary">
          {issuers[filter.left]}
        </ThemeAppText>
        <FillArrow size={8} color={COLORS.textSecondary} />
      </Touchable>
      <Touchable
        onPress={() => showOptions(figures, right => onChange({ right }))}
        style={styles.filter}
      >
        <ThemeAppText fontSize={12} lineHeight={14} tone="secondary" style={styles.right}>
          {figures[filter.right].split(' / ').join('\n')}
        </ThemeAppText>
        <FillArrow size={8} color={COLORS.textSecondary} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  filters: {
    // fits filters with two lines
    minHeight: 28,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: 16,
  },
  filter: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  right: { textAlign: 'right' },
});
