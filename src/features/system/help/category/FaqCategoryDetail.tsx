import { StyleSheet, View } from 'react-native';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { PullRefreshList } from '@/media/lists/PullRefreshList';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon, type IconName } from '@/ui/icons/SvgIcon';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { getHelpBigTagArticles, type HelpArticle } from '../../api';
import { FaqFeedbackButton, FEEDBACK_BUTTON_SPACE } from '../FaqFeedbackButton';
import { HelpCard } from '../HelpCard';
import { FaqToolIcon } from './FaqToolIcon';
import { shownTools } from './tools';
import { useFaqToolNavigation } from './use-faq-tool-navigation';

/** Help category with its tools and articles. */
export function FaqCategoryDetail() {
  const { t } = useTranslation('settings');
  const { bg } = useTheme();
  const { bigTagId = '', title = '', tools: given } = useRouteParams<'FaqCategoryDetail'>();
  const { handleToolPress } = useFaqToolNavigation();
  const tools = shownTools(given);
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title }}>
      <View style={styles.content}>
        {tools.length > 0 && (
          <HelpCard style={styles.tools}>
            <ThemeAppText bold fontSize={16} lineHeight={22}>
              {t('faq.tools.title')}
            </ThemeAppText>
            <View style={styles.chips}>
              {tools.map(({ id, toolCode, name, icon }, place) => (
                <Touchable
                  key={id ?? `${toolCode}-${place}`}
                  onPress={() => handleToolPress(toolCode)}
                  style={styles.chip}
                >
                  <FaqToolIcon icon={icon} />
                  <ThemeAppText numberOfLines={1} lineHeight={20} style={styles.toolName}>
                    {name}
                  </ThemeAppText>
                </Touchable>
              ))}
            </View>
          </HelpCard>
        )}
        <PullRefreshList
          api={getHelpBigTagArticles}
          params={{ bigTagId }}
          pageField="pageNum"
          sizeField="pageSize"
          pageSize={10}
          style={[styles.list, { backgroundColor: bg.bgColorSecondary }]}
          contentContainerStyle={styles.rows}
          renderItem={(article: HelpArticle, index) => (
            <ArticleRow article={article} position={index + 1} />
          )}
        />
      </View>
      <FaqFeedbackButton />
    </SafeAreaViewPage>
  );
}

function ArticleRow({ article, position }: { article: HelpArticle; position: number }) {
  const { t } = useTranslation('settings');
  const { push } = useStack();
  const { id, title, updateTime, createTime, viewCount, likeCount } = article;
  return (
    <Touchable onPress={() => push('FaqArticleDetail', { articleId: id })} style={styles.row}>
      <View style={styles.words}>
        <ThemeAppText lineHeight={20}>{`${position}.${title ?? ''}`}</ThemeAppText>
        <ThemeAppText fontSize={12} lineHeight={18} tone="tertiary">
          {t('faq.updatedAt', { date: updateTime || createTime || '' })}
        </ThemeAppText>
      </View>
      <Count icon="view" count={viewCount} />
      <Count icon="like" count={likeCount} />
    </Touchable>
  );
}

type CountProps = { icon: IconName; count: number | null | undefined };

function Count({ icon, count }: CountProps) {
  return (
    <View style={styles.count}>
      <ThemeAppText fontSize={12} lineHeight={18} tone="tertiary">
        {String(count ?? 0)}
      </ThemeAppText>
      <SvgIcon name={icon} size={14} color="#6A6A6A" />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, gap: 16, paddingTop: 16, paddingHorizontal: 16 },
  tools: { gap: 12 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  chip: {
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingHorizontal: 12,
    borderRadius: 18,
    backgroundColor: '#3E4453',
  },
  toolName: { maxWidth: 150 },
  list: { flex: 1, borderRadius: 16, marginBottom: FEEDBACK_BUTTON_SPACE },
  rows: { paddingVertical: 8, paddingHorizontal: 12 },
  row: { minHeight: 57, flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 8 },
  words: { flex: 1, gap: 2 },
  count: { flexDirection: 'row', alignItems: 'center', gap: 2 },
});
