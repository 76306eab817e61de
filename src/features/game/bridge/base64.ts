/** Bytes converted per call, as the number of arguments of a call is limited. */
const SLICE = 32_768;

/** Base64 of the UTF-8 bytes, safe to embed in any script. */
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
