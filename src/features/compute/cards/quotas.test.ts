import { changeLanguage } from '@/localisation/i18n';
import { monthHeading, projectsOf } from './quotas';

jest.mock('@/device/storage', () => ({ keyValueStorage: { setItem: () => {} } }));

test('the first record of each month has a heading', async () => {
  await changeLanguage('zh');
  expect(monthHeading('2026-09-03 10:00:00', undefined)).toBe('2026年9月');
  expect(monthHeading('2026-09-01 10:00:00', '2026-09-03 10:00:00')).toBeUndefined();
  expect(monthHeading('2025-09-01 10:00:00', '2026-09-03 10:00:00')).toBe('2025年9月');
  expect(monthHeading(null, '2026-09-03 10:00:00')).toBeUndefined();
  await changeLanguage('en');
  expect(monthHeading('2026-09-03 10:00:00', null)).toBe('Sep 2026');
});

test('projects without an id or a name are left out', () => {
  const quota = { purposeId: '1', purposeName: 'x', quotaBalance: 1 };
  expect(
    projectsOf({
      ...quota,
      relateProjects: [
        { projectId: '7', projectName: 'A' },
        { projectId: '8', projectName: '' },
        { projectId: '', projectName: 'B' },
      ],
    }),
  ).toEqual([{ id: '7', name: 'A', projectIcon: undefined }]);
  expect(projectsOf({ ...quota, relateProjects: null })).toEqual([]);
});
