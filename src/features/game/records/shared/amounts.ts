import {
  formatWithThousands,
  getFormattedNumberParts,
  toFixedTrim,
  toNumber,
  type Amount,
} from '@/core/formats/numbers';
import type { InvestAsset } from '../api';

/** Unit of records that name none. */
export const POW = 'PoW';

/** Unit of points. The server sends it in Chinese in every language. */
export const POINTS = '积分';

const GAME_ASSET_UNITS = ['POW', 'QEL', 'POINT', 'POINTS', POINTS];

/** Units with compact amounts. Upper and lower case are equal. */
export const isGameAssetUnit = (unit: string | null | undefined) =>
  GAME_ASSET_UNITS.includes((unit ?? '').toUpperCase());

const plus = (number: number) => (number > 0 ? '+' : '');

/** Compact amount such as "1.23K". With `signed`, positive amounts get a plus sign. */
export const formatGameAssetAmount = (value: Amount, signed = false) => {
  const number = toNumber(value);
  const { formattedValue, unit } = getFormattedNumberParts(number);
  return (signed ? plus(number) : '') + formattedValue + unit;
};

/** Signed amount of a record, in the format of its unit. */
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

/** Money with two decimals: "1,234.50". */
export const formatInvestMoney = (value: Amount) => formatWithThousands(toNumber(value).toFixed(2));
