import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NAVIGATION_BAR_HEIGHT } from '@/core/constants';
import { Calendar } from '@/ui/calendar/Calendar';
import { TopNavBar } from '@/ui/page/TopNavBar';
import { useTheme } from '@/ui/theme/theme';
import { InvitationCard } from './InvitationCard';
import { InvitationList } from './InvitationList';
import { InvitationUrl } from './InvitationUrl';
import { FADE, InvitationGround, InvitationHeading } from './pictures';
import { useInvitees } from './use-invitees';

/** The user's invitation code and link, and who has come with them. */
export function InvitationCode() {
  const { bg } = useTheme();
  const insets = useSafeAreaInsets();
  const invitees = useInvitees();
  const [choosesDates, setChoosesDates] = useState(false);
  const [today, setToday] = useState(() => new Date());

  const openCalendar = () => {
    setToday(new Date());
    setChoosesDates(true);
  };
  return (
    <View style={[styles.page, { backgroundColor: bg.bgColorPrimary }]}>
      <InvitationGround />
      <View style={styles.bar}>
        <TopNavBar showTopNavBar backgroundColor="transparent" />
      </View>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingBottom: insets.bottom + 50 }]}
      >
        <InvitationHeading />
        <InvitationCard />
        <InvitationUrl />
        <InvitationList invitees={invitees} onFilter={openCalendar} />
      </ScrollView>
      <View style={styles.cover} pointerEvents="none">
        <InvitationGround upTo={insets.top + NAVIGATION_BAR_HEIGHT} />
      </View>
      <Calendar
        type="range"
        show={choosesDates}
        maxDate={today}
        onClose={() => setChoosesDates(false)}
        onConfirm={invitees.filter}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  /** Above the cover. */
  bar: { zIndex: 1 },
  cover: StyleSheet.absoluteFill,
  content: { paddingTop: FADE, paddingHorizontal: 16 },
});
