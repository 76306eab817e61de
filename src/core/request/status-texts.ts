import { i18n } from '@/localisation/i18n';

export enum ERROR_STATUS {
  UNAUTHORIZED = 401,
  FORBIDDEN = 403,
  NOT_FOUND = 404,
  SERVER_ERROR = 500,
  BAD_GATEWAY = 502,
  SERVICE_UNAVAILABLE = 503,
}

const TEXT_KEYS: Readonly<Record<number, string>> = {
  [ERROR_STATUS.UNAUTHORIZED]: 'common:error.unauthorized',
  [ERROR_STATUS.FORBIDDEN]: 'common:error.forbidden',
  [ERROR_STATUS.NOT_FOUND]: 'common:error.notFound',
  [ERROR_STATUS.SERVER_ERROR]: 'common:error.serverError',
  [ERROR_STATUS.BAD_GATEWAY]: 'common:error.serviceUnavailable',
  [ERROR_STATUS.SERVICE_UNAVAILABLE]: 'common:error.serviceUnavailable',
};

/** Error message for an HTTP status, or an empty text if there is none. */
export const getErrorMessage = (status: number) => {
  const key = TEXT_KEYS[status];
  return key ? i18n.text(key) : '';
};

/** Error message for requests without a response. */
export const getDefaultErrorMessage = () => i18n.text('common:error.networkError');
