/**
 * Connects a manager, which any code can call, to the React component that renders its overlay. The component
 * registers its functions while it is mounted; before that, calls only log a warning.
 */
export class OverlaySlot<Functions extends object> {
  private functions: Functions | undefined;

  constructor(private readonly container: string) {}

  register(functions: Functions) {
    this.functions = functions;
  }

  unregister() {
    this.functions = undefined;
  }

  get current(): Functions | undefined {
    if (!this.functions) console.warn(`${this.container} is not mounted.`);
    return this.functions;
  }
}
