const drawing = (strokes: string) =>
  `<svg viewBox="0 0 16 14"><g fill="none" stroke="#E9E8EB" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round">${strokes}</g></svg>`;

/** Icon and label of the buttons that switch between the two views of a project's roadmaps. */
export const VIEWS = {
  card: {
    label: '卡片',
    xml: drawing(
      '<rect x="1" y="1" width="14" height="5" rx="1.5"/><rect x="1" y="8.5" width="14" height="4.5" rx="1.5"/>',
    ),
  },
  ganttChart: {
    label: '甘特图',
    xml: drawing('<path d="M1 1.5h6M5 7h7M9 12.5h6"/>'),
  },
} as const;
