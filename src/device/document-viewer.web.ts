/** Opens the document in a new tab. */
export const openDocument = async (uri: string, type: string) => {
  const typed = async () =>
    URL.createObjectURL(await (await fetch(uri)).blob().then(bytes => new Blob([bytes], { type })));
  const address = /^https?:/.test(uri) ? uri : await typed();
  if (!window.open(address, '_blank')) throw new Error('The browser blocked the new tab');
};
