import { useState } from 'react';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { Calendar } from './Calendar';

type Props = {
  /** What the list is narrowed to, for whoever clears it elsewhere too. Without it the last choice stays. */
  days?: readonly [start?: Date, end?: Date];
  /** The first and the last day; none when the choice was cleared. */
  onDays: (start?: Date, end?: Date) => void;
};

/** An icon in a top bar that narrows a list to some days. */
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
