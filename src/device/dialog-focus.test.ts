import { AccessibilityInfo, type View } from 'react-native';
import { dialogFocus } from './dialog-focus';

const element = (tagName: string, textContent = '', children: View[] = []) => {
  children.forEach((child, place) =>
    Object.assign(child, { nextElementSibling: children[place + 1] }),
  );
  return { tagName, textContent, firstElementChild: children[0] } as unknown as View;
};

test('the screen reader moves to the first text of a dialog, unless the dialog closes right away', () => {
  jest.useFakeTimers();
  const send = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockImplementation();
  const title = element('RN:Paragraph', 'Transfer');
  const header = element('RN:View', 'Transfer', [element('RN:Paragraph'), title]);
  const dialog = element('RN:View', 'Transfer', [element('RN:View'), header]);

  dialogFocus.enter(dialog)();
  jest.runAllTimers();
  expect(send).not.toHaveBeenCalled();

  dialogFocus.enter(dialog);
  jest.runAllTimers();
  expect(send.mock.calls).toEqual([[title, 'focus']]);
});
