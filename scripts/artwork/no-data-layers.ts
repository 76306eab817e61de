export type Frames = [frame: number, value: number[]][];

export type Layer = {
  name: string;
  picture: string;
  /** Position of the anchor on the canvas. The anchor is the centre of the picture by default. */
  position: [number, number];
  anchor?: [number, number];
  offset?: Frames;
  scale?: Frames | number;
  rotation?: Frames | number;
  opacity?: Frames;
};

/** Layers of the "no data" animation, from top to bottom. */
export const LAYERS: Layer[] = [
  {
    name: 'LUP.png',
    picture: '1',
    position: [800, 560],
    opacity: [
      [0, [0]],
      [20, [100]],
    ],
    rotation: [
      [0, [0]],
      [14, [37]],
      [40, [0]],
    ],
    offset: [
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
    position: [418, 540],
    scale: [
      [0, [100, 100]],
      [17, [100, 0]],
      [56, [100, 100]],
    ],
  },
  {
    name: 'EYE2.png',
    picture: '3',
    position: [574, 540],
    scale: [
      [0, [100, 100]],
      [17, [100, 0]],
      [56, [100, 100]],
    ],
  },
  {
    name: 'MOUTH.png',
    picture: '4',
    position: [496, 616],
    scale: [
      [0, [100, 100]],
      [18, [131, 100]],
      [40, [100, 100]],
    ],
  },
  {
    name: '!.png',
    picture: '5',
    position: [190, 176],
    offset: [
      [0, [0, 0]],
      [23, [-16, 0]],
      [40, [0, 0]],
    ],
  },
  {
    name: 'X.png',
    picture: '6',
    position: [500, 84],
    offset: [
      [0, [0, 0]],
      [23, [0, 19]],
      [36, [0, 0]],
    ],
  },
  {
    name: '?.png',
    picture: '7',
    position: [806, 186],
    offset: [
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
    position: [900, 330],
    offset: [
      [0, [0, 0]],
      [32, [0, -51]],
      [58, [0, 0]],
    ],
    rotation: [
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
    position: [500, 560],
    offset: [
      [0, [0, 0]],
      [19, [0, -18]],
      [31, [0, 0]],
    ],
  },
  { name: 'LINE.png', picture: '10', position: [500, 722] },
  {
    name: 'PAPER.png',
    picture: '11',
    position: [500, 560],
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
    position: [500, 490],
    offset: [
      [0, [0, 0]],
      [19, [0, -18]],
      [31, [0, 0]],
    ],
  },
  { name: 'PAPER1.png', picture: '13', position: [390, 370], rotation: -9 },
  { name: 'PAPER2.png', picture: '14', position: [610, 370], rotation: 8 },
  {
    name: 'BEE1.png',
    picture: '15',
    position: [120, 380],
    offset: [
      [36, [0, 0]],
      [57, [0, -38]],
      [71, [0, 0]],
    ],
    rotation: [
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
    position: [170, 560],
    scale: 80,
    offset: [
      [0, [0, 0]],
      [26, [39, 0]],
      [46, [0, 0]],
    ],
  },
  {
    name: 'ELIPSE.png',
    picture: '16',
    position: [850, 380],
    offset: [
      [0, [0, 0]],
      [26, [-42, 0]],
      [46, [0, 0]],
    ],
  },
  {
    name: 'BG.png',
    picture: '17',
    position: [500, 420],
    offset: [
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
