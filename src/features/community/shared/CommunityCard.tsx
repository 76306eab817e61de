import { useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { maskAccount } from '@/core/formats/masks';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { UserAvatar } from '@/media/avatars/UserAvatar';
import { MinioFile } from '@/media/files/MinioFile';
import { isVideo } from '@/media/files/kinds';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { PricePercent } from '@/ui/widgets/PricePercent';
import { dislikeArticle, type Article } from '../api';
import { ArticleFeedbackOverlay, type ArticleFeedbackOption } from './ArticleFeedbackOverlay';
import { useActiveFeedbackStore } from './active-feedback';
import { QuoteMark, VideoMark } from './card-pictures';
import { useArticleNow } from './known-articles';

/** Height of the cover, and of a card without one. `ArticleColumns` adds up card heights from these constants. */
export const MIN_HEIGHT = 174;
export const MAIN_CONTENT_PADDING_VERTICAL = 8;
/** The row with author and likes. */
export const FOOTER_HEIGHT = 26;
export const PROJECT_INFO_HEIGHT = 20;
/** Including the gap above it. */
export const VIDEO_MARK_HEIGHT = 28;

const LOOKS = [
  { ground: COLORS.primary, mark: COLORS.secondary, light: true },
  { ground: COLORS.box },
  { ground: COLORS.box },
  { ground: '#3BA7E4', mark: '#A6DCFF', shaded: true },
] as const;

type Look = { ground?: string; mark?: string; light?: boolean; shaded?: boolean };

type Props = {
  item: Article;
  /** Position in the list, which determines the colours. */
  index?: number;
  /** Adds a "more" button. */
  onMorePress?: () => void;
  /** Opens a feedback menu on long press. Called with the selected option, after a dislike has been sent. */
  onActionPress?: (option: ArticleFeedbackOption, article: Article) => void;
};

const LONG_PRESS_MS = 300;

/** Article card for lists with two columns. */
export function CommunityCard({ item: given, index, onMorePress, onActionPress }: Props) {
  const item = useArticleNow(given);
  // two lists may show the same article, and lists reuse cards for other articles
  const menuId = `${useId()} ${item.id}`;
  const { activeId, setActiveId } = useActiveFeedbackStore();
  /** Menus are mounted when first opened, so that cards scroll faster. */
  const [mountedMenu, setMountedMenu] = useState<string>();
  const { ToastSuccess } = useToast();
  const { t } = useTranslation('tabbar');
  const { bg, primary, text } = useTheme();
  const { push } = useStack();
  const look: Look = index === undefined ? {} : (LOOKS[index % LOOKS.length] ?? {});
  const files = item.images ?? [];
  const cover = files.find(file => !isVideo(file));
  const likeColor = item.liked && !look.mark ? primary : text.textColorPrimary;

  const handleFeedback = async (option: ArticleFeedbackOption) => {
    setActiveId(undefined);
    if (option !== 'report') {
      const [failure] = await dislikeArticle(item.id);
      if (failure) return;
      ToastSuccess(t('community.feedback.feedbackSuccessful'));
    }
    onActionPress?.(option, item);
  };

  return (
    // the "more" button is beside the touchable card: inside it, screen readers could not reach it
    <View style={styles.frame}>
      <Touchable
        activeOpacity={0.85}
        accessibilityLabel={item.title}
        delayLongPress={LONG_PRESS_MS}
        onLongPress={
          onActionPress &&
          (() => {
            setMountedMenu(menuId);
            setActiveId(menuId);
          })
        }
        onPress={() => push('CommunityDetail', { articleId: item.id })}
        style={[styles.card, { backgroundColor: look.ground ?? bg.bgColorSecondary }]}
      >
        {look.shaded && <View style={styles.shade} />}
        {look.mark && files.length === 0 && (
          <View style={styles.decoration}>
            <QuoteMark color={look.mark} />
          </View>
        )}
        {cover && (
          <MinioFile
            uri={cover}
            width="100%"
            height={MIN_HEIGHT}
            imageStyle={styles.cover}
            containerStyle={styles.cover}
          />
        )}
        <View style={[styles.content, !cover && styles.alone]}>
          <View style={styles.words}>
            <ThemeAppText
              numberOfLines={2}
              lineHeight={20}
              style={!cover && onMorePress && styles.short}
            >
              {item.title}
            </ThemeAppText>
            {!cover && Boolean(item.content) && (
              <ThemeAppText numberOfLines={3} fontSize={12} lineHeight={18}>
                {item.content}
              </ThemeAppText>
            )}
            {files.some(isVideo) && <VideoMark />}
          </View>
          <View>
            {Boolean(item.relationProjectId) && (
              <View style={styles.project}>
                <ThemeAppText numberOfLines={1} fontSize={12} lineHeight={20} style={styles.name}>
                  {item.projectCode || item.relationProjectId}
                </ThemeAppText>
                <View style={look.mark && styles.onColour}>
                  <PricePercent percent={item.priceChangePercent} fontSize={12} />
                </View>
              </View>
            )}
            <View style={styles.footer}>
              <UserAvatar
                url={item.avatar}
                size={20}
                backgroundColor={bg.bgColorTertiary}
                isOfficial={item.isOfficial}
                officialIconSize={9}
              />
              <ThemeAppText numberOfLines={1} fontSize={12} lineHeight={20} style={styles.name}>
                {item.nickName || maskAccount(item.phone || item.email)}
              </ThemeAppText>
              <SvgIcon name={item.liked ? 'like2' : 'like'} size={14} color={likeColor} />
              <ThemeAppText fontSize={12} lineHeight={20} color={likeColor}>
                {item.likeCount ?? 0}
              </ThemeAppText>
            </View>
          </View>
        </View>
      </Touchable>
      {onMorePress && (
        <SvgIcon
          name="more"
          size={16}
          label={`${t('common:actions.more')} · ${item.title}`}
          containerStyle={styles.more}
          onPress={onMorePress}
        />
      )}
      {mountedMenu === menuId && (
        <ArticleFeedbackOverlay
          key={item.id}
          visible={activeId === menuId}
          onSelect={handleFeedback}
          onClose={() => setActiveId(undefined)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // as high as its content, unless a list sets the height
  frame: { flexGrow: 1, flexShrink: 1, borderRadius: 12, overflow: 'hidden' },
  card: { flexGrow: 1, flexShrink: 1 },
  /** Darkens the light blue, so that text is readable on it. */
  shade: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(20, 24, 38, 0.4)' },
  decoration: { position: 'absolute', top: 32, left: 8, opacity: 0.7 },
  cover: { borderBottomLeftRadius: 12, borderBottomRightRadius: 12 },
  content: {
    flexGrow: 1,
    justifyContent: 'space-between',
    paddingVertical: MAIN_CONTENT_PADDING_VERTICAL,
    paddingHorizontal: 10,
  },
  alone: { minHeight: MIN_HEIGHT },
  words: { gap: 6 },
  /** Leaves room for the "more" button. */
  short: { marginRight: 28 },
  project: { height: PROJECT_INFO_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 6 },
  /** Dark background, as red and green text is unreadable on coloured cards. */
  onColour: { paddingHorizontal: 4, borderRadius: 4, backgroundColor: 'rgba(20, 24, 38, 0.6)' },
  footer: {
    height: FOOTER_HEIGHT,
    paddingTop: 6,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
  },
  name: { flexShrink: 1, flexGrow: 1 },
  more: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 24,
    height: 20,
    borderRadius: 10,
    backgroundColor: 'rgba(20, 24, 38, 0.45)',
  },
});
