/** A button of a dialog, as far as the dialog's course depends on it. */
export type DialogButton = {
  /** May finish later. Yields false to keep the dialog open. */
  onPress?: () => unknown;
  /** Runs after the dialog has closed. */
  onPressAfterClose?: () => void;
};

export type DialogContent = {
  /** The dialog was left without a button: by the back button, or because other content took its place. */
  onDismiss?: () => void;
};

export type DialogState<Content> = {
  /** Stays while the dialog fades out. */
  content: Content | undefined;
  /** Counts the contents shown. */
  turn: number;
  open: boolean;
  /** The buttons whose actions go on. */
  running: readonly DialogButton[];
};

/**
 * The course of a dialog that anything may open at any moment. A press ends only the content that its
 * button belongs to: what was shown meanwhile stays, or opens again when the dialog is fading out.
 */
export class Dialog<Content extends DialogContent> {
  private state: DialogState<Content> = { content: undefined, turn: 0, open: false, running: [] };
  private readonly listeners = new Set<() => void>();
  private afterClose: (() => void)[] = [];

  /** `pause`: milliseconds between the end of the closing and what follows it. */
  constructor(private readonly pause: number) {}

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  };

  readonly current = () => this.state;

  readonly show = (content: Content) => {
    const { content: replaced, open, running, turn } = this.state;
    // a running button answers for its content by itself
    if (open && !running.length) this.follow(replaced?.onDismiss);
    this.change({ content, turn: turn + 1, open: true, running: [] });
    this.leave();
  };

  readonly press = async (button: DialogButton) => {
    const { turn, open, running } = this.state;
    if (!open || running.includes(button)) return;
    if (button.onPress) {
      this.change({ running: [...running, button] });
      try {
        if ((await button.onPress()) === false) return;
      } finally {
        this.change({ running: this.state.running.filter(other => other !== button) });
      }
    }
    this.close(turn, button.onPressAfterClose);
  };

  /** Closes without a button. */
  readonly dismiss = () => {
    const { content, open, turn } = this.state;
    if (open) this.close(turn, content?.onDismiss);
  };

  /** The dialog has faded out. */
  readonly closed = () => {
    if (this.state.open) return;
    this.change({ content: undefined });
    this.leave();
  };

  private close(turn: number, after: (() => void) | undefined) {
    this.follow(after);
    if (turn === this.state.turn && this.state.open) this.change({ open: false });
    else if (turn !== this.state.turn || !this.state.content) this.leave();
  }

  private follow(after: (() => void) | undefined) {
    if (after) this.afterClose.push(after);
  }

  private leave() {
    const ended = this.afterClose;
    this.afterClose = [];
    if (ended.length) setTimeout(() => ended.forEach(after => after()), this.pause);
  }

  private change(part: Partial<DialogState<Content>>) {
    this.state = { ...this.state, ...part };
    this.listeners.forEach(listener => listener());
  }
}
