import type { TradePreferences } from '@/core/api/user';
import type { useTranslation } from '@/localisation/i18n';

type Translate = ReturnType<typeof useTranslation<'user'>>['t'];

type Option = { key: number; name: string };

type Row = { field: keyof TradePreferences; title: string; options: readonly Option[] };

const MAX_TIMEOUT_H = 24;

/** Rows of the trade preferences, grouped by card. */
export const preferenceRows = (t: Translate): readonly (readonly Row[])[] => {
  const hours = (key: number) => ({ key, name: `${key} ${t('settings.trade.hour')}` });
  const prompt = [
    { key: 1, name: t('settings.trade.open') },
    { key: 2, name: t('settings.trade.close') },
  ];
  return [
    [
      {
        field: 'orderType',
        title: t('settings.trade.labels.orderType'),
        options: [
          { key: 1, name: t('settings.trade.labels.limitPrompt') },
          { key: 2, name: t('settings.trade.labels.marketPrompt') },
        ],
      },
      {
        field: 'priceLimitStart',
        title: t('settings.trade.labels.priceMovementStartTime'),
        options: [
          { ...hours(24), key: 1 },
          { key: 2, name: 'UTC 00:00' },
          { key: 3, name: 'UTC+8 00:00' },
        ],
      },
      {
        field: 'orderTimeout',
        title: t('settings.trade.labels.orderTimeout'),
        options: Array.from({ length: MAX_TIMEOUT_H }, (_, index) => hours(index + 1)),
      },
    ],
    [
      { field: 'limitPrompt', title: t('settings.trade.labels.limitPrompt'), options: prompt },
      { field: 'marketPrompt', title: t('settings.trade.labels.marketPrompt'), options: prompt },
      { field: 'cancelAllPrompt', title: t('settings.trade.labels.cancelOrder'), options: prompt },
    ],
    [
      {
        field: 'indicatorColor',
        title: t('settings.trade.labels.upDownColor'),
        options: [
          { key: 0, name: t('settings.trade.redUpGreenDown') },
          { key: 1, name: t('settings.trade.greenUpRedDown') },
        ],
      },
    ],
  ];
};
