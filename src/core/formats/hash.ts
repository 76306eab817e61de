/** Short hash of a text for cache keys and file names. Not suitable for security. */
export const simpleHash = (text: string) => {
  let hash = 0;
  for (let place = 0; place < text.length; place += 1) {
    hash = (Math.imul(31, hash) + text.charCodeAt(place)) | 0;
  }
  return Math.abs(hash).toString(36);
};
