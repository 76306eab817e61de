/** Generates the animation for empty lists: `npx tsx scripts/artwork/no-data.ts` */
import fs from 'node:fs';
import path from 'node:path';
import { LAYERS, type Frames, type Layer } from './no-data-layers';
import { PICTURES } from './no-data-pictures';
import { render } from './render';

const constant = (k: number | number[]) => ({ a: 0, k });

/** Keyframes with ease-in and ease-out. */
const animated = (frames: Frames) => ({
  a: 1,
  k: frames.map(([t, s], index) =>
    index === frames.length - 1
      ? { t, s }
      : {
          t,
          s,
          i: { x: s.map(() => 0.667), y: s.map(() => 1) },
          o: { x: s.map(() => 0.333), y: s.map(() => 0) },
        },
  ),
});

const layer = ({ name, picture, position: [x, y], anchor, ...motion }: Layer, index: number) => {
  const [width = 0, height = 0] = PICTURES[picture] ?? [];
  const { offset, scale = 100, rotation = 0, opacity } = motion;
  return {
    ddd: 0,
    ind: index + 1,
    ty: 2,
    nm: name,
    cl: 'png',
    refId: picture,
    sr: 1,
    ks: {
      o: opacity ? animated(opacity) : constant(100),
      r: typeof rotation === 'number' ? constant(rotation) : animated(rotation),
      p: offset
        ? animated(offset.map(([t, [dx = 0, dy = 0]]) => [t, [x + dx, y + dy, 0]]))
        : constant([x, y, 0]),
      a: constant([...(anchor ?? [width / 2, height / 2]), 0]),
      s:
        typeof scale === 'number'
          ? constant([scale, scale, 100])
          : animated(scale.map(([t, s]) => [t, [...s, 100]])),
    },
    ao: 0,
    ip: 0,
    op: 80,
    st: 0,
    bm: 0,
  };
};

const write = async () => {
  const entries = Object.entries(PICTURES);
  const files = await render(
    entries.map(([, [width, height, drawing]]) => ({
      width,
      height,
      svg: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${drawing}</svg>`,
    })),
  );
  const assets = entries.map(([id, [w, h]], index) => ({
    id,
    w,
    h,
    u: '',
    p: `data:image/png;base64,${files[index]?.toString('base64')}`,
    e: 1,
  }));
  const head = {
    v: '5.7.0',
    fr: 30,
    ip: 0,
    op: 80,
    w: 1000,
    h: 800,
    nm: 'noDataAnimation',
    ddd: 0,
  };
  const file = path.join(__dirname, '../../src/assets/animations/no-data.json');
  fs.writeFileSync(file, JSON.stringify({ ...head, assets, layers: LAYERS.map(layer) }));
};

write();
