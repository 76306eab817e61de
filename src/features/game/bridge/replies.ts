import type { ApiResponse } from '@/core/request/result';

/** Puts an answer of the platform into the text that the page gets. */
export type Reply = (answer: ApiResponse) => string;

type Page = { records?: unknown[]; pages?: unknown } | null | undefined;

export const statusReply: Reply = ({ data }) => JSON.stringify({ status: data });

/** A text as it is, anything else as JSON; `empty` stands in place of nothing. */
export const dataReply =
  (empty: 'null' | '[]' | '{}' = 'null'): Reply =>
  ({ data }) => {
    if (typeof data === 'string') return data;
    return data ? JSON.stringify(data) : empty;
  };

export const envelopeReply: Reply = answer => JSON.stringify(answer);

/** A text as it is; a record would else read "[object Object]". */
export const textReply: Reply = ({ data }) =>
  typeof data === 'string' ? data : JSON.stringify(data ?? null);

export const recordsReply: Reply = ({ data }) =>
  JSON.stringify({ records: (data as Page)?.records ?? [] });

/** Only the page's own fields; an answer without data gets no reply. */
export const symbolsReply: Reply = ({ data }) => {
  const { records, pages } = data as NonNullable<Page>;
  return JSON.stringify({ records, pages });
};

/** The number in the answer's own field `status`. */
export const auditReply: Reply = ({ data }) =>
  JSON.stringify({ status: (data as { status?: unknown } | null)?.status ?? 0 });
