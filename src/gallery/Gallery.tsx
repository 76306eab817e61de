/*
 * Renders the sections of the gallery one below the other, each under its name, or just the one
 * that the route asks for.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useRouteParams } from '@/core/navigation/navigation';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import { SECTIONS } from './sections';

/** Development page with all UI components. Production builds don't contain it. */
export function Gallery() {
  const { section } = useRouteParams<'Gallery'>();
  // Without a section in the route all entries pass the filter. A name that isn't a key of
  // `SECTIONS` leaves the page empty.
  const shown = Object.entries(SECTIONS).filter(([name]) => !section || name === section);
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      {shown.map(([name, load]) => {
        // The entry is a function that returns the component. It runs on each render, so it has to
        // return the same component every time, or the section would remount and lose its state.
        const Section = load();
        return [
          <ThemeAppText key={`${name}/title`} fontSize={20} bold>
            {name}
          </ThemeAppText>,
          <Section key={name} />,
        ];
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLORS.page },
  content: { padding: 16, gap: 16 },
});
