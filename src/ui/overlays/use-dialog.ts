import { useEffect, useState, useSyncExternalStore } from 'react';
import { onOverlaysClose } from '@/core/overlays/close-all';
import { Dialog, type DialogContent } from '@/core/overlays/dialog';
import type { OverlaySlot } from '@/core/overlays/slot';

type Functions<Content> = { show(content: Content): void; hide(): void };

/** Connects a dialog manager to the calling container. `frame` holds the props for its `DialogFrame`. */
export function useDialog<Content extends DialogContent>(
  manager: OverlaySlot<Functions<Content>>,
  pause: number,
) {
  const [dialog] = useState(() => new Dialog<Content>(pause));
  const { content, openCount, open, running } = useSyncExternalStore(
    dialog.subscribe,
    dialog.current,
  );
  useEffect(() => {
    manager.register({ show: dialog.show, hide: dialog.dismiss });
    const stop = onOverlaysClose(dialog.dismiss);
    return () => {
      stop();
      manager.unregister();
    };
  }, [manager, dialog]);

  const { press, dismiss, closed } = dialog;
  const frame = {
    role: 'alertdialog' as const,
    visible: open,
    openCount,
    waiting: running.length > 0,
    onBack: dismiss,
    onClosed: closed,
  };
  return { content, running, press, dismiss, frame };
}
