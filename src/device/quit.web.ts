/** Shows an empty page instead. */
export const quitApp = () => window.location.replace('about:blank');
