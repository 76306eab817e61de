import type { ReactNode } from 'react';
import { createStore } from 'zustand/vanilla';
import { backButton } from '@/device/back-button';

/** What lies above the navigator, from the bottom. Within one layer the last opened lies on top. */
const LAYERS = [
  'sheet',
  'cashier',
  'preview',
  'update',
  'action',
  'select',
  'totp',
  'alert',
  'message',
  'toast',
] as const;

export type Layer = (typeof LAYERS)[number];

type OverlayEntry = {
  id: string;
  layer: Layer;
  element: ReactNode;
  /** Takes the whole screen: nothing below can be touched, focused or read out. */
  modal: boolean;
  /** Only waits for work that goes on: a dialog whose button runs, a loading toast. */
  waiting: boolean;
  /** On its way out. */
  leaving: boolean;
  /** Changes when other content takes the place of the old: the overlay then counts as reopened. */
  content?: unknown;
  /** Handles the back button while this is the topmost overlay that does. */
  onBack?: () => void;
};

export type OpenedEntry = OverlayEntry & { opened: number };

/**
 * The overlays from the bottom to the top. One that waits steps behind whatever opened after it: its work
 * may need that very answer, such as a TOTP code.
 */
export const arrange = (entries: readonly OpenedEntry[]): OpenedEntry[] => {
  const height = (entry: OpenedEntry) => {
    const own = LAYERS.indexOf(entry.layer);
    if (!entry.waiting) return own;
    const later = entries.filter(({ modal, opened }) => modal && opened > entry.opened);
    return Math.min(own, ...later.map(({ layer }) => LAYERS.indexOf(layer) - 0.5));
  };
  return entries
    .map(entry => ({ entry, height: height(entry) }))
    .sort((a, b) => a.height - b.height || a.entry.opened - b.entry.opened)
    .map(({ entry }) => entry);
};

const FIELDS = ['layer', 'element', 'modal', 'waiting', 'leaving', 'content', 'onBack'] as const;

/** All overlays that are rendered now, bottom first, and the one stack of the back button. */
class OverlayLayers {
  private readonly store = createStore<readonly OpenedEntry[]>(() => []);
  private releaseBack: (() => void) | undefined;
  private count = 0;
  private readonly broken = new Map<string, unknown>();

  readonly subscribe = this.store.subscribe;
  readonly current = this.store.getState;

  put(entry: OverlayEntry) {
    if (this.broken.has(entry.id) && this.broken.get(entry.id) === entry.content) return;
    this.broken.delete(entry.id);
    const entries = this.current();
    const known = entries.find(({ id }) => id === entry.id);
    if (known && FIELDS.every(field => known[field] === entry[field])) return;
    const opened = known && known.content === entry.content ? known.opened : ++this.count;
    const others = entries.filter(other => other !== known);
    this.changed([...others, { ...entry, opened }], opened !== known?.opened);
  }

  /** What cannot be rendered takes no part until other content takes its place. */
  drop(id: string) {
    const broken = this.current().find(entry => entry.id === id);
    if (!broken) return;
    this.broken.set(id, broken.content);
    this.remove(id);
    broken.onBack?.();
  }

  remove(id: string) {
    this.changed(
      this.current().filter(entry => entry.id !== id),
      false,
    );
  }

  private changed(entries: readonly OpenedEntry[], opened: boolean) {
    const asked = entries.some(entry => entry.onBack);
    if (opened || !asked) {
      // listening again puts the overlays before whatever a screen registered meanwhile
      this.releaseBack?.();
      this.releaseBack = undefined;
    }
    if (asked) this.releaseBack ??= backButton.subscribe(this.press);
    this.store.setState(arrange(entries), true);
  }

  private readonly press = () => {
    const top = this.current().findLast(entry => entry.onBack);
    top?.onBack?.();
    return top !== undefined;
  };
}

export const overlayLayers = new OverlayLayers();
