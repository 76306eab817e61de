/** Generates ids of 19 digits, which a JavaScript number could not hold exactly. */
export class Ids {
  private last = 1_935_480_127_650_349_100n;

  next() {
    this.last += 7n;
    return String(this.last);
  }
}
