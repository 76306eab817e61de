import { arrange, type OpenedEntry } from './layers';

type Given = Partial<OpenedEntry> & Pick<OpenedEntry, 'id' | 'layer'>;

const order = (given: Given[]) =>
  arrange(
    given.map((entry, place) => ({
      element: null,
      modal: true,
      waiting: false,
      leaving: false,
      opened: place,
      ...entry,
    })),
  ).map(({ id }) => id);

test.each<[name: string, opened: Given[], bottomFirst: string[]]>([
  [
    'the layer counts before the order of opening',
    [
      { id: 'alert', layer: 'alert' },
      { id: 'sheet', layer: 'sheet' },
    ],
    ['sheet', 'alert'],
  ],
  [
    'within a layer the last opened is on top',
    [
      { id: 'transfer', layer: 'sheet' },
      { id: 'password', layer: 'sheet' },
    ],
    ['transfer', 'password'],
  ],
  [
    'a waiting dialog and loading toast move below the TOTP popup that their action opened',
    [
      { id: 'alert', layer: 'alert', waiting: true },
      { id: 'loading', layer: 'toast', waiting: true },
      { id: 'code', layer: 'totp' },
    ],
    ['alert', 'loading', 'code'],
  ],
  [
    'a loading toast does not cover questions that were rendered first',
    [
      { id: 'code', layer: 'totp' },
      { id: 'question', layer: 'alert' },
      { id: 'notice', layer: 'message' },
      { id: 'loading', layer: 'toast', waiting: true },
    ],
    ['loading', 'code', 'question', 'notice'],
  ],
  [
    'a loading toast stays above earlier overlays and ignores later messages',
    [
      { id: 'sheet', layer: 'sheet' },
      { id: 'loading', layer: 'toast', waiting: true },
      { id: 'message', layer: 'toast', modal: false },
    ],
    ['sheet', 'loading', 'message'],
  ],
])('%s', (_, opened, bottomFirst) => expect(order(opened)).toEqual(bottomFirst));
