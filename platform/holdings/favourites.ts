/** The products that each account has marked. */
export class Favourites {
  private readonly marked = new Map<string, Set<string>>();

  /** Newest last. */
  of(accountId: string): readonly string[] {
    return [...(this.marked.get(accountId) ?? [])];
  }

  has(accountId: string, code: string) {
    return this.marked.get(accountId)?.has(code) ?? false;
  }

  add(accountId: string, code: string) {
    this.marked.set(accountId, new Set([...this.of(accountId), code]));
  }

  remove(accountId: string, code: string) {
    this.marked.get(accountId)?.delete(code);
  }
}
