/** Height of the top bar, without the status bar. */
export const NAVIGATION_BAR_HEIGHT = 44;

/** Asset code of the platform token. */
export const ASSET_CODE_QEL = 'QEL';

/** Prefix of the platform server's API paths. */
export const API_URL_PREFIX = '/admin';
