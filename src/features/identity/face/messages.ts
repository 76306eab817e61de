/** Result reported by the face page. `code` may be a numeric text. */
export type FaceResult = { code?: number | string; subCode?: unknown; certifyId?: string };

type FaceMessage =
  | { action: 'goback' | 'feedback' | 'retry' | 'none' }
  /** `submits`: the page requests to submit the record if the face matched. */
  | { action: 'result'; result: FaceResult; submits: boolean };

const ACTIONS = ['goback', 'feedback', 'retry'] as const;

const parse = (data: string): FaceResult & { type?: unknown } => {
  try {
    const message: unknown = JSON.parse(data);
    return message && typeof message === 'object' ? message : {};
  } catch {
    return {};
  }
};

/** Parses a message of the face page. Other scripts post messages to the window, too; they are ignored. */
export const readFaceMessage = (data: string): FaceMessage => {
  const { type, code, subCode, certifyId } = parse(data);
  const action = ACTIONS.find(name => name === type);
  if (action) return { action };
  const submits = type === 'submit';
  if (!submits && !code) return { action: 'none' };
  return { action: 'result', submits, result: { code, subCode, certifyId } };
};

const COMPLETED_CODES = [1000, 2006];

/** Id to query the server for the result. Undefined if the check was not completed. */
export const completedCheckId = ({ code, certifyId }: FaceResult) =>
  COMPLETED_CODES.includes(Number(code)) && certifyId ? certifyId : undefined;
