/** Reads fake blobs, which carry their own Base64 text. */
class FakeFileReader {
  result = '';
  onload = () => {};

  readAsDataURL({ base64 }: { base64: string }) {
    this.result = `data:;base64,${base64}`;
    this.onload();
  }
}

/** Installs a fake `FileReader` for tests, since Node.js has none. */
export const installFileReader = () => Object.assign(globalThis, { FileReader: FakeFileReader });
