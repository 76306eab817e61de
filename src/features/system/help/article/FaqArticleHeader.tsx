import { ScrollView, StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import type { HelpArticle } from '../../api';
import { countWords, tagsOf } from './sections';

const SMALL = { fontSize: 12, lineHeight: 18, tone: 'tertiary' } as const;

/** Title, dates, word count and tags of an article. */
export function FaqArticleHeader({ article }: { article: HelpArticle }) {
  const { t } = useTranslation('settings');
  const { bg } = useTheme();
  const { title, content, tagName, createTime, updateTime, viewCount } = article;
  return (
    <View style={styles.header}>
      <ThemeAppText role="heading" bold fontSize={20} lineHeight={28}>
        {title}
      </ThemeAppText>
      <View style={styles.row}>
        <ThemeAppText {...SMALL}>
          {t('faq.article.firstPushTime', { date: createTime ?? '' })}
        </ThemeAppText>
        <View style={styles.views}>
          <SvgIcon name="view" size={14} color="#6A6A6A" />
          <ThemeAppText {...SMALL}>{String(viewCount ?? 0)}</ThemeAppText>
        </View>
      </View>
      <View style={styles.row}>
        <ThemeAppText {...SMALL}>
          {t('faq.article.lastUpdatedTime', { date: updateTime || createTime || '' })}
        </ThemeAppText>
        <ThemeAppText {...SMALL}>
          {t('faq.article.wordCount', { number: countWords(content ?? '') })}
        </ThemeAppText>
      </View>
      <View style={styles.tags}>
        <ThemeAppText {...SMALL}>{t('faq.article.relatedTags')}</ThemeAppText>
        <ScrollView
          horizontal
          scrollsToTop={false}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.chips}
        >
          {tagsOf(tagName).map((tag, place) => (
            <View key={place} style={[styles.chip, { backgroundColor: bg.bgColorTertiary }]}>
              <ThemeAppText fontSize={11} lineHeight={16}>
                {tag}
              </ThemeAppText>
            </View>
          ))}
        </ScrollView>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: 8 },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
  },
  views: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  tags: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  chips: { gap: 8 },
  chip: { paddingVertical: 2, paddingHorizontal: 10, borderRadius: 10 },
});
