import { showImagePreview, useImagePreviewStore } from './store';

test('another preview takes the place of the open one, with all that was asked of it', () => {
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

test('who asked hears of a change after it was made, and of the closing before it', () => {
  const heard: unknown[] = [];
  const { getState } = useImagePreviewStore;
  showImagePreview({
    images: ['a', 'b'],
    onChange: position => heard.push([position, getState().index]),
    onClose: () => heard.push(getState().visible),
  });
  getState().setIndex(1);
  getState().hidePreview();
  expect(heard).toEqual([[1, 1], true]);
  expect(getState().visible).toBe(false);
});
