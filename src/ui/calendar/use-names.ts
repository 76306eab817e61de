import { useTranslation } from '@/localisation/i18n';

const MONTHS = [
  'jan',
  'feb',
  'mar',
  'apr',
  'may',
  'jun',
  'jul',
  'aug',
  'sep',
  'oct',
  'nov',
  'dec',
] as const;
const WEEK_DAYS = ['sun', 'mon', 'tue', 'wed', 'thu', 'fri', 'sat'] as const;

/** Localised names of years, months and weekdays, starting with January and Sunday. */
export function useNames() {
  const { t } = useTranslation('components');
  const months = MONTHS.map(month => t(`calendar.months.${month}`));
  return {
    months,
    weekDays: WEEK_DAYS.map(day => t(`calendar.weekDays.${day}`)),
    year: (date: Date) => `${date.getFullYear()}${t('calendar.yearSuffix')}`,
    month: (date: Date) => months[date.getMonth()] ?? '',
  };
}
