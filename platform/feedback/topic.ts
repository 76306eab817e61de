/*
 * Keeps users' feedback in the world, serves it to the app and lets somebody reply in the role of
 * the platform. A submission is stored with status 1, which makes it an open task; the task's
 * button calls the control function that adds a remark and sets status 2, and this closes the
 * task. Records hold the type as a number, and its description is added on reading, in the
 * language of the caller. Both reading endpoints use the same filter by account.
 */
import type { FeedbackRecord, FeedbackSubmission } from '@/features/system/api';
import type { PageResult } from '@/core/request/pages';
import { topic, type DictionaryEntry } from '../base/topic';
import type { Call } from '../http/call';
import { pageOf } from '../http/page';
import { refuse } from '../http/refusal';
import { seedFeedbacks } from './seeds';

/**
 * Stored form of a record. It holds the owner and the type number, which ownFeedbacks takes out
 * again before a record goes to the app, putting the description in their place.
 */
export type Feedback = Omit<FeedbackRecord, 'feedbackTypeDesc'> & {
  accountId: string;
  type: number;
};

/**
 * Adds the list to the World type wherever it is used; create below supplies the actual empty
 * array.
 */
declare module '../base/world' {
  interface World {
    /** Newest first. */
    feedbacks: Feedback[];
  }
}

/**
 * Each entry holds the value, the Chinese and the English label, so the language picks index 2 or
 * 1. The values are also the ones a submission may use: 3 is accepted, 6 is refused.
 */
const TYPES: readonly DictionaryEntry[] = [
  [1, '功能异常', 'Malfunction'],
  [2, '账号问题', 'Account'],
  [3, '流转问题', 'Transfer'],
  [4, '优化建议', 'Suggestion'],
  [5, '其他', 'Other'],
];

/** The user's feedback, with its type in the user's language. */
const ownFeedbacks = ({ world, account, isEnglish }: Call): FeedbackRecord[] =>
  world.feedbacks
    .filter(({ accountId }) => accountId === account.id)
    .map(({ accountId: _, type, ...feedback }) => ({
      ...feedback,
      feedbackTypeDesc: String(TYPES.find(([value]) => value === type)?.[isEnglish ? 2 : 1]),
    }));

/** User feedback and the platform's replies. */
export const feedback = topic({
  create: () => ({ feedbacks: [] }),
  seed: seedFeedbacks,
  dictionaries: {
    USER_FEEDBACK_TYPES: TYPES,
    USER_FEEDBACK_TYPES_EN: TYPES.map(([value, , en]) => [value, en, en]),
  },
  routes: ({ get, post }) => {
    post<string>('/api/feedback/submit', call => {
      const { world, account } = call;
      const sent = call.fields as unknown as FeedbackSubmission;
      const type = call.number('feedbackType');
      if (!TYPES.some(([value]) => value === type)) refuse('badRequest', 'feedbackType');
      const feedbackNo = `FB${world.clock.write().replace(/\D/g, '')}`;
      const now = world.clock.write();
      // Inserted at the front to keep the list newest first. The default of answerFeedback relies
      // on this, as it takes the first record.
      world.feedbacks.unshift({
        id: world.ids.next(),
        accountId: account.id,
        feedbackNo,
        type,
        content: call.text('content') || refuse('badRequest', 'content'),
        images: sent.images,
        status: 1,
        createTime: now,
        updateTime: now,
      });
      return feedbackNo;
    });

    post<PageResult<FeedbackRecord>>('/api/feedback/page', call =>
      pageOf(call, ownFeedbacks(call)),
    );

    // Searches the caller's own records, so the id of somebody else's feedback gives notFound,
    // just like an unknown id.
    get<FeedbackRecord>(
      '/api/feedback/detail/:id',
      call => ownFeedbacks(call).find(({ id }) => id === call.param('id')) ?? refuse('notFound'),
    );
  },
  // After the label and the function name, an action lists the arguments in the order of
  // answerFeedback's parameters: first the remark, then the number.
  tasks: ({ feedbacks }) =>
    feedbacks
      .filter(({ status }) => status === 1)
      .map(({ feedbackNo, content }) => ({
        title: `Feedback: ${content}`,
        actions: [['Reply', 'answerFeedback', '感谢您的反馈，我们已经处理。', feedbackNo]],
      })),
  controls: world => ({
    /** Replies to a feedback, by default the newest. */
    answerFeedback: (remark: string, feedbackNo = world.feedbacks[0]?.feedbackNo) => {
      const answered = world.feedbacks.find(record => record.feedbackNo === feedbackNo);
      // Also reached when there is no feedback at all, since the default number is then undefined
      // and matches nothing.
      if (!answered) throw new Error(`There is no feedback ${feedbackNo}.`);
      // Changes the record in place, so it keeps its position in the list. Another reply replaces
      // the remark.
      Object.assign(answered, { remark, status: 2, updateTime: world.clock.write() });
    },
  }),
});
