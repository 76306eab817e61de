import { Fragment, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { sendEvent } from '@/core/events';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { SearchField } from '@/ui/search/SearchField';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { useTheme } from '@/ui/theme/theme';
import { LottieEmpty } from '@/ui/widgets/LottieEmpty';
import type { ComputeApplyEnterprise } from '../api';
import { EnterpriseListItem } from '../shared/EnterpriseListItem';
import { useEnterprises } from './use-enterprises';

/** The company to apply to. */
export function ApplyEnterpriseList() {
  const { t } = useTranslation('compute');
  const { bg } = useTheme();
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
                <View style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
                  {found.map((item, place) => (
                    <Fragment key={item.id}>
                      {place > 0 && <View style={styles.line} />}
                      <EnterpriseListItem
                        item={item}
                        keyword={keyword}
                        onApply={() => choose(item)}
                      />
                    </Fragment>
                  ))}
                </View>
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
  card: { borderRadius: 16, paddingHorizontal: 16, paddingVertical: 8 },
  line: { height: 1, backgroundColor: 'rgba(255, 255, 255, 0.05)' },
  none: { marginTop: 80 },
});
