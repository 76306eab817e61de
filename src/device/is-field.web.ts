export const isField = (target: unknown) =>
  target instanceof HTMLElement && target.matches('input, textarea, [contenteditable]');
