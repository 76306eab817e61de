/** Error that the developer can fix, shown as one sentence without a stack trace. */
export class Problem extends Error {
  override name = 'Problem';
}
