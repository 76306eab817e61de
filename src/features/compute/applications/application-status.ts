import { useTranslation } from '@/localisation/i18n';
import type { StatusType } from '@/ui/widgets/StatusTag';

export const STATUS = { waits: 0, quoted: 1, completed: 3, cancelled: 4, rejected: 2 } as const;

type Kind = {
  text: 'wait_quote' | 'quoted' | 'rejected' | 'completed' | 'cancelled' | 'timeout' | 'unknown';
  type: StatusType;
  /** In place of the colour of the type. */
  color?: string;
};

/** In the order of their numbers. */
const KINDS: readonly Kind[] = [
  { text: 'wait_quote', type: 'wait' },
  { text: 'quoted', type: 'default' },
  { text: 'rejected', type: 'failed' },
  { text: 'completed', type: 'success' },
  { text: 'cancelled', type: 'reject' },
  { text: 'timeout', type: 'wait', color: '#FFA500' },
];

const UNKNOWN: Kind = { text: 'unknown', type: 'default' };

/** How applications stand, in words and colours, and the choices of a filter. */
export const useComputeApplyStatus = () => {
  const { t } = useTranslation('compute');
  return {
    getStatusItem: (status: number | null | undefined) => {
      const { text, ...look } = KINDS[status ?? -1] ?? UNKNOWN;
      return { ...look, text: t(`status.${text}`) };
    },
    /** First all of them, without a value. */
    statusList: [
      { label: t('status.all'), value: undefined },
      ...KINDS.map(({ text }, value) => ({ label: t(`status.${text}`), value })),
    ],
  };
};
