import { createStore } from 'zustand/vanilla';
import type { TotpShowOptions } from './totp';

type StepUp = {
  options: TotpShowOptions;
  /** Its confirm runs; the popup shows that it waits. */
  running: boolean;
  /** The user closed the popup, or its caller took it away. */
  left: 'cancelled' | 'dismissed' | undefined;
};

type StepUpState = {
  /** Stays while its popup slides out. */
  options: TotpShowOptions | undefined;
  showCount: number;
  visible: boolean;
};

/**
 * The callers that wait for a TOTP code, one after the other. Each ends exactly once: by a confirm that
 * succeeds, or by being cancelled. A confirm that runs decides even after the popup was closed, since its
 * call may have been carried out.
 */
export class StepUps {
  private waiting: StepUp[] = [];
  private readonly store = createStore<StepUpState>(() => ({
    options: undefined,
    showCount: 0,
    visible: false,
  }));

  readonly subscribe = this.store.subscribe;
  readonly current = this.store.getState;

  readonly show = (options: TotpShowOptions) => {
    this.waiting.push({ options, running: false, left: undefined });
    if (!this.current().options) this.next();
  };

  /** Fails as the caller's work does, so that the popup can tell why. */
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

  /** Takes the popup away without telling its caller. */
  readonly dismiss = () => this.leave('dismissed');

  readonly cancelAll = () => {
    const later = this.waiting.splice(1);
    this.cancel();
    later.forEach(({ options }) => options.onCancel?.());
  };

  /** The popup has left the screen. */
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
      showCount: this.current().showCount + 1,
    });
  }
}
