import type { ReactNode } from 'react';
import { createStore } from 'zustand/vanilla';
import { backButton } from '@/device/back-button';

/** Layers above the navigator, bottom first. Within a layer, the last opened overlay is on top. */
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
  /** Blocks touches, keyboard focus and screen readers for everything below. */
  modal: boolean;
  /** Only waits for an action to finish, such as a dialog with a busy button or a loading toast. */
  waiting: boolean;
  /** Set during the closing animation. */
  leaving: boolean;
  /** Changes when new content replaces the old; the overlay then counts as reopened. */
  content?: unknown;
  /** Called by the back button if no overlay above has such a handler. */
  onBack?: () => void;
};

export type OpenedEntry = OverlayEntry & { opened: number };

/** Popups that need an answer, from the TOTP code upwards. */
const isQuestion = ({ layer, modal, waiting, leaving }: OpenedEntry) =>
  modal && !waiting && !leaving && LAYERS.indexOf(layer) >= LAYERS.indexOf('totp');

/**
 * Sorts overlays from bottom to top. A waiting overlay moves below questions, and below modal ones that opened
 * later: its action may need their result, such as a TOTP code.
 */
export const arrange = (entries: readonly OpenedEntry[]): OpenedEntry[] => {
  const height = (entry: OpenedEntry) => {
    const own = LAYERS.indexOf(entry.layer);
    if (!entry.waiting) return own;
    const needed = entries.filter(
      other => isQuestion(other) || (other.modal && other.opened > entry.opened),
    );
    return Math.min(own, ...needed.map(({ layer }) => LAYERS.indexOf(layer) - 0.5));
  };
  return entries
    .map(entry => ({ entry, height: height(entry) }))
    .sort((a, b) => a.height - b.height || a.entry.opened - b.entry.opened)
    .map(({ entry }) => entry);
};

const FIELDS = ['layer', 'element', 'modal', 'waiting', 'leaving', 'content', 'onBack'] as const;

/** Store of all mounted overlays, bottom first. Passes the back button to the topmost one. */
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

  /** Removes an overlay that failed to render, until it gets new content. */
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
    const handlesBack = entries.some(entry => entry.onBack);
    if (opened || !handlesBack) {
      // resubscribes, because the latest subscriber is called first and a screen may have subscribed
      // since
      this.releaseBack?.();
      this.releaseBack = undefined;
    }
    if (handlesBack) this.releaseBack ??= backButton.subscribe(this.press);
    this.store.setState(arrange(entries), true);
  }

  private readonly press = () => {
    const top = this.current().findLast(entry => entry.onBack);
    top?.onBack?.();
    return top !== undefined;
  };
}

export const overlayLayers = new OverlayLayers();
