const DEFAULT_PORT = /^(https:\/\/[^/]+):443$|^(http:\/\/[^/]+):80$/;

/** "https://host:port" of an address, without the port that goes without saying; else an empty text. */
export const originOf = (address: string) => {
  const [origin = ''] = /^[a-z][a-z0-9+.-]*:\/\/[^/?#\\]+/i.exec(address) ?? [];
  // what stands before "@" names a user, not the host
  return origin
    .replace(/\/\/[^@]*@/, '//')
    .toLowerCase()
    .replace(DEFAULT_PORT, '$1$2');
};
