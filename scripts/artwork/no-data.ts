/** Writes the animation that plays where there is nothing to show: `npx tsx scripts/artwork/no-data.ts` */
import fs from 'node:fs';
import path from 'node:path';
import { render } from './render';

type Frames = [frame: number, value: number[]][];

type Layer = {
  name: string;
  picture: string;
  /** Where the picture's anchor lies on the canvas; the anchor is its middle unless given. */
  at: [number, number];
  anchor?: [number, number];
  move?: Frames;
  scale?: Frames | number;
  turn?: Frames | number;
  opacity?: Frames;
};

const LIGHT = '#E9E8EB';
const LAVENDER = '#C4A4FF';
const round = 'fill="none" stroke-linecap="round" stroke-linejoin="round"';

const bee = `
  <path d="M14 96C30 104 44 92 52 78" stroke="${LAVENDER}" stroke-opacity=".6" stroke-width="6" stroke-dasharray="2 14" ${round}/>
  <ellipse cx="76" cy="34" rx="17" ry="25" transform="rotate(-24 76 34)" fill="${LIGHT}" fill-opacity=".75"/>
  <ellipse cx="102" cy="32" rx="15" ry="23" transform="rotate(14 102 32)" fill="${LIGHT}" fill-opacity=".95"/>
  <rect x="54" y="46" width="76" height="50" rx="25" fill="#FDC571"/>
  <path d="M80 47V95M100 47V95" stroke="#2A2140" stroke-width="9"/>
  <circle cx="117" cy="66" r="5" fill="#2A2140"/>`;

const sheet = (shade: string) => `
  <rect width="300" height="360" rx="22" fill="${shade}"/>`;

const PICTURES: Record<string, [width: number, height: number, drawing: string]> = {
  '1': [
    340,
    448,
    `<path d="M214 274 282 396" stroke="#6B46E5" stroke-width="46" ${round}/>
     <path d="M238 318 282 396" stroke="${LAVENDER}" stroke-width="46" ${round}/>
     <circle cx="152" cy="160" r="124" fill="${LIGHT}" fill-opacity=".22"/>
     <circle cx="152" cy="160" r="124" stroke="${LIGHT}" stroke-width="30" fill="none"/>
     <path d="M78 150A78 78 0 0 1 130 86" stroke="#fff" stroke-opacity=".7" stroke-width="14" ${round}/>`,
  ],
  '2': [
    73,
    67,
    `<ellipse cx="36.5" cy="33.5" rx="30" ry="33" fill="#1D1738"/><circle cx="46" cy="22" r="9" fill="#fff"/>`,
  ],
  '3': [
    78,
    68,
    `<ellipse cx="39" cy="34" rx="30" ry="33" fill="#1D1738"/><circle cx="48" cy="22" r="9" fill="#fff"/>`,
  ],
  '4': [
    169,
    58,
    `<path d="M44 18C62 42 107 42 125 18" stroke="#1D1738" stroke-width="15" ${round}/>`,
  ],
  '5': [
    101,
    100,
    `<path d="M54 12 48 58" stroke="#FDC571" stroke-width="22" ${round}/><circle cx="44" cy="86" r="12" fill="#FDC571"/>`,
  ],
  '6': [
    132,
    136,
    `<path d="M34 36 98 100M98 36 34 100" stroke="${LAVENDER}" stroke-width="22" ${round}/>`,
  ],
  '7': [
    110,
    150,
    `<path d="M22 44C24 6 88 6 88 46C88 72 54 70 54 100" stroke="${LIGHT}" stroke-width="22" ${round}/><circle cx="54" cy="134" r="13" fill="${LIGHT}"/>`,
  ],
  '8': [140, 110, bee],
  '9': [
    580,
    300,
    `<defs><linearGradient id="a" x2="0" y2="1"><stop stop-color="#A586FF"/><stop offset="1" stop-color="#7A4FF5"/></linearGradient></defs>
     <path d="M34 0H546A34 34 0 0 1 580 38L556 270A34 34 0 0 1 522 300H58A34 34 0 0 1 24 270L0 38A34 34 0 0 1 34 0Z" fill="url(#a)"/>
     <path d="M36 6H544" stroke="#fff" stroke-opacity=".35" stroke-width="8" ${round}/>`,
  ],
  '10': [760, 14, `<rect width="760" height="14" rx="7" fill="${LAVENDER}" fill-opacity=".28"/>`],
  '11': [
    440,
    300,
    `<rect width="440" height="300" rx="22" fill="#F4F1FF"/><path d="M48 50H190" stroke="#C9BEF0" stroke-width="16" ${round}/>`,
  ],
  '12': [
    520,
    400,
    `<path d="M30 0H190A30 30 0 0 1 214 12L240 46H490A30 30 0 0 1 520 76V400H0V30A30 30 0 0 1 30 0Z" fill="#5635C9"/>`,
  ],
  '13': [300, 360, sheet('#D9CFF7')],
  '14': [300, 360, sheet('#BFB0EE')],
  '15': [140, 110, bee],
  '16': [260, 76, `<rect width="260" height="76" rx="38" fill="${LAVENDER}" fill-opacity=".13"/>`],
  '17': [
    840,
    640,
    `<path d="M150 150C240 20 400 60 500 40C680 0 820 110 830 300C840 470 760 620 560 625C420 630 330 600 200 610C60 610 0 500 14 370C24 270 90 240 150 150Z" fill="${LAVENDER}" fill-opacity=".08"/>`,
  ],
};

/** The first one lies on top. */
const LAYERS: Layer[] = [
  {
    name: 'LUP.png',
    picture: '1',
    at: [800, 560],
    opacity: [
      [0, [0]],
      [20, [100]],
    ],
    turn: [
      [0, [0]],
      [14, [37]],
      [40, [0]],
    ],
    move: [
      [20, [0, 0]],
      [52, [-347, 0]],
      [79, [0, 0]],
    ],
    scale: [
      [20, [100, 100]],
      [52, [114, 114]],
      [79, [100, 100]],
    ],
  },
  {
    name: 'EYE1.png',
    picture: '2',
    at: [418, 540],
    scale: [
      [0, [100, 100]],
      [17, [100, 0]],
      [56, [100, 100]],
    ],
  },
  {
    name: 'EYE2.png',
    picture: '3',
    at: [574, 540],
    scale: [
      [0, [100, 100]],
      [17, [100, 0]],
      [56, [100, 100]],
    ],
  },
  {
    name: 'MOUTH.png',
    picture: '4',
    at: [496, 616],
    scale: [
      [0, [100, 100]],
      [18, [131, 100]],
      [40, [100, 100]],
    ],
  },
  {
    name: '!.png',
    picture: '5',
    at: [190, 176],
    move: [
      [0, [0, 0]],
      [23, [-16, 0]],
      [40, [0, 0]],
    ],
  },
  {
    name: 'X.png',
    picture: '6',
    at: [500, 84],
    move: [
      [0, [0, 0]],
      [23, [0, 19]],
      [36, [0, 0]],
    ],
  },
  {
    name: '?.png',
    picture: '7',
    at: [806, 186],
    move: [
      [0, [0, 0]],
      [23, [0, -51]],
      [36, [0, 0]],
    ],
    scale: [
      [0, [100, 100]],
      [23, [111, 111]],
      [36, [100, 100]],
    ],
  },
  {
    name: 'BEE2.png',
    picture: '8',
    at: [900, 330],
    move: [
      [0, [0, 0]],
      [32, [0, -51]],
      [58, [0, 0]],
    ],
    turn: [
      [0, [-11]],
      [32, [-4]],
      [58, [-11]],
    ],
    opacity: [
      [0, [0]],
      [18, [100]],
      [32, [0]],
    ],
  },
  {
    name: 'FOLDER.png',
    picture: '9',
    at: [500, 560],
    move: [
      [0, [0, 0]],
      [19, [0, -18]],
      [31, [0, 0]],
    ],
  },
  { name: 'LINE.png', picture: '10', at: [500, 722] },
  {
    name: 'PAPER.png',
    picture: '11',
    at: [500, 560],
    anchor: [220, 300],
    scale: [
      [0, [100, 100]],
      [21, [100, 89]],
      [44, [100, 100]],
    ],
  },
  {
    name: 'FOLDER1.png',
    picture: '12',
    at: [500, 490],
    move: [
      [0, [0, 0]],
      [19, [0, -18]],
      [31, [0, 0]],
    ],
  },
  { name: 'PAPER1.png', picture: '13', at: [390, 370], turn: -9 },
  { name: 'PAPER2.png', picture: '14', at: [610, 370], turn: 8 },
  {
    name: 'BEE1.png',
    picture: '15',
    at: [120, 380],
    move: [
      [36, [0, 0]],
      [57, [0, -38]],
      [71, [0, 0]],
    ],
    turn: [
      [36, [0]],
      [57, [-18]],
      [71, [0]],
    ],
    opacity: [
      [36, [0]],
      [57, [100]],
      [71, [0]],
    ],
  },
  {
    name: 'ELIPSE.png',
    picture: '16',
    at: [170, 560],
    scale: 80,
    move: [
      [0, [0, 0]],
      [26, [39, 0]],
      [46, [0, 0]],
    ],
  },
  {
    name: 'ELIPSE.png',
    picture: '16',
    at: [850, 380],
    move: [
      [0, [0, 0]],
      [26, [-42, 0]],
      [46, [0, 0]],
    ],
  },
  {
    name: 'BG.png',
    picture: '17',
    at: [500, 420],
    move: [
      [0, [0, 0]],
      [35, [0, -29]],
      [78, [0, 0]],
    ],
    scale: [
      [0, [100, 100]],
      [35, [98, 98]],
      [78, [100, 100]],
    ],
  },
];

const still = (k: number | number[]) => ({ a: 0, k });

/** Keyframes that start and end at rest. */
const moving = (frames: Frames) => ({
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

const layer = ({ name, picture, at: [x, y], anchor, ...motion }: Layer, index: number) => {
  const [width = 0, height = 0] = PICTURES[picture] ?? [];
  const { move, scale = 100, turn = 0, opacity } = motion;
  return {
    ddd: 0,
    ind: index + 1,
    ty: 2,
    nm: name,
    cl: 'png',
    refId: picture,
    sr: 1,
    ks: {
      o: opacity ? moving(opacity) : still(100),
      r: typeof turn === 'number' ? still(turn) : moving(turn),
      p: move
        ? moving(move.map(([t, [dx = 0, dy = 0]]) => [t, [x + dx, y + dy, 0]]))
        : still([x, y, 0]),
      a: still([...(anchor ?? [width / 2, height / 2]), 0]),
      s:
        typeof scale === 'number'
          ? still([scale, scale, 100])
          : moving(scale.map(([t, s]) => [t, [...s, 100]])),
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
