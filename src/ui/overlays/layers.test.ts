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
    'the layer decides, not the time',
    [
      { id: 'alert', layer: 'alert' },
      { id: 'sheet', layer: 'sheet' },
    ],
    ['sheet', 'alert'],
  ],
  [
    'within a layer the last opened lies on top',
    [
      { id: 'transfer', layer: 'sheet' },
      { id: 'password', layer: 'sheet' },
    ],
    ['transfer', 'password'],
  ],
  [
    'a dialog and a loading toast that wait make room for the code that their work needs',
    [
      { id: 'alert', layer: 'alert', waiting: true },
      { id: 'loading', layer: 'toast', waiting: true },
      { id: 'code', layer: 'totp' },
    ],
    ['alert', 'loading', 'code'],
  ],
  [
    'a loading toast lies above what was open before, and messages hide nothing',
    [
      { id: 'sheet', layer: 'sheet' },
      { id: 'loading', layer: 'toast', waiting: true },
      { id: 'message', layer: 'toast', modal: false },
    ],
    ['sheet', 'loading', 'message'],
  ],
])('%s', (_, opened, bottomFirst) => expect(order(opened)).toEqual(bottomFirst));
