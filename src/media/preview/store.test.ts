import { showImagePreview, useImagePreviewStore } from './store';

test('opening another preview replaces all options of the open one', () => {
  const onClose = jest.fn();
  showImagePreview({ images: ['a', 'b'], startPosition: 1, closeable: false, onClose });
  showImagePreview({ images: ['c'] });
  expect(useImagePreviewStore.getState()).toMatchObject({
    visible: true,
    images: ['c'],
    index: 0,
    showIndex: true,
    closeable: true,
  });
  useImagePreviewStore.getState().hidePreview();
  expect(onClose).not.toHaveBeenCalled();
});

test('`onChange` is called after the change, `onClose` before closing', () => {
  const calls: unknown[] = [];
  const { getState } = useImagePreviewStore;
  showImagePreview({
    images: ['a', 'b'],
    onChange: position => calls.push([position, getState().index]),
    onClose: () => calls.push(getState().visible),
  });
  getState().setIndex(1);
  getState().hidePreview();
  expect(calls).toEqual([[1, 1], true]);
  expect(getState().visible).toBe(false);
});
