/** Height of the app's own top bar, without the status-bar inset. */
export const NAVIGATION_BAR_HEIGHT = 44;

/** Asset code of the platform token. */
export const ASSET_CODE_QEL = 'QEL';

/** Stands before every platform-server path. */
export const API_URL_PREFIX = '/admin';
