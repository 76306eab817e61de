import { log, maskSecrets } from '@/core/log';
import type { ApiResponse, ApiResult } from '@/core/request/result';
import { LOAD_MONITOR, sendScript } from './page-scripts';

/** What the app answers; the page knows a reply by the number of its action, or by the id that it gave. */
type Reply = { action: number; requestId?: string; message: string };

type Sent = { service?: string; method?: string; data?: Reply | string };

type LogEntry = { timestamp: string; type: 'sent' | 'received'; action: string; message: string };

const LONGEST_LOG = 50;

/** What a game asks of a server, and how the answer is put. */
type Exchange<Message> = {
  actionId: number;
  /** As the page sent it. */
  message?: unknown;
  /** Off for a message that is no JSON. */
  needParse?: boolean;
  apiRequest: (message: Message) => Promise<ApiResult<ApiResponse>>;
  /** In place of empty data. */
  defaultMessage?: unknown;
  formatMessage?: (answer: ApiResponse) => string;
};

/** An absent message is an empty record. */
export const parseMessage = (message: unknown): unknown => {
  if (typeof message !== 'string' || message === '') return {};
  try {
    return JSON.parse(message);
  } catch {
    // the parser's own error may quote a secret
    throw new Error('The message is no JSON.');
  }
};

const formatData =
  (defaultMessage: unknown) =>
  ({ data }: ApiResponse) =>
    typeof data === 'string' ? data : JSON.stringify(data || defaultMessage);

/**
 * Speaks with the page of one game, in which `run` runs a script. What belongs to a secret action reaches no log,
 * in neither direction.
 */
export const createTransport = (
  run: (script: string) => void,
  isSecret: (action: unknown) => boolean,
) => {
  const entries: LogEntry[] = [];

  const addLog = (type: LogEntry['type'], action: unknown, message: unknown) => {
    const shown = String(maskSecrets(message ?? '')) || '无参数';
    const timestamp = new Date().toLocaleTimeString();
    entries.unshift({ timestamp, type, action: String(action), message: shown });
    entries.splice(LONGEST_LOG);
  };

  const sendMessageToUnity = (sent: Sent) => {
    const { service = 'BridgeService', method = 'ReceiveMessage', data = '' } = sent;
    const text = typeof data === 'string' ? data : JSON.stringify(data);
    run(sendScript(service, method, text));
    const secret = typeof data !== 'string' && isSecret(data.action);
    addLog('sent', `${service}.${method}`, secret ? `${data.action} ***` : text);
  };

  const reply = (action: number, message: string, requestId?: string) =>
    sendMessageToUnity({
      data: requestId === undefined ? { action, message } : { action, requestId, message },
    });

  /** A message that cannot be read gets no reply, nor does an answer that has not what the reply needs. */
  const execUnityAction = async <Message>(exchange: Exchange<Message>) => {
    const { actionId, message, needParse = true, apiRequest } = exchange;
    const { defaultMessage = null, formatMessage = formatData(defaultMessage) } = exchange;
    try {
      const [error, answer] = await apiRequest(
        (needParse ? parseMessage(message) : message) as Message,
      );
      if (answer?.code === 200) reply(actionId, formatMessage(answer));
      else reply(actionId, `error:${answer?.msg || error?.msg || '接口异常'}`);
    } catch (failure) {
      // the reason may quote the message
      log(`=> Action ${actionId} Error`, isSecret(actionId) ? undefined : failure);
    }
  };

  return {
    entries: entries as readonly LogEntry[],
    addLog,
    sendMessageToUnity,
    reply,
    execUnityAction,
    checkUnityLoadStatus: () => run(LOAD_MONITOR),
  };
};

export type Transport = ReturnType<typeof createTransport>;
