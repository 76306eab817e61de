import type { ApiResponse } from '@/core/request/result';

/** Formats a server response as the text for the page. */
export type Reply = (answer: ApiResponse) => string;

type Page = { records?: unknown[]; pages?: unknown } | null | undefined;

export const statusReply: Reply = ({ data }) => JSON.stringify({ status: data });

/** Returns strings unchanged and other data as JSON. `empty` replaces missing data. */
export const dataReply =
  (empty: 'null' | '[]' | '{}' = 'null'): Reply =>
  ({ data }) => {
    if (typeof data === 'string') return data;
    return data ? JSON.stringify(data) : empty;
  };

export const envelopeReply: Reply = answer => JSON.stringify(answer);

/** Returns strings unchanged and other data as JSON. */
export const textReply: Reply = ({ data }) =>
  typeof data === 'string' ? data : JSON.stringify(data ?? null);

export const recordsReply: Reply = ({ data }) =>
  JSON.stringify({ records: (data as Page)?.records ?? [] });

/** Throws without data, so that the page gets no reply. */
export const symbolsReply: Reply = ({ data }) => {
  const { records, pages } = data as NonNullable<Page>;
  return JSON.stringify({ records, pages });
};

/** Returns only the `status` field of the data. */
export const auditReply: Reply = ({ data }) =>
  JSON.stringify({ status: (data as { status?: unknown } | null)?.status ?? 0 });
