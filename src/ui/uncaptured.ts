import { browserStyle } from '@/device/browser-style';

/** Excludes a view and its content from analytics: by the prop on phones, by the class name in browsers. */
export const UNCAPTURED = {
  'ph-no-capture': true,
  style: browserStyle({ $$css: true, mark: 'ph-no-capture' }),
};
