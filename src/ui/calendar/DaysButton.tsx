import { useState } from 'react';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { Calendar } from './Calendar';

type Props = {
  /** Selected range, if it can also be cleared elsewhere. Without it, the last selection stays. */
  days?: readonly [start?: Date, end?: Date];
  /** Called with the first and the last day, or without arguments after clearing. */
  onDays: (start?: Date, end?: Date) => void;
};

/** Icon in a top bar that filters a list by date. */
export function DaysButton({ days, onDays }: Props) {
  const { t } = useTranslation('components');
  const [open, setOpen] = useState(false);
  return (
    <>
      <SvgIcon name="date" size={20} label={t('calendar.title')} onPress={() => setOpen(true)} />
      <Calendar
        type="range"
        show={open}
        defaultDate={days}
        onClose={() => setOpen(false)}
        onConfirm={chosen => onDays(...(chosen ?? []))}
      />
    </>
  );
}
