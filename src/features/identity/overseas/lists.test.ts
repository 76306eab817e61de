import { isDocumentNumber, type OverseasIdType } from './lists';

test.each<[OverseasIdType, string, boolean]>([
  ['CHN01001', '11010519491231002X', true],
  ['CHN01001', '110105194912310021', false],
  ['CHN01001', '', true],
  ['GLB03002', 'any number 7', true],
  ['SGP01001', 's1234567d', true],
  ['SGP02001', 'S1234567D', true],
  ['SGP02001', 'E1234567D', false],
  ['SGP03001', 'E1234567D', true],
  ['SGP03001', 'S123456D', false],
])('%s: %s', (type, number, expected) => expect(isDocumentNumber(number, type)).toBe(expected));
