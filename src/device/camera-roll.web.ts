/** Downloads the image. */
export const savePicture = async (uri: string) => {
  const link = document.createElement('a');
  link.href = uri;
  link.download = `varnel-${Date.now()}.png`;
  link.click();
};
