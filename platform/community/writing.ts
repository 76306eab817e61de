/*
 * Stores one draft per account and turns submitted editor fields into articles. Saving and
 * publishing read the fields through the same check before they touch any stored state, so a
 * refused request leaves the draft as it was. Publishing takes its text from the request and uses
 * the stored draft only to decide whether to delete it. A new article starts with status 1, and a
 * callback on the world's clock moves it to status 2.
 */
import type { ArticleDraft } from '@/features/community/api';
import type { Account } from '../accounts/accounts';
import type { World } from '../base/world';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { refuse } from '../http/refusal';
import type { Article } from './topic';

/** Articles and comments are published automatically after this time. */
export const REVIEW_MS = 120_000;

const MAX_TITLE_LENGTH = 40;
const MAX_TAGS = 3;

const stringsIn = (value: unknown) =>
  Array.isArray(value) ? value.filter((one): one is string => typeof one === 'string') : [];

/** Validates the fields of the editor. */
const readDraft = ({ world, fields }: Call): Omit<ArticleDraft, 'id'> => {
  const { title, content, relationProjectId: project } = fields;
  const tags = stringsIn(fields.tags);
  // An empty title passes here, so a draft can be saved before it has one; the publish route adds
  // its own check for blank titles. Exactly 40 characters are still accepted.
  if (typeof title !== 'string' || title.length > MAX_TITLE_LENGTH) refuse('badRequest', 'title');
  if (tags.length > MAX_TAGS) refuse('badRequest', 'tags');
  if (project && !world.projects.some(({ id }) => id === project)) refuse('notFound');
  return {
    title: title as string,
    content: typeof content === 'string' ? content : '',
    images: stringsIn(fields.images),
    tags,
    relationProjectId: (project as string | undefined) || '',
    commentPermission: Number(fields.commentPermission) || 1,
    readPermission: Number(fields.readPermission) || 1,
  };
};

const publish = (world: World, author: Account, draft: Omit<ArticleDraft, 'id'>) => {
  const { relationProjectId, images, tags, ...words } = draft;
  const article: Article = {
    ...words,
    id: world.ids.next(),
    authorId: author.id,
    images: [...(images ?? [])],
    tags: [...(tags ?? [])],
    project: world.projects.find(({ id }) => id === relationProjectId)?.code,
    isOfficial: false,
    status: 1,
    likes: new Set(),
    favorites: new Set(),
    others: { likes: 0, favorites: 0 },
    time: world.clock.now(),
    hiddenBy: new Set(),
    reports: [],
  };
  // Adding at the front keeps the newest article first.
  world.articles.unshift(article);
  world.due.after(REVIEW_MS, () => {
    // The status may have changed during the wait, and only an article that still has status 1 may
    // move on. The callback holds this very object, so other code must change the article in
    // place, not replace it.
    if (article.status === 1) article.status = 2;
  });
  return article.id;
};

/**
 * Endpoints of the article editor. Every account has one draft, which is deleted when it is
 * published.
 */
export const writingRoutes = ({ get, post }: Api) => {
  get<ArticleDraft | null>(
    '/system/community-manage/article/getDraftArticle',
    ({ world, account }) => world.drafts.get(account.id) ?? null,
  );
  post<string>('/system/community-manage/article/draft', call => {
    const { world, account } = call;
    // Saving again keeps the id of the existing draft, which publishing later compares with the
    // submitted one.
    const id = world.drafts.get(account.id)?.id ?? world.ids.next();
    world.drafts.set(account.id, { ...readDraft(call), id });
    return id;
  });
  post<string>('/system/community-manage/article/publish', call => {
    const { world, account, fields } = call;
    const draft = readDraft(call);
    if (!draft.title.trim()) refuse('badRequest', 'title');
    if (fields.id && fields.id === world.drafts.get(account.id)?.id) {
      world.drafts.delete(account.id);
    }
    return publish(world, account, draft);
  });
};
