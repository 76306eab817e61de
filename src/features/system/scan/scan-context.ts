import type { useStack } from '@/core/navigation/navigation';
import type { useToast } from '@/core/overlays/use-toast';
import type { useTranslation } from '@/localisation/i18n';

type Stack = ReturnType<typeof useStack>;
type Toasts = ReturnType<typeof useToast>;

/** Functions that the scanner provides to its handlers. */
export type ScannerAccess = {
  t: ReturnType<typeof useTranslation<'system'>>['t'];
  /** `replace` closes the scanner and opens another screen. */
  navigation: Pick<Stack, 'replace' | 'goBack'>;
  /** Resumes scanning. */
  rescan: () => void;
  toast?: Pick<Toasts, 'showLoading' | 'hideLoading' | 'ToastSuccess' | 'ToastFail'>;
};

export type ScanContext = ScannerAccess & {
  raw: string;
  /** `raw` without surrounding whitespace. */
  content: string;
  query: ReadonlyMap<string, string>;
};

/** Base for parsing texts without a scheme. It is never requested. */
const PLACEHOLDER = 'https://placeholder.invalid';

const SCHEME = /^[a-z][a-z\d+.-]*:/i;

/** Returns malformed text unchanged. */
export const safeDecode = (text: string) => {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
};

/** Query parameters of a URL, decoded twice if necessary. If a name is repeated, the last value is used. */
export const parseQueryOnce = (text: string): ReadonlyMap<string, string> => {
  try {
    const address = SCHEME.test(text) ? new URL(text) : new URL(text, PLACEHOLDER);
    const values = new Map<string, string>();
    address.searchParams.forEach((value, name) => values.set(name, safeDecode(value)));
    return values;
  } catch {
    return new Map();
  }
};

export const buildScanContext = (raw: string, access: ScannerAccess): ScanContext => {
  const content = raw.trim();
  return { raw, content, query: parseQueryOnce(content), ...access };
};
