import type { ReactNode } from 'react';
import { backButton } from '@/device/back-button';

/** What lies above the navigator, from the bottom. Within one layer the last opened lies on top. */
export const LAYERS = [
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

export type OverlayEntry = {
  id: string;
  layer: Layer;
  element: ReactNode;
  /** Handles the back button while this is the topmost overlay that does. */
  onBack?: () => void;
};

/** All overlays that are drawn now, bottom first, and the one stack of the back button. */
class OverlayLayers {
  private entries: readonly OverlayEntry[] = [];
  private readonly listeners = new Set<() => void>();
  private releaseBack: (() => void) | undefined;

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  };

  readonly current = () => this.entries;

  put(entry: OverlayEntry) {
    const known = this.entries.some(({ id }) => id === entry.id);
    this.entries = known
      ? this.entries.map(old => (old.id === entry.id ? entry : old))
      : [...this.entries, entry].sort((a, b) => LAYERS.indexOf(a.layer) - LAYERS.indexOf(b.layer));
    this.changed(!known);
  }

  remove(id: string) {
    this.entries = this.entries.filter(entry => entry.id !== id);
    this.changed(false);
  }

  private changed(opened: boolean) {
    const asked = this.entries.some(entry => entry.onBack);
    if (opened || !asked) {
      // listening anew puts the overlays before whatever a screen registered meanwhile
      this.releaseBack?.();
      this.releaseBack = undefined;
    }
    if (asked) this.releaseBack ??= backButton.subscribe(this.press);
    this.listeners.forEach(listener => listener());
  }

  private readonly press = () => {
    const top = this.entries.findLast(entry => entry.onBack);
    top?.onBack?.();
    return top !== undefined;
  };
}

export const overlayLayers = new OverlayLayers();
