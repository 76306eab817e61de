/** Reads what a test calls bytes: a record with its own Base64. */
class FakeFileReader {
  result = '';
  onload = () => {};

  readAsDataURL({ base64 }: { base64: string }) {
    this.result = `data:;base64,${base64}`;
    this.onload();
  }
}

/** For tests: stands in for the reader that phones have. */
export const installFileReader = () => Object.assign(globalThis, { FileReader: FakeFileReader });
