import { pickers } from './pickers';

const mockCalls: string[] = [];

jest.mock('./files', () => ({
  files: { clear: async (prefix: string) => void mockCalls.push(`clear ${prefix}`) },
}));
jest.mock('expo-image-picker', () => ({
  ...jest.requireActual('expo-image-picker'),
  launchCameraAsync: async () => mockCalls.push('camera') && { assets: null },
  launchImageLibraryAsync: async () => mockCalls.push('library') && { assets: null },
}));

test('files of earlier runs are deleted, but none that was picked or recorded in this run', async () => {
  await pickers.takePhoto('video');
  await pickers.photos();
  await pickers.video();
  expect(mockCalls).toEqual(['clear ImagePicker', 'camera', 'library', 'library']);
});
