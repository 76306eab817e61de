import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { PullRefreshList } from '@/media/lists/PullRefreshList';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { HighlightedText } from '@/ui/search/HighlightedText';
import { SearchField } from '@/ui/search/SearchField';
import { COLORS } from '@/ui/theme/tokens';
import { getUserAirdropSelectProject } from '../api';

/** Selects a project to filter the airdrop list. */
export function AirdropProjectSelect() {
  const { t } = useTranslation('user');
  const { navigate } = useStack();
  const { selectedProjectId } = useRouteParams<'AirdropProjectSelect'>();
  const [text, setText] = useState('');
  const [term, setTerm] = useState('');
  const choose = (selectedProject: { id: string; name: string } | null) =>
    navigate('AirdropList', { selectedProject });
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('airdrop.selectProject') }}>
      <SearchField
        value={text}
        onChangeText={setText}
        placeholder={t('airdrop.searchProject')}
        accessibilityLabel={t('airdrop.searchProject')}
        onSubmitEditing={() => setTerm(text.trim())}
        style={styles.search}
      />
      <PullRefreshList
        api={getUserAirdropSelectProject}
        params={term ? { projectName: term } : {}}
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          term ? null : (
            <Choice
              name={t('airdrop.allProjects')}
              chosen={!selectedProjectId}
              onPress={() => choose(null)}
            />
          )
        }
        renderItem={({ projectId, projectName }) => (
          <Choice
            name={projectName}
            term={term}
            chosen={projectId === selectedProjectId}
            onPress={() => choose({ id: projectId, name: projectName })}
          />
        )}
      />
    </SafeAreaViewPage>
  );
}

type ChoiceProps = { name: string; term?: string; chosen: boolean; onPress: () => void };

function Choice({ name, term = '', chosen, onPress }: ChoiceProps) {
  return (
    <Touchable aria-selected={chosen} onPress={onPress} style={styles.choice}>
      <HighlightedText
        strong
        fontSize={15}
        lineHeight={22}
        numberOfLines={1}
        keyword={term}
        highlight={COLORS.green}
        style={styles.name}
      >
        {name || '-'}
      </HighlightedText>
      {chosen && <SvgIcon name="selected" size={16} color={COLORS.green} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  search: { marginHorizontal: 16, marginTop: 12 },
  list: { padding: 16 },
  choice: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderBottomWidth: 1,
    borderBottomColor: 'rgba(255, 255, 255, 0.08)',
  },
  name: { flex: 1 },
});
