import { validateIdCardNumber, validateSgpNric, validateSgpPassport } from '@/core/validators';

/** Papers that prove who somebody is overseas, as the server names them, with the form of their numbers. */
export const OVERSEAS_ID_TYPE_LIST = [
  {
    value: 'CHN01001',
    label: 'user:overseasUserAuth.idTypeList.chinaId',
    isNumber: validateIdCardNumber,
  },
  {
    value: 'GLB03002',
    label: 'user:overseasUserAuth.idTypeList.glbPassport',
    // every country numbers its passports in its own way
    isNumber: () => true,
  },
  {
    value: 'SGP01001',
    label: 'user:overseasUserAuth.idTypeList.sgpNric',
    isNumber: validateSgpNric,
  },
  {
    value: 'SGP02001',
    label: 'user:overseasUserAuth.idTypeList.sgpLicense',
    isNumber: validateSgpNric,
  },
  {
    value: 'SGP03001',
    label: 'user:overseasUserAuth.idTypeList.sgpPassport',
    isNumber: validateSgpPassport,
  },
] as const;

export type OverseasIdType = (typeof OVERSEAS_ID_TYPE_LIST)[number]['value'];

/** Whether a number could be that of such a document. An empty one has its own message. */
export const isDocumentNumber = (number: string, idType: OverseasIdType) =>
  number === '' ||
  OVERSEAS_ID_TYPE_LIST.some(({ value, isNumber }) => value === idType && isNumber(number));
