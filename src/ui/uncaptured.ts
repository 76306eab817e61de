/** Analytics skips whatever lies inside: by the property on phones, by the class in browsers. */
export const UNCAPTURED = {
  'ph-no-capture': true,
  style: { $$css: true, mark: 'ph-no-capture' } as object,
};
