const NAME = 'MinioImageCancelledError';

/** Rejects a download that was cancelled because no component uses the image any more. */
export class MinioImageCancelledError extends Error {
  override name = NAME;

  constructor() {
    super('MinIO 图片加载已取消');
  }
}

export const isMinioImageCancelledError = (error: unknown) =>
  error instanceof Error && error.name === NAME;
