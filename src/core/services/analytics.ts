/** Product analytics. */
export const analytics = {
  reset: () => {},
};
