/** Icon in a square of this size. Each part has its starting point and path commands relative to it. */
export type StagePicture = {
  size: number;
  parts: readonly (readonly [x: number, y: number, steps: string])[];
};

/** Icons of the three stages: a ballot paper, a coin and a lightning bolt. */
export const STAGE_PICTURES = {
  vote: {
    size: 14,
    parts: [
      [4, 1, 'h6a3 3 0 0 1 3 3v6a3 3 0 0 1-3 3h-6a3 3 0 0 1-3-3v-6a3 3 0 0 1 3-3z'],
      [3.6, 7.2, 'l1.2-1.2 1.5 1.5 3-3.4 1.2 1.1-4.2 4.7z'],
    ],
  },
  fundraising: {
    size: 16,
    parts: [
      [8, 1.5, 'a6.5 6.5 0 0 1 0 13a6.5 6.5 0 0 1 0-13z'],
      [8, 4.8, 'l3.2 3.2-3.2 3.2-3.2-3.2z'],
    ],
  },
  execution: {
    size: 12,
    parts: [[7.6, 0, 'l-5.8 6.9h3.4l-1 5.1 6-7.2h-3.6z']],
  },
} as const satisfies Record<string, StagePicture>;

/** Path of the icon with its top left corner at the given point. */
export const pictureAt = ({ parts }: StagePicture, left: number, top: number) =>
  parts.map(([x, y, steps]) => `M${left + x} ${top + y}${steps}`).join('');
