const drawing = (width: number, height: number, strokes: string) =>
  `<svg viewBox="0 0 ${width} ${height}"><g fill="none" stroke="#FFFFFF" stroke-width="1.4" stroke-linecap="round" stroke-linejoin="round">${strokes}</g></svg>`;

/** Icons of buttons, with their size. */
export const MARKS = {
  disagree: {
    width: 14,
    height: 14,
    xml: drawing(14, 14, '<circle cx="7" cy="7" r="6"/><path d="M5 5l4 4M9 5l-4 4"/>'),
  },
  agree: {
    width: 14,
    height: 14,
    xml: drawing(14, 14, '<circle cx="7" cy="7" r="6"/><path d="M4.3 7.2l1.9 1.9 3.5-3.9"/>'),
  },
  vote: {
    width: 14,
    height: 14,
    xml: drawing(14, 14, '<path d="M4.5 6.5H1.6V13h10.8V6.5H9.5M4.5 9.5h5M4.5 6.5V1h5v5.5z"/>'),
  },
  putIn: {
    width: 14,
    height: 15,
    xml: drawing(
      14,
      15,
      '<path d="M7 1v7.5M4 5.8l3 3 3-3M1 9v4a1 1 0 0 0 1 1h10a1 1 0 0 0 1-1V9"/>',
    ),
  },
  chosen: {
    width: 22,
    height: 22,
    xml: '<svg viewBox="0 0 22 22"><path fill-rule="evenodd" d="M11 1a10 10 0 1 0 0 20 10 10 0 0 0 0-20zM16 8.3l-6 6.5a1 1 0 0 1-1.4 0l-2.9-2.9a1 1 0 0 1 1.4-1.4l2.1 2.1 5.3-5.7a1 1 0 0 1 1.5 1.4z" fill="#FFFFFF"/></svg>',
  },
} as const;

export type Mark = keyof typeof MARKS;
