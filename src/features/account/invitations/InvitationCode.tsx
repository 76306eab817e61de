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
import { FADE_HEIGHT, InvitationBackground, InvitationHeading } from './pictures';
import { useInvitees } from './use-invitees';

/** Invite code and link of the user, and the list of invitees. */
export function InvitationCode() {
  const { bg } = useTheme();
  const insets = useSafeAreaInsets();
  const invitees = useInvitees();
  const [calendarVisible, setCalendarVisible] = useState(false);
  const [today, setToday] = useState(() => new Date());

  const openCalendar = () => {
    setToday(new Date());
    setCalendarVisible(true);
  };
  return (
    <View style={[styles.page, { backgroundColor: bg.bgColorPrimary }]}>
      <InvitationBackground />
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
        <InvitationBackground upTo={insets.top + NAVIGATION_BAR_HEIGHT} />
      </View>
      <Calendar
        type="range"
        show={calendarVisible}
        maxDate={today}
        onClose={() => setCalendarVisible(false)}
        onConfirm={invitees.filter}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  // above the cover
  bar: { zIndex: 1 },
  cover: StyleSheet.absoluteFill,
  content: { paddingTop: FADE_HEIGHT, paddingHorizontal: 16 },
});
