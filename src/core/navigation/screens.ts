/*
 * Describes one screen by its route name, a function that returns its component when called, and
 * optional native stack options.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { RouteName } from './routes';

export type ScreenEntry = {
  name: RouteName;
  /** Loads the screen's code on demand: `() => require('./FeedbackDetail').FeedbackDetail`. */
  getComponent: () => ComponentType;
  options?: NativeStackNavigationOptions;
};
