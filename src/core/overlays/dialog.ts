import { createStore } from 'zustand/vanilla';

/** Callbacks of a dialog button. */
export type DialogButton = {
  /**
   * Can be async; the dialog closes afterwards, unless it returns false. `isWanted` returns false once the user
   * has left the dialog: check it right before a request that can't be undone. `isOpen` also returns false once
   * new content has replaced the dialog.
   */
  onPress?: (isWanted: () => boolean, isOpen: () => boolean) => unknown;
  onPressAfterClose?: () => void;
};

export type DialogContent = {
  /** Called if the dialog closes without a button: by the back button, or because new content replaced it. */
  onDismiss?: () => void;
};

type DialogState<Content> = {
  /** Kept during the closing animation. */
  content: Content | undefined;
  /** Number of times the dialog was opened. */
  openCount: number;
  open: boolean;
  /** Buttons whose `onPress` is still running. */
  running: readonly DialogButton[];
};

/**
 * State of a dialog that any code can open at any time. A button only closes the content that it belongs to:
 * if new content was shown while its action was running, that content stays open.
 */
export class Dialog<Content extends DialogContent> {
  private readonly store = createStore<DialogState<Content>>(() => ({
    content: undefined,
    openCount: 0,
    open: false,
    running: [],
  }));
  private afterClose: (() => void)[] = [];
  /** Contents whose final callback was called or is scheduled, since each gets only one. */
  private readonly answered = new WeakSet<Content>();
  /** Contents that the user has closed, as opposed to those replaced by new content. */
  private readonly left = new WeakSet<Content>();

  /** `callbackDelayMs`: time between the end of the closing animation and the callbacks. */
  constructor(private readonly callbackDelayMs: number) {}

  readonly subscribe = this.store.subscribe;
  readonly current = this.store.getState;

  readonly show = (content: Content) => {
    this.abandon();
    this.store.setState({
      content,
      openCount: this.current().openCount + 1,
      open: true,
      running: [],
    });
    this.runCallbacks();
  };

  readonly press = async (button: DialogButton) => {
    const { content, openCount, open, running } = this.current();
    if (!content || !open || running.includes(button)) return;
    if (button.onPress) {
      const isWanted = () => !this.left.has(content);
      const isOpen = () => this.current().open && this.current().openCount === openCount;
      let stays = true;
      this.store.setState({ running: [...running, button] });
      try {
        stays = (await button.onPress(isWanted, isOpen)) === false;
      } finally {
        const stillRunning = this.current().running.filter(other => other !== button);
        this.store.setState({ running: stillRunning });
        if (stays && !isOpen()) this.close(openCount, this.dismissal(content));
      }
      if (stays) return;
    }
    this.answered.add(content);
    this.close(openCount, button.onPressAfterClose);
  };

  /** Closes the dialog without a button press. */
  readonly dismiss = () => {
    this.abandon();
    this.close(this.current().openCount);
  };

  /** Called when the closing animation has ended. */
  readonly closed = () => {
    if (this.current().open) return;
    this.store.setState({ content: undefined });
    this.runCallbacks();
  };

  /** Schedules `onDismiss` of the current content, unless a button's action is running, which decides the outcome. */
  private abandon() {
    const { content, open, running } = this.current();
    if (content && open && !running.length) this.schedule(this.dismissal(content));
  }

  private dismissal(content: Content) {
    if (this.answered.has(content)) return undefined;
    this.answered.add(content);
    return content.onDismiss;
  }

  private close(openCount: number, after?: () => void) {
    const now = this.current();
    this.schedule(after);
    if (openCount === now.openCount && now.open) {
      if (now.content) this.left.add(now.content);
      this.store.setState({ open: false });
    } else if (openCount !== now.openCount || !now.content) this.runCallbacks();
  }

  private schedule(after: (() => void) | undefined) {
    if (after) this.afterClose.push(after);
  }

  private runCallbacks() {
    const ended = this.afterClose;
    this.afterClose = [];
    if (ended.length) setTimeout(() => ended.forEach(after => after()), this.callbackDelayMs);
  }
}
