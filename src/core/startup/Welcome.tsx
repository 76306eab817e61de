import { ThemeAppText, ThemeView } from '@/ui/theme/components';

export function Welcome() {
  return (
    <ThemeView style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
      <ThemeAppText fontSize={30}>沃岚</ThemeAppText>
    </ThemeView>
  );
}
