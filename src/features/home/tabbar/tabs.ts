/*
 * Defines the tabs that the bar draws. Each `name` must equal its route's name, because the bar
 * compares the two to decide whether a tab is shown and focused.
 */
import type { ComponentType } from 'react';
import type { TabName } from '@/core/navigation/routes';
import type { LabelKey } from '@/localisation/i18n';

type Tab = {
  name: TabName;
  label: LabelKey;
  /** Feature flag that shows the tab; tabs without one are always shown. */
  page?: 'markets' | 'community';
  /**
   * `require` sits inside the function, so importing this list does not load the screens; a module
   * loads when its function is first called.
   */
  getComponent: () => ComponentType;
};

/** Tabs from left to right. */
export const TABS: readonly Tab[] = [
  { name: 'Home', label: 'tabbar:tabbar.home', getComponent: () => require('../feed/Home').Home },
  {
    name: 'Markets',
    label: 'tabbar:tabbar.markets',
    page: 'markets',
    getComponent: () => require('../markets/Markets').Markets,
  },
  {
    name: 'Community',
    label: 'tabbar:tabbar.community',
    page: 'community',
    getComponent: () => require('@/features/community/shared/tab/Community').Community,
  },
  {
    name: 'PersonalCenter',
    label: 'tabbar:tabbar.account',
    getComponent: () => require('../centre/PersonalCenter').PersonalCenter,
  },
];
