import type { MessageRecord } from '@/features/messages/api';
import { topic } from '../base/topic';
import type { World } from '../base/world';
import type { Call } from '../http/call';
import { pageOf } from '../http/page';
import { refuse } from '../http/refusal';
import { KINDS } from './kinds';
import { Messages, type Message } from './messages';
import { seedMessages } from './seeds';

declare module '../base/world' {
  interface World {
    messages: Messages;
  }
}

const UNREAD = 1;
const READ = 0;

const toRecord = (world: World, isEnglish: boolean) => (message: Message) => {
  const content = KINDS[message.type]?.(world, message);
  if (!content) return [];
  const { changed, extra, projectName } = content;
  const language = isEnglish ? 1 : 0;
  const record: MessageRecord = {
    id: message.id,
    title: message.title ?? content.title[language],
    content: message.content ?? content.content[language],
    createTime: world.clock.write(message.time),
    updateTime: changed ? world.clock.write(changed) : '',
    messageType: message.type,
    businessStatus: content.status ?? 0,
    businessId: message.businessId,
    readStatus: message.isRead ? READ : UNREAD,
    extraJson: extra ? JSON.stringify({ ...extra, projectName: projectName?.[language] }) : '',
  };
  return [record];
};

const recordsOf = ({ world, account, isEnglish }: Call) =>
  world.messages.of(account.id).flatMap(toRecord(world, isEnglish));

const idsOf = ({ fields }: Call) => {
  const ids: unknown = fields.messageIdList ?? [];
  const isList = Array.isArray(ids) && ids.every(id => typeof id === 'string');
  return isList ? (ids as string[]) : refuse('badRequest', 'messageIdList');
};

/** Messages to users. Their content reflects the current status of the related business. */
export const messages = topic({
  create: ({ clock, ids }) => ({ messages: new Messages(clock, ids) }),
  seed: seedMessages,
  routes: ({ get, post }) => {
    post('/system/message/page', call => {
      const types = (call.fields.messageTypeList ?? []) as unknown[];
      return pageOf<MessageRecord>(
        call,
        recordsOf(call).filter(
          ({ messageType }) => !types.length || types.map(Number).includes(messageType),
        ),
      );
    });
    get<MessageRecord>(
      '/system/message/detail/:id',
      call => recordsOf(call).find(({ id }) => id === call.param('id')) ?? refuse('notFound'),
    );
    get<{ count: number }[]>('/system/message/getUnreadCount', call => [
      { count: recordsOf(call).filter(({ readStatus }) => readStatus === UNREAD).length },
    ]);
    post('/system/message/markAsRead', call => {
      const ids = idsOf(call);
      const isSelected = ({ id }: Message) => call.fields.allRead === 1 || ids.includes(id);
      const own = call.world.messages.of(call.account.id).filter(isSelected);
      own.forEach(message => (message.isRead = true));
    });
    post('/system/message/delete', call =>
      call.world.messages.remove(call.account.id, idsOf(call)),
    );
  },
});
