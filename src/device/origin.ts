const DEFAULT_PORT = /^(https:\/\/[^/]+):443$|^(http:\/\/[^/]+):80$/;

/** Origin of an address ("https://host:port") without the default port; empty if there is none. */
export const originOf = (address: string) => {
  const [origin = ''] = /^[a-z][a-z0-9+.-]*:\/\/[^/?#\\]+/i.exec(address) ?? [];
  // strip the user info before "@"
  return origin
    .replace(/\/\/[^@]*@/, '//')
    .toLowerCase()
    .replace(DEFAULT_PORT, '$1$2');
};
