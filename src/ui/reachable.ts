/** Props that keep touches, keyboard focus and screen readers away from covered or off-screen views. */
export const reachable = (isReachable: boolean) => ({
  'aria-hidden': !isReachable,
  inert: !isReachable,
});
