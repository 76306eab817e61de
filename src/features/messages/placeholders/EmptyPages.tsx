import { ScrollView, StyleSheet } from 'react-native';
import { useTranslation, type LabelKey } from '@/localisation/i18n';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { LottieEmpty } from '@/ui/widgets/LottieEmpty';

/** Placeholder for a list that has no data yet. */
const emptyPage = (title: LabelKey) =>
  function EmptyPage() {
    const { text } = useTranslation();
    return (
      <SafeAreaViewPage topNavBarProps={{ title: text(title) }}>
        <ScrollView contentContainerStyle={styles.page}>
          <LottieEmpty />
        </ScrollView>
      </SafeAreaViewPage>
    );
  };

export const Likes = emptyPage('message:titles.likes');
export const Follows = emptyPage('message:titles.follows');
export const Comments = emptyPage('message:titles.comments');

const styles = StyleSheet.create({ page: { flexGrow: 1, justifyContent: 'center' } });
