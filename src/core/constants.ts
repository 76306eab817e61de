/** Height of the top bar, without the status bar. */
export const NAVIGATION_BAR_HEIGHT = 44;

/** Number of digits of a verification code. */
export const CODE_LENGTH = 6;

/** Minimum time between two verification codes. */
export const RESEND_PAUSE_S = 60;

/** Asset code of the platform token. */
export const ASSET_CODE_QEL = 'QEL';

/** Prefix of the platform server's API paths. */
export const API_URL_PREFIX = '/admin';
