import { detailsOf } from './details';

test.each([
  ['{"projectName":"a"}', { projectName: 'a' }],
  ['{"projectName":', {}],
  ['null', {}],
  ['', {}],
  [undefined, {}],
])('details of %p', (extraJson, details) => {
  expect(detailsOf({ extraJson })).toEqual(details);
});
