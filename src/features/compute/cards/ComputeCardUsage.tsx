import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { PullRefreshList } from '@/media/lists/PullRefreshList';
import { Touchable } from '@/ui/buttons/Touchable';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { SearchField } from '@/ui/search/SearchField';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import { getCardProjectOptions, getCardQuotas, type CardPurposeQuota } from '../api';
import { FilterChip } from '../FilterChip';
import { ComputeCardPage } from './ComputeCardPage';
import { projectsOf } from './quotas';

const ALL = 'all';

/** The user's quotas from compute cards, by purpose. */
export function ComputeCardUsage() {
  const { t, language } = useTranslation('compute');
  const { showSelectSheet } = useActionSheet();
  const { isOnTop } = useStack();
  const [search, setSearch] = useState('');
  const [project, setProject] = useState({ key: ALL, name: '' });

  const choose = useAction(async () => {
    Keyboard.dismiss();
    const [, projects] = await getCardProjectOptions();
    if (!Array.isArray(projects) || !isOnTop()) return;
    const option = (key: string, name: string) => ({
      key,
      name,
      callback: () => setProject({ key, name }),
    });
    showSelectSheet({
      title: t('card.selectProject'),
      current: project.key,
      options: [
        option(ALL, t('card.allProjects')),
        ...projects.map(({ projectId, projectName }) => option(String(projectId), projectName)),
      ],
    });
  });

  return (
    <ComputeCardPage title={t('card.usageTitle')}>
      <View style={styles.bar}>
        <SearchField
          value={search}
          onChangeText={setSearch}
          placeholder={t('card.search')}
          accessibilityLabel={t('card.search')}
          onSubmitEditing={Keyboard.dismiss}
          style={styles.search}
        />
        <FilterChip arrow={{ color: '#858A9A' }} onPress={choose.run} style={styles.filter}>
          {project.key === ALL ? t('card.allProjects') : project.name}
        </FilterChip>
      </View>
      <PullRefreshList
        // reloads when the language changes, as the names come from the server
        key={language}
        api={getCardQuotas}
        params={{
          keyword: search.trim(),
          projectId: project.key === ALL ? null : project.key,
        }}
        pagination={false}
        resolveData={data => data ?? []}
        keyName="purposeId"
        emptyText={t('card.emptyUsage')}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
        renderItem={(quota: CardPurposeQuota) => <PurposeCard quota={quota} />}
      />
    </ComputeCardPage>
  );
}

function PurposeCard({ quota }: { quota: CardPurposeQuota }) {
  const { t } = useTranslation('compute');
  const { push } = useStack();
  const { purposeId, purposeName, quotaBalance, consumedAmount } = quota;
  return (
    <Touchable
      onPress={() => {
        Keyboard.dismiss();
        push('ComputeCardUsageDetail', {
          purposeId: String(purposeId),
          name: purposeName,
          remaining: quotaBalance,
          projects: projectsOf(quota),
        });
      }}
      style={styles.card}
    >
      <View style={styles.line}>
        <ThemeAppText bold fontSize={16} lineHeight={22} numberOfLines={1} style={styles.name}>
          {purposeName}
        </ThemeAppText>
        <ThemeAppText bold fontSize={16} lineHeight={22}>
          {`${quotaBalance ?? '-'} `}
          <ThemeAppText fontSize={12} lineHeight={22}>
            {t('card.unit')}
          </ThemeAppText>
        </ThemeAppText>
      </View>
      <View style={styles.line}>
        <ThemeAppText fontSize={12} lineHeight={18} tone="secondary" style={styles.name}>
          {t('card.usedValue', { amount: String(consumedAmount ?? '—') })}
        </ThemeAppText>
        <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
          {t('card.remaining')}
        </ThemeAppText>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: 8, paddingHorizontal: 16, paddingTop: 12 },
  search: { flex: 1 },
  filter: { maxWidth: '40%', height: 40, paddingHorizontal: 10 },
  list: { gap: 12, padding: 16 },
  card: { gap: 8, padding: 16, borderRadius: 16, backgroundColor: COLORS.box },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1 },
});
