import { definitionTrigger, genericQuery, type Fields } from './game-page-api';
import { parseMessage, type Transport } from './transport';

/** Task sent by the page. `taskEvent` names an event or a table, `param` holds more fields as JSON. */
type Task = { id?: unknown; taskEvent?: { taskEvent?: string; param?: string } };

const nameOf = ({ taskEvent }: Task) => taskEvent?.taskEvent ?? '';
const paramOf = ({ taskEvent }: Task) => parseMessage(taskEvent?.param) as Fields;

/** Triggers an event on the platform. */
export const handleRunUnityTask = (message: unknown, { execUnityAction }: Transport) => {
  let name = '';
  return execUnityAction<Task>({
    actionId: 103,
    message,
    apiRequest: task => {
      name = nameOf(task);
      const data = { vurl_id: task.id ?? '', ...paramOf(task) };
      return definitionTrigger({
        eventDefinitionCode: name,
        additionalData: JSON.stringify({ data }),
      });
    },
    formatMessage: ({ data }) => JSON.stringify({ taskevent: name, data: data || '' }),
  });
};

/** Reads the results of a task. The records are JSON within the JSON reply. */
export const handleGetTask = (message: unknown, { execUnityAction }: Transport) => {
  let name = '';
  return execUnityAction<Task>({
    actionId: 104,
    message,
    apiRequest: task => {
      name = nameOf(task);
      return genericQuery({
        tableName: task.taskEvent?.taskEvent,
        selectColumns: ['*'],
        conditions: { task_id: task.id, ...paramOf(task) },
        orderBy: {},
        current: 1,
        size: 1000,
      });
    },
    formatMessage: ({ data }) => {
      const { records } = data as { records?: unknown[] | null };
      return JSON.stringify({
        taskevent: name,
        data: JSON.stringify({ records: records ?? [] }),
      });
    },
  });
};
