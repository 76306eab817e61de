/** As many bytes as one call takes. */
const SLICE = 32_768;

/** The text's UTF-8 bytes in Base64, which any script can hold. */
export const utf8ToBase64 = (text: string) => {
  const bytes = new TextEncoder().encode(text);
  let binary = '';
  for (let start = 0; start < bytes.length; start += SLICE) {
    binary += String.fromCharCode(...bytes.subarray(start, start + SLICE));
  }
  return btoa(binary);
};

export const base64ToUtf8 = (encoded: string) => {
  const binary = atob(encoded.replace(/[^A-Za-z0-9+/]/g, ''));
  return new TextDecoder().decode(Uint8Array.from(binary, character => character.charCodeAt(0)));
};
