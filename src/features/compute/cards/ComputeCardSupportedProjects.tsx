import { ScrollView, StyleSheet, View } from 'react-native';
import { useRouteParams } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { ThemeAppText } from '@/ui/theme/components';
import { BenefitBackground } from './BenefitBackground';
import { ComputeCardPage } from './ComputeCardPage';
import { ProjectPicture, ProjectRow } from './ProjectRow';
import { useCardProjectNavigation } from './use-card-project-navigation';

/** All projects in which one quota can be used. */
export function ComputeCardSupportedProjects() {
  const { t } = useTranslation('compute');
  const { name, remaining, projects = [] } = useRouteParams<'ComputeCardSupportedProjects'>();
  const openProject = useCardProjectNavigation();
  return (
    <ComputeCardPage title={t('card.supportedProjectsTitle')}>
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.summary}>
          <BenefitBackground variant="detail" />
          <View style={styles.line}>
            <ThemeAppText bold fontSize={16} lineHeight={22} numberOfLines={2} style={styles.name}>
              {name}
            </ThemeAppText>
            <View style={styles.badge}>
              <ThemeAppText fontSize={11} lineHeight={16}>
                {t('card.projectCount', { count: projects.length })}
              </ThemeAppText>
            </View>
          </View>
          <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
            {t('card.remaining')}
          </ThemeAppText>
          <ThemeAppText bold fontSize={24} lineHeight={30}>
            {`${remaining ?? '-'} `}
            <ThemeAppText fontSize={12}>{t('card.unit')}</ThemeAppText>
          </ThemeAppText>
        </View>
        {projects.map(project => (
          <ProjectRow
            key={project.id}
            name={project.name}
            note={t('card.synced')}
            picture={<ProjectPicture icon={project.projectIcon} />}
            onPress={() => openProject(project.id)}
          />
        ))}
      </ScrollView>
    </ComputeCardPage>
  );
}

const styles = StyleSheet.create({
  page: { gap: 8, padding: 16 },
  summary: { gap: 4, marginBottom: 8, padding: 16, borderRadius: 16, overflow: 'hidden' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 8 },
  name: { flex: 1 },
  badge: {
    paddingVertical: 3,
    paddingHorizontal: 10,
    borderRadius: 11,
    backgroundColor: 'rgba(136, 91, 255, 0.35)',
  },
});
