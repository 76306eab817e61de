import { createStore } from 'zustand/vanilla';
import type { TotpShowOptions } from './totp';

type StepUp = {
  options: TotpShowOptions;
  /** Set while `onConfirm` is running. */
  running: boolean;
  /** How the popup was closed: by the user or by its caller. */
  left: 'cancelled' | 'dismissed' | undefined;
};

type StepUpState = {
  /** Kept during the closing animation. */
  options: TotpShowOptions | undefined;
  openCount: number;
  visible: boolean;
};

/**
 * Queue of callers that need a TOTP code, shown one at a time. Each ends exactly once, by a successful
 * `onConfirm` or by `onCancel`. If the popup is closed while `onConfirm` is running, its result still decides,
 * since the request may have reached the server.
 */
export class StepUps {
  private waiting: StepUp[] = [];
  private readonly store = createStore<StepUpState>(() => ({
    options: undefined,
    openCount: 0,
    visible: false,
  }));

  readonly subscribe = this.store.subscribe;
  readonly current = this.store.getState;

  readonly show = (options: TotpShowOptions) => {
    this.waiting.push({ options, running: false, left: undefined });
    if (!this.current().options) this.next();
  };

  /** Rejects if `onConfirm` does, so that the popup can show the error. */
  readonly confirm = async (code: string) => {
    const [step] = this.waiting;
    if (!step || step.left || step.running) return;
    step.running = true;
    try {
      await step.options.onConfirm(code);
    } catch (refusal) {
      step.running = false;
      if (!step.left) throw refusal;
      if (step.left === 'cancelled') step.options.onCancel?.();
      return;
    }
    if (!step.left) this.leave('dismissed');
  };

  readonly cancel = () => this.leave('cancelled');

  /** Closes the popup without calling `onCancel`. */
  readonly dismiss = () => this.leave('dismissed');

  readonly cancelAll = () => {
    const later = this.waiting.splice(1);
    this.cancel();
    later.forEach(({ options }) => options.onCancel?.());
  };

  /** Called when the closing animation has ended. */
  readonly closed = () => {
    if (this.current().visible) return;
    this.waiting.shift();
    this.next();
  };

  private leave(how: NonNullable<StepUp['left']>) {
    const [step] = this.waiting;
    if (!step || step.left) return;
    step.left = how;
    this.store.setState({ visible: false });
    if (how === 'cancelled' && !step.running) step.options.onCancel?.();
  }

  private next() {
    const [step] = this.waiting;
    this.store.setState({
      options: step?.options,
      visible: step !== undefined,
      openCount: this.current().openCount + 1,
    });
  }
}
