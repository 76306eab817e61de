import { recentDays } from './recent-days';

const day = (date: string) => ({ date: `2025-03-${date}`, points: 5, completed: true });
const dates = (days: { date: string }[]) => days.map(({ date }) => date.slice(5));

test('the latest seven days are shown, and missing ones added', () => {
  const nine = ['09', '03', '02', '01', '08', '07', '06', '05', '04'].map(day);
  expect(dates(recentDays(nine, ''))).toEqual(
    ['03', '04', '05', '06', '07', '08', '09'].map(date => `03-${date}`),
  );

  const three = recentDays(['05', '03', '06'].map(day), '2025-03-08');
  expect(dates(three)).toEqual(['02-28', '03-01', '03-02', '03-03', '03-04', '03-05', '03-06']);
  expect(three.map(({ completed }) => completed)).toEqual([
    false,
    false,
    false,
    true,
    false,
    true,
    true,
  ]);

  const none = recentDays({} as [], '2025-01-02');
  expect([none[0]?.date, none[6]?.date]).toEqual(['2024-12-27', '2025-01-02']);
  expect(none.filter(({ today }) => today)).toEqual([none[6]]);
});
