/** "ZHIX/QEL" as its base asset, the product, and its quote asset, in which prices are given. */
export const splitPair = (currencyPair: string | null | undefined) => {
  const [base = '', quote = ''] = (currencyPair ?? '').split('/');
  return { base, quote };
};
