/** The browser tab shows an empty page in place of a closed app. */
export const quitApp = () => window.location.replace('about:blank');
