import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { sendEvent } from '@/core/events';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { SearchField } from '@/ui/search/SearchField';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { LottieEmpty } from '@/ui/widgets/LottieEmpty';
import type { ComputeApplyEnterprise } from '../api';
import { EnterpriseList } from '../shared/EnterpriseList';
import { useEnterprises } from './use-enterprises';

/** Selects the company to apply to. */
export function ApplyEnterpriseList() {
  const { t } = useTranslation('compute');
  const { replace, goBack } = useStack();
  const { from } = useRouteParams<'ApplyEnterpriseList'>();
  const { request, enterprises } = useEnterprises();
  const [typed, setTyped] = useState('');
  const keyword = typed.trim();
  const found = enterprises.filter(({ name }) =>
    (name ?? '').toLowerCase().includes(keyword.toLowerCase()),
  );

  const choose = ({ id, name = '', exchangeRate }: ComputeApplyEnterprise) => {
    if (from === 'Apply') {
      sendEvent('APPLY_ENTERPRISE_SELECTED', { id, name, exchangeRate: exchangeRate ?? 0 });
      goBack();
    } else {
      replace('Apply', {
        enterpriseId: id,
        enterpriseName: name,
        exchangeRate: exchangeRate ?? 0,
      });
    }
  };

  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('applyEnterpriseList.subtitle') }}>
      <RequestView request={request} isEmpty={() => !enterprises.length}>
        {() => (
          <>
            <SearchField
              value={typed}
              onChangeText={setTyped}
              placeholder={t('applyEnterpriseList.placeholder')}
              style={styles.search}
            />
            {found.length ? (
              <ScrollView
                showsVerticalScrollIndicator={false}
                keyboardShouldPersistTaps="handled"
                contentContainerStyle={styles.page}
              >
                <EnterpriseList enterprises={found} keyword={keyword} onApply={choose} />
              </ScrollView>
            ) : (
              <LottieEmpty text={t('applyEnterpriseList.emptyText')} containerStyle={styles.none} />
            )}
          </>
        )}
      </RequestView>
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  search: { marginHorizontal: 16, marginTop: 8 },
  page: { padding: 16 },
  none: { marginTop: 80 },
});
