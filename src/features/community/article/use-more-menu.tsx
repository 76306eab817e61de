import { StyleSheet, View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { IconButton } from '@/ui/buttons/IconButton';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { COLORS } from '@/ui/theme/tokens';
import { dislikeArticle, type Article } from '../api';
import { useReport } from '../shared/use-report';

const ENTRIES = [
  { icon: 'unlike', text: 'community.feedback.dislike', width: 22, height: 19 },
  { icon: 'un-recommend', text: 'community.feedback.unrecommend', width: 22, height: 22 },
  { icon: 'report', text: 'community.feedback.report', width: 22, height: 21 },
] as const;

/** Both menus use the same sheet, so the second one waits until the first has started to close. */
const NEXT_SHEET_MS = 100;

/** Menu to dislike or report an article. */
export const useMoreMenu = () => {
  const { t } = useTranslation('tabbar');
  const { showActionSheet, hideActionSheet } = useActionSheet();
  const { ToastSuccess } = useToast();
  const report = useReport({ successText: t('community:detail.feedback.reportSuccessful') });
  const dislike = useAction(async ({ id }: Article) => {
    const [failure] = await dislikeArticle(id);
    if (!failure) ToastSuccess(t('community:detail.feedback.feedbackSuccessful'));
  });

  const choose = (icon: (typeof ENTRIES)[number]['icon'], article: Article) => {
    hideActionSheet();
    if (icon === 'report') setTimeout(() => report(article), NEXT_SHEET_MS);
    else void dislike.run(article);
  };
  return (article: Article) =>
    showActionSheet({
      styleType: 'black',
      children: (
        <View style={styles.row}>
          {ENTRIES.map(({ icon, text, width, height }) => (
            <IconButton
              key={icon}
              icon={
                <View style={styles.icon}>
                  <SvgIcon name={icon} width={width} height={height} color={COLORS.textSecondary} />
                </View>
              }
              label={t(text)}
              lineHeight={18}
              color={COLORS.textSecondary}
              style={styles.entry}
              onPress={() => choose(icon, article)}
            />
          ))}
        </View>
      ),
    });
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: 20, paddingHorizontal: 8 },
  entry: { flex: 1 },
  icon: { height: 24, justifyContent: 'center' },
});
