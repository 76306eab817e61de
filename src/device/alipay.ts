import type { Alipay } from './types';

/** The package's own types would switch off those of the browser in the whole project. */
const Sdk = require('@uiw/react-native-alipay') as {
  setAlipaySandbox(sandbox: boolean): void;
  alipay(orderText: string): Promise<{ resultStatus?: string | number } | undefined>;
};

export const alipay: Alipay = {
  useSandbox: sandbox => Sdk.setAlipaySandbox(sandbox),
  pay: async orderText => String((await Sdk.alipay(orderText))?.resultStatus ?? ''),
};
