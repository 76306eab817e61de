import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAction } from '@/core/hooks/use-action';
import { useLatest } from '@/core/hooks/use-latest';
import { useToast } from '@/core/overlays/use-toast';
import { QUIET } from '@/core/request/carry-out';
import { makeOnce } from '@/core/request/make-once';
import { captureAct } from '@/core/services/analytics';
import { useTranslation } from '@/localisation/i18n';
import { getDraft, publishArticle, saveDraft, type ArticleDraft } from '../api';

const EMPTY: ArticleDraft = {
  title: '',
  content: '',
  images: [],
  tags: [],
  relationProjectId: '',
  commentPermission: 1,
  readPermission: 1,
};

const filled = (draft: Partial<ArticleDraft>): ArticleDraft => ({
  id: draft.id,
  title: draft.title ?? '',
  content: draft.content ?? '',
  images: draft.images ?? [],
  tags: draft.tags ?? [],
  relationProjectId: draft.relationProjectId ?? '',
  commentPermission: draft.commentPermission || 1,
  readPermission: draft.readPermission || 1,
});

/** The draft may arrive while the user is typing, so it only fills fields that they haven't edited. */
const mergeDraft = (
  article: ArticleDraft,
  draft: Partial<ArticleDraft>,
  touched: ReadonlySet<string>,
): ArticleDraft => {
  const own = Object.entries(article).filter(([field]) => touched.has(field));
  return { ...filled(draft), ...Object.fromEntries(own) };
};

/** Whether there is anything to lose. Changed permissions alone don't count. */
export const hasContent = ({ title, content, images, tags, relationProjectId }: ArticleDraft) =>
  Boolean(title.trim() || content.trim() || images?.length || tags?.length || relationProjectId);

export type ChangeArticle = (
  change: Partial<ArticleDraft> | ((old: ArticleDraft) => Partial<ArticleDraft>),
) => void;

/** Article data for analytics, without any text written by the user. */
const analyticsDataOf = (article: ArticleDraft) => ({
  id: article.id ?? '',
  images: [...(article.images ?? [])],
  relationProjectId: article.relationProjectId ?? '',
  commentPermission: article.commentPermission,
  readPermission: article.readPermission,
});

const submitArticle = (article: ArticleDraft) =>
  makeOnce({
    kind: 'article',
    summary: [article.title],
    // the editor can't be left before the response arrives
    isWanted: () => true,
    send: quiet => publishArticle(article, quiet),
    isReviewed: true,
  });

/** Article in the editor. The server stores one draft per user, which is loaded at the start. */
export const useDraft = () => {
  const { t } = useTranslation('community');
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();
  const [article, setArticle] = useState(EMPTY);
  const newest = useRef(article);
  const touched = useRef(new Set<string>());

  const put = (next: ArticleDraft) => {
    newest.current = next;
    setArticle(next);
  };
  const change: ChangeArticle = given => {
    const fields = typeof given === 'function' ? given(newest.current) : given;
    Object.keys(fields).forEach(field => touched.current.add(field));
    put({ ...newest.current, ...fields });
  };

  const latest = useLatest();
  const isRead = useRef(false);
  const load = () =>
    latest.run(getDraft, ([failure, draft]) => {
      isRead.current = !failure;
      if (!draft) return;
      put(mergeDraft(newest.current, draft, touched.current));
      ToastSuccess(t('publish.message.draftLoaded'));
    });
  const start = useEffectEvent(load);
  useEffect(() => void start(), []);
  /**
   * Saving overwrites the draft on the server. If that draft has failed to load, this loads it again, and returns
   * false if there was one, for the user to see before it is overwritten.
   */
  const hasSeenDraft = async () => {
    if (isRead.current) return true;
    const before = newest.current;
    await load();
    return isRead.current && newest.current === before;
  };

  /** Saves or publishes, never both at the same time. Returns whether it succeeded. */
  const submit = useAction(async (way: 'save' | 'publish') => {
    const isSaving = way === 'save';
    showLoading(t(`publish.message.${isSaving ? 'savingDraft' : 'publishing'}`));
    if (isSaving && !(await hasSeenDraft())) {
      hideLoading();
      return false;
    }
    const sent = newest.current;
    const [failure] = await (isSaving ? saveDraft : submitArticle)(sent);
    if (!failure && isSaving && !sent.id) {
      // publishing with the draft's id also removes the draft
      const [, saved] = await getDraft(QUIET);
      if (saved?.id) put({ ...newest.current, id: saved.id });
    }
    hideLoading();
    if (failure) return false;
    ToastSuccess(t(`publish.message.${isSaving ? 'savedDraftSuccessful' : 'publishedSuccessful'}`));
    return true;
  });

  return {
    article,
    change,
    /** Saving or publishing is in flight. */
    busy: submit.busy,
    /** Reports a press of the save or publish button to analytics. */
    track: (way: 'save' | 'publish') =>
      way === 'save'
        ? captureAct('community_save_draft', '保存草稿', analyticsDataOf(article))
        : captureAct('community_publish_article', '发布文章', analyticsDataOf(article)),
    save: () => submit.run('save'),
    clear: () => put(EMPTY),
    publish: async () => {
      const { title, content } = newest.current;
      if (!title && !content) return ToastFail(t('publish.error.empty'));
      if (!title) return ToastFail(t('publish.error.title'));
      if (!content) return ToastFail(t('publish.error.content'));
      return submit.run('publish');
    },
  };
};
