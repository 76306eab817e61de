import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';
import { useRequest } from '@/core/hooks/use-request';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { getHelpBigTagList } from '../../api';
import { FaqFeedbackButton } from '../FaqFeedbackButton';
import { FaqCardList, type FaqCardListHandle } from './FaqCardList';
import { FaqCategoryTabs } from './FaqCategoryTabs';
import { FaqHero } from './FaqHero';

const VISIBLE = 1;

/** Help centre with category tabs above a list of category cards. */
export function FrequentlyAskedQuestions() {
  const { t } = useTranslation('settings');
  const { push } = useStack();
  const request = useRequest(getHelpBigTagList);
  const shown = request.data?.filter(category => category?.status === VISIBLE);
  const [selected, select] = useState<number>();
  const active = selected ?? shown?.[0]?.id;
  const cards = useRef<FaqCardListHandle>(null);

  return (
    <SafeAreaViewPage
      showTopBgImg
      topNavBarProps={{
        title: t('faq.title'),
        renderRight: (
          <SvgIcon
            name="search"
            size={20}
            label={t('common:actions.search')}
            onPress={() => push('FaqSearch')}
          />
        ),
      }}
    >
      <FaqHero title={`${t('faq.greetingLine1')}\n${t('faq.greetingLine2')}`} />
      <View style={styles.section}>
        <LinearGradient
          colors={['rgba(136, 91, 255, 0.22)', 'rgba(136, 91, 255, 0)']}
          style={styles.ground}
        />
        <ThemeAppText bold fontSize={18} lineHeight={26} style={styles.title}>
          {t('faq.guessTitle')}
        </ThemeAppText>
        <RequestView request={{ ...request, data: shown }}>
          {categories => (
            <>
              <FaqCategoryTabs
                categories={categories}
                activeCategoryId={active}
                onSelect={id => {
                  select(id);
                  cards.current?.scrollToCategory(id);
                }}
              />
              <FaqCardList
                ref={cards}
                categories={categories}
                activeCategoryId={active}
                onActiveCategoryChange={select}
              />
            </>
          )}
        </RequestView>
      </View>
      <FaqFeedbackButton />
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  section: {
    flex: 1,
    paddingTop: 20,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    overflow: 'hidden',
  },
  ground: { position: 'absolute', top: 0, left: 0, right: 0, height: 360 },
  title: { marginHorizontal: 16, marginBottom: 12 },
});
