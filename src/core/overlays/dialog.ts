import { createStore } from 'zustand/vanilla';

/** A button of a dialog, as far as the dialog's course depends on it. */
export type DialogButton = {
  /**
   * May finish later. Yields false to keep the dialog open. `isWanted` turns false when the user leaves the
   * dialog meanwhile: ask it right before the call that cannot be taken back.
   */
  onPress?: (isWanted: () => boolean) => unknown;
  /** Runs after the dialog has closed. */
  onPressAfterClose?: () => void;
};

export type DialogContent = {
  /** No button has ended the dialog: it was left by the back button, or other content took its place. */
  onDismiss?: () => void;
};

type DialogState<Content> = {
  /** Stays while the dialog fades out. */
  content: Content | undefined;
  /** Counts the contents shown. */
  showCount: number;
  open: boolean;
  /** The buttons whose actions go on. */
  running: readonly DialogButton[];
};

/**
 * The course of a dialog that anything may open at any moment. A press ends only the content that its
 * button belongs to: what was shown meanwhile stays, or opens again when the dialog is fading out.
 */
export class Dialog<Content extends DialogContent> {
  private readonly store = createStore<DialogState<Content>>(() => ({
    content: undefined,
    showCount: 0,
    open: false,
    running: [],
  }));
  private afterClose: (() => void)[] = [];
  /** Contents whose owner has heard, or will hear, how they ended. */
  private readonly answered = new WeakSet<Content>();
  /** Contents that were closed; those that gave way to another are not among them. */
  private readonly left = new WeakSet<Content>();

  /** `pause`: milliseconds between the end of the closing and what follows it. */
  constructor(private readonly pause: number) {}

  readonly subscribe = this.store.subscribe;
  readonly current = this.store.getState;

  readonly show = (content: Content) => {
    this.abandon();
    this.store.setState({
      content,
      showCount: this.current().showCount + 1,
      open: true,
      running: [],
    });
    this.leave();
  };

  readonly press = async (button: DialogButton) => {
    const { content, showCount, open, running } = this.current();
    if (!content || !open || running.includes(button)) return;
    if (button.onPress) {
      let stays = true;
      this.store.setState({ running: [...running, button] });
      try {
        stays = (await button.onPress(() => !this.left.has(content))) === false;
      } finally {
        const now = this.current();
        this.store.setState({ running: now.running.filter(other => other !== button) });
        const left = showCount !== now.showCount || !now.open;
        if (stays && left) this.close(showCount, this.dismissal(content));
      }
      if (stays) return;
    }
    this.answered.add(content);
    this.close(showCount, button.onPressAfterClose);
  };

  /** Closes without a button. */
  readonly dismiss = () => {
    this.abandon();
    this.close(this.current().showCount);
  };

  /** The dialog has faded out. */
  readonly closed = () => {
    if (this.current().open) return;
    this.store.setState({ content: undefined });
    this.leave();
  };

  /** No button ends what is shown, unless the action of one goes on: it then answers by its outcome. */
  private abandon() {
    const { content, open, running } = this.current();
    if (content && open && !running.length) this.follow(this.dismissal(content));
  }

  private dismissal(content: Content) {
    if (this.answered.has(content)) return undefined;
    this.answered.add(content);
    return content.onDismiss;
  }

  private close(showCount: number, after?: () => void) {
    const now = this.current();
    this.follow(after);
    if (showCount === now.showCount && now.open) {
      if (now.content) this.left.add(now.content);
      this.store.setState({ open: false });
    } else if (showCount !== now.showCount || !now.content) this.leave();
  }

  private follow(after: (() => void) | undefined) {
    if (after) this.afterClose.push(after);
  }

  private leave() {
    const ended = this.afterClose;
    this.afterClose = [];
    if (ended.length) setTimeout(() => ended.forEach(after => after()), this.pause);
  }
}
