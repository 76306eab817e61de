import type { ArticleDraft } from '@/features/community/api';
import type { Account } from '../accounts/accounts';
import type { World } from '../base/world';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { refuse } from '../http/refusal';
import type { Article } from './topic';

/** An article or a comment that nobody has decided on by then is published. */
export const REVIEW_MS = 120_000;

const LONGEST_TITLE = 40;
const MOST_TAGS = 3;

const texts = (value: unknown) =>
  Array.isArray(value) ? value.filter((one): one is string => typeof one === 'string') : [];

/** What the editor has sent. */
const readDraft = ({ world, fields }: Call): Omit<ArticleDraft, 'id'> => {
  const { title, content, relationProjectId: project } = fields;
  const tags = texts(fields.tags);
  if (typeof title !== 'string' || title.length > LONGEST_TITLE) refuse('badRequest', 'title');
  if (tags.length > MOST_TAGS) refuse('badRequest', 'tags');
  if (project && !world.projects.some(({ id }) => id === project)) refuse('notFound');
  return {
    title: title as string,
    content: typeof content === 'string' ? content : '',
    images: texts(fields.images),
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
    refusedBy: new Set(),
    reports: [],
  };
  world.articles.unshift(article);
  world.due.after(REVIEW_MS, () => {
    if (article.status === 1) article.status = 2;
  });
  return article.id;
};

/** The editor: one draft for each account, which publishing it uses up. */
export const writingRoutes = ({ get, post }: Api) => {
  get<ArticleDraft | null>(
    '/system/community-manage/article/getDraftArticle',
    ({ world, account }) => world.drafts.get(account.id) ?? null,
  );
  post<string>('/system/community-manage/article/draft', call => {
    const { world, account } = call;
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
