import { useState } from 'react';
import { View } from 'react-native';
import { Calendar } from '@/ui/calendar/Calendar';
import { ThemeAppText } from '@/ui/theme/components';
import { Choice } from './Choice';

const DAY_MS = 86_400_000;

export function Calendars() {
  const [shown, setShown] = useState('');
  const [handed, setHanded] = useState('');
  const [today] = useState(() => new Date());
  const daysAgo = (days: number) => new Date(today.getTime() - days * DAY_MS);

  const placed = (name: string) => ({
    show: shown === name,
    onClose: () => setShown(''),
    onConfirm: (value?: unknown) => setHanded(value ? JSON.stringify(value) : 'cleared'),
  });

  return (
    <>
      <ThemeAppText>Handed out: {handed}</ThemeAppText>
      {['Birth date', 'Range', 'One week', 'Several days', 'Month', 'With notes'].map(name => (
        <Choice key={name} name={name} onPress={() => setShown(name)} />
      ))}
      <Calendar
        {...placed('Birth date')}
        format="YYYY-MM-DD"
        mode="year"
        maxDate={today}
        defaultDate={new Date(1996, 1, 29)}
      />
      <Calendar {...placed('Range')} type="range" format="YYYY-MM-DD HH:mm:ss" />
      <Calendar
        {...placed('One week')}
        type="range"
        maxRange={7}
        allowSameDay={false}
        rangePrompt="最多选择 7 天"
        minDate={daysAgo(20)}
        maxDate={daysAgo(-20)}
        defaultDate={[daysAgo(3), today]}
        firstDayOfWeek={1}
        confirmDisabledText="请选择结束日期"
      />
      <Calendar {...placed('Several days')} type="multiple" defaultDate={[today, daysAgo(1)]} />
      <Calendar {...placed('Month')} mode="month" title="选择月份" />
      <Calendar
        {...placed('With notes')}
        color="#07C160"
        showMark={false}
        formatter={day => ({ ...day, topInfo: day.date.getDay() === 5 ? '结算' : undefined })}
      />
      <View style={{ height: 560 }}>
        <Calendar
          poppable={false}
          type="range"
          defaultDate={[new Date(2026, 4, 1), new Date(2026, 4, 20)]}
        />
      </View>
    </>
  );
}
