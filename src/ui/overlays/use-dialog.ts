import { useEffect, useState, useSyncExternalStore } from 'react';
import { Dialog, type DialogContent, type DialogState } from '@/core/overlays/dialog';
import type { OverlaySlot } from '@/core/overlays/slot';

export type DialogControls<Content extends DialogContent> = DialogState<Content> &
  Pick<Dialog<Content>, 'press' | 'dismiss' | 'closed'>;

type Functions<Content> = { show(content: Content): void; hide(): void };

/** Lets a manager open its dialog while the calling container is mounted. */
export function useDialog<Content extends DialogContent>(
  manager: OverlaySlot<Functions<Content>>,
  pause: number,
): DialogControls<Content> {
  const [dialog] = useState(() => new Dialog<Content>(pause));
  const state = useSyncExternalStore(dialog.subscribe, dialog.current);
  useEffect(() => {
    manager.register({ show: dialog.show, hide: dialog.dismiss });
    return () => manager.unregister();
  }, [manager, dialog]);
  return { ...state, press: dialog.press, dismiss: dialog.dismiss, closed: dialog.closed };
}
