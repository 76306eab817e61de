import {
  formatWithThousands,
  getFormattedNumberParts,
  toFixedTrim,
  toNumber,
  type Amount,
} from '@/core/formats/numbers';
import type { InvestAsset } from '../api';

/** What the platform pays in where a record names no other unit. */
export const POW = 'PoW';

/** The unit of points, as records carry it in every language. */
export const POINTS = '积分';

const GAME_ASSET_UNITS = ['POW', 'QEL', 'POINT', 'POINTS', POINTS];

/** Game assets are shown in the compact form, in whatever case the unit is written. */
export const isGameAssetUnit = (unit: string | null | undefined) =>
  GAME_ASSET_UNITS.includes((unit ?? '').toUpperCase());

const plus = (number: number) => (number > 0 ? '+' : '');

/** "+1.23K". The plus sign is for what was received. */
export const formatGameAssetAmount = (value: Amount, signed = false) => {
  const number = toNumber(value);
  const { formattedValue, unit } = getFormattedNumberParts(number);
  return (signed ? plus(number) : '') + formattedValue + unit;
};

/** The amount of a record, always with its sign. */
export const formatRecordAmount = (amount: number, unit: string) =>
  isGameAssetUnit(unit)
    ? formatGameAssetAmount(amount, true)
    : plus(amount) + formatWithThousands(toFixedTrim(amount));

/** "-12.5 PoW / -3 QEL" */
export const formatInvestAssets = (assets: readonly InvestAsset[]) =>
  assets
    .map(
      ({ amount, assetCode }) =>
        `${formatRecordAmount(toNumber(amount), assetCode)} ${assetCode || POW}`,
    )
    .join(' / ');

/** Money to the second decimal: "1,234.50". */
export const formatInvestMoney = (value: Amount) => formatWithThousands(toNumber(value).toFixed(2));
