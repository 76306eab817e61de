/** Ids of 19 digits, as the platform gives them out: a number in their place would lose its end. */
export class Ids {
  private last = 1_935_480_127_650_349_100n;

  next() {
    this.last += 7n;
    return String(this.last);
  }
}
