type Chart = {
  points: readonly { x: number; y: number }[];
  colour: string;
  height: number;
  /** Opacity of the filled area at its top, as two hexadecimal digits. */
  opacity: string;
  lineWidth: number;
};

/** Draws a line with a gradient below it. */
export const drawLineChart = (
  pen: CanvasRenderingContext2D,
  { points, colour, height, opacity, lineWidth }: Chart,
) => {
  const trace = () => {
    pen.beginPath();
    points.forEach(({ x, y }) => pen.lineTo(x, y));
  };
  const gradient = pen.createLinearGradient(0, 0, 0, height);
  gradient.addColorStop(0, `${colour}${opacity}`);
  gradient.addColorStop(1, `${colour}00`);
  trace();
  pen.lineTo(points.at(-1)?.x ?? 0, height);
  pen.lineTo(0, height);
  pen.fillStyle = gradient;
  pen.fill();
  trace();
  pen.strokeStyle = colour;
  pen.lineWidth = lineWidth;
  pen.lineJoin = 'round';
  pen.stroke();
};
