/** Push notifications, addressed to the user by alias. */
export const JPushService = {
  deleteAlias: () => {},
};
