/**
 * Where a manager meets its container: the container, mounted once, puts its functions in and takes
 * them out when it is removed. A call without a container only logs a warning.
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
