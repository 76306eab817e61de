/** Favourite products by account. */
export class Favourites {
  private readonly marked = new Map<string, Set<string>>();

  has(accountId: string, code: string) {
    return this.marked.get(accountId)?.has(code) ?? false;
  }

  add(accountId: string, code: string) {
    this.marked.set(accountId, new Set(this.marked.get(accountId)).add(code));
  }

  remove(accountId: string, code: string) {
    this.marked.get(accountId)?.delete(code);
  }
}
