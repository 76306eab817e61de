import { validateIdCardNumber, validateSgpNric, validateSgpPassport } from '@/core/validators';

/** Document types accepted overseas, with the server's codes and the validators of their numbers. */
export const OVERSEAS_ID_TYPE_LIST = [
  {
    value: 'CHN01001',
    label: 'user:overseasUserAuth.idTypeList.chinaId',
    isNumber: validateIdCardNumber,
  },
  {
    value: 'GLB03002',
    label: 'user:overseasUserAuth.idTypeList.glbPassport',
    // passport numbers have no common format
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

/** Validates a number for its document type. Allows an empty one, which `required` refuses. */
export const isDocumentNumber = (number: string, idType: OverseasIdType) =>
  number === '' ||
  OVERSEAS_ID_TYPE_LIST.some(({ value, isNumber }) => value === idType && isNumber(number));
