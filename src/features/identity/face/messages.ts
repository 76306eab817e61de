/** What the face page found out. A code may come as text. */
export type FaceResult = { code?: number | string; subCode?: unknown; certifyId?: string };

type FaceMessage =
  | { act: 'goback' | 'feedback' | 'retry' | 'nothing' }
  /** `submits`: the page asks to hand the record in, if the face was right. */
  | { act: 'result'; result: FaceResult; submits: boolean };

const ACTS = ['goback', 'feedback', 'retry'] as const;

const read = (data: string): FaceResult & { type?: unknown } => {
  try {
    const message: unknown = JSON.parse(data);
    return message && typeof message === 'object' ? message : {};
  } catch {
    return {};
  }
};

/** What a message of the face page asks for. Other things talk to windows too. */
export const readFaceMessage = (data: string): FaceMessage => {
  const { type, code, subCode, certifyId } = read(data);
  const act = ACTS.find(name => name === type);
  if (act) return { act };
  const submits = type === 'submit';
  if (!submits && !code) return { act: 'nothing' };
  return { act: 'result', submits, result: { code, subCode, certifyId } };
};

const FINISHED = [1000, 2006];

/** Only a check that ran to its end has a verdict, which the platform knows by its name. */
export const finishedCheck = ({ code, certifyId }: FaceResult) =>
  FINISHED.includes(Number(code)) && certifyId ? certifyId : undefined;
