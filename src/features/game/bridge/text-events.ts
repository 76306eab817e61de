import { log } from '@/core/log';
import type { Fields } from './game-page-api';
import { notice } from './notice';
import { parseMessage } from './transport';

export const yesOrNo = (value: unknown) => (value ? '是' : '否');

/** Parses the message; undefined unless it is a JSON object. */
const readRecord = (message: unknown) => {
  try {
    const record = parseMessage(message);
    return record && typeof record === 'object' ? (record as Fields) : undefined;
  } catch {
    return undefined;
  }
};

const showGameEvent = (message: unknown) => {
  const event = readRecord(message);
  const lines =
    event && `事件: ${event.name}\n数据: ${event.data}\n当前颜色: ${event.currentColor}`;
  notice('游戏事件', lines ?? message);
};

const showInstanceInfo = (message: unknown) => {
  const record = readRecord(message);
  const methods = record?.unityInstanceMethods;
  if (!record || !Array.isArray(methods)) return notice('Unity实例信息', message);
  const lines = [
    `Unity实例存在: ${yesOrNo(record.hasWindowUnityInstance)}`,
    `SendMessage可用: ${yesOrNo(record.sendMessageAvailable)}`,
    `ChangeColor测试: ${record.changeColorTestResult}`,
    `实例类型: ${record.unityInstanceType}`,
    `可用方法数: ${methods.length}`,
  ];
  notice('Unity实例检测结果', lines.join('\n'), [
    {
      text: '查看详细信息',
      onPressAfterClose: () => {
        log('Unity实例', record);
        notice('详细信息', JSON.stringify(record, null, 2));
      },
    },
    { text: '确定', type: 'primary' },
  ]);
};

/** Debugging events for game developers, by event name. */
export const TEXT_EVENTS: Readonly<Record<string, (message: unknown) => void>> = {
  colorChanged: message => log('颜色已改变:', message),
  hello: message => notice('Unity问候', message),
  gameEvent: showGameEvent,
  connectionTest: message => notice('连接测试', message),
  messageReceived: message => log('Unity确认收到消息:', message),
  debug: message => log('Unity调试信息:', message),
  unityInstanceInfo: showInstanceInfo,
};
