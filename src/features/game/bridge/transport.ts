import { log, maskSecrets } from '@/core/log';
import { SUCCESS, type ApiResponse, type ApiResult } from '@/core/request/result';
import { LOAD_MONITOR, sendScript } from './page-scripts';

/** Reply to the page, which matches it by the action number or its own `requestId`. */
type Reply = { action: number; requestId?: string; message: string };

type Sent = { service?: string; method?: string; data?: Reply | string };

type LogEntry = { timestamp: string; type: 'sent' | 'received'; action: string; message: string };

const MAX_LOG_ENTRIES = 50;

/** Server request on behalf of the page, with the format of the reply. */
type Exchange<Message> = {
  actionId: number;
  /** Raw message from the page. */
  message?: unknown;
  /** False if the message is not JSON. */
  needParse?: boolean;
  apiRequest: (message: Message) => Promise<ApiResult<ApiResponse>>;
  /** Replaces empty data. */
  defaultMessage?: unknown;
  formatMessage?: (answer: ApiResponse) => string;
};

/** Parses the JSON message of the page; a missing message counts as an empty object. */
export const parseMessage = (message: unknown): unknown => {
  if (typeof message !== 'string' || message === '') return {};
  try {
    return JSON.parse(message);
  } catch {
    // the original error may quote secrets from the message
    throw new Error('The message is not valid JSON.');
  }
};

const formatData =
  (defaultMessage: unknown) =>
  ({ data }: ApiResponse) =>
    typeof data === 'string' ? data : JSON.stringify(data || defaultMessage);

/**
 * Sends messages to a game page, where `run` executes a script. Messages and replies of secret actions are
 * not logged.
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
    entries.splice(MAX_LOG_ENTRIES);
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

  /**
   * Sends the request and replies with its result. There is no reply if the message cannot be parsed or the
   * data cannot be formatted.
   */
  const execUnityAction = async <Message>(exchange: Exchange<Message>) => {
    const { actionId, message, needParse = true, apiRequest } = exchange;
    const { defaultMessage = null, formatMessage = formatData(defaultMessage) } = exchange;
    try {
      const [error, answer] = await apiRequest(
        (needParse ? parseMessage(message) : message) as Message,
      );
      if (answer?.code === SUCCESS) reply(actionId, formatMessage(answer));
      else reply(actionId, `error:${answer?.msg || error?.msg || '接口异常'}`);
    } catch (failure) {
      // the error may quote the message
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
