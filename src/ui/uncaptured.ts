/** Excludes a view and its content from analytics: by the prop on phones, by the class name in browsers. */
export const UNCAPTURED = {
  'ph-no-capture': true,
  style: { $$css: true, mark: 'ph-no-capture' } as object,
};
