/** What a help tool may keep for this run of the app; the tool that clears the caches empties it. */
export const cacheFile = new Map<string, unknown>();
