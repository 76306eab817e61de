/*
 * Maps an area to a function that loads its component, not to the component itself. The require
 * inside runs when that function is called, so a module and its imports are evaluated only once
 * they are asked for. Later calls give the same component, because loaded modules are cached.
 */
import type { ComponentType } from 'react';

/** The building blocks by area, each shown in all its states. One line an area. */
export const SECTIONS: Readonly<Record<string, () => ComponentType>> = {
  // The path has to be a literal, since Metro resolves require while bundling. The property after
  // it must match the export exactly, as require returns an untyped value.
  Decorations: () => require('./Decorations').Decorations,
  Icons: () => require('./Icons').Icons,
  Pages: () => require('./Pages').Pages,
  Pictures: () => require('./Pictures').Pictures,
  Media: () => require('./Media').Media,
  Buttons: () => require('./Buttons').Buttons,
  Inputs: () => require('./Inputs').Inputs,
  Requests: () => require('./Requests').Requests,
  Alerts: () => require('./Alerts').Alerts,
  Boxes: () => require('./Boxes').Boxes,
  Passwords: () => require('./Passwords').Passwords,
  Popups: () => require('./Popups').Popups,
  Sheets: () => require('./Sheets').Sheets,
  Toasts: () => require('./Toasts').Toasts,
  Updates: () => require('./Updates').Updates,
  Codes: () => require('./Codes').Codes,
  TabBars: () => require('./TabBars').TabBars,
  Widgets: () => require('./Widgets').Widgets,
  Avatars: () => require('./Avatars').Avatars,
  Motion: () => require('./Motion').Motion,
  Searches: () => require('./Searches').Searches,
  Calendars: () => require('./Calendars').Calendars,
  Forms: () => require('./Forms').Forms,
  Keyboards: () => require('./Keyboards').Keyboards,
};
