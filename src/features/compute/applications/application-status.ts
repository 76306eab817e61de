import { useTranslation } from '@/localisation/i18n';
import type { StatusType } from '@/ui/widgets/StatusTag';

export const STATUS = { pending: 0, quoted: 1, rejected: 2, completed: 3, cancelled: 4 } as const;

type Kind = {
  text: 'wait_quote' | 'quoted' | 'rejected' | 'completed' | 'cancelled' | 'timeout' | 'unknown';
  type: StatusType;
  /** Overrides the colour of the type. */
  color?: string;
};

/** Indexed by status. */
const KINDS: readonly Kind[] = [
  { text: 'wait_quote', type: 'wait' },
  { text: 'quoted', type: 'default' },
  { text: 'rejected', type: 'failed' },
  { text: 'completed', type: 'success' },
  { text: 'cancelled', type: 'reject' },
  { text: 'timeout', type: 'wait', color: '#FFA500' },
];

const UNKNOWN: Kind = { text: 'unknown', type: 'default' };

/** Texts and colours of application statuses, and the options for a status filter. */
export const useComputeApplyStatus = () => {
  const { t } = useTranslation('compute');
  return {
    getStatusItem: (status: number | null | undefined) => {
      const { text, ...look } = KINDS[status ?? -1] ?? UNKNOWN;
      return { ...look, text: t(`status.${text}`) };
    },
    /** The "All" option comes first and has no value. */
    statusList: [
      { label: t('status.all'), value: undefined },
      ...KINDS.map(({ text }, value) => ({ label: t(`status.${text}`), value })),
    ],
  };
};
