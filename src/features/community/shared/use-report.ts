import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { reportArticle, type Article } from '../api';

const REASONS = ['illegal', 'pornographic', 'spam', 'lowQuality', 'other'] as const;

type Options = {
  /** Toast after a successful report. */
  successText: string;
  onReported?: (article: Article) => void;
};

/** Opens a menu of reasons, and reports the article for the selected one. */
export const useReport = ({ successText, onReported }: Options) => {
  const { t } = useTranslation('tabbar');
  const { showActionSheet } = useActionSheet();
  const { ToastSuccess } = useToast();

  const report = async (article: Article, reason: string) => {
    const [failure] = await reportArticle(article.id, reason);
    if (failure) return;
    ToastSuccess(successText);
    onReported?.(article);
  };
  return (article: Article) =>
    showActionSheet({
      description: t('community.actions.description'),
      actions: REASONS.map(reason => ({ name: t(`community.actions.${reason}`) })),
      closeOnClickAction: true,
      onSelect: ({ name }) => {
        if (name) void report(article, name);
      },
    });
};
