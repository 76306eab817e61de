import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedRef, useScrollOffset, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRequest, type RequestState } from '@/core/hooks/use-request';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { ImageBox } from '@/features/trading/shared/ImageBox';
import { NavBar } from '@/features/trading/shared/NavBar';
import { useTranslation } from '@/localisation/i18n';
import { MinioFile } from '@/media/files/MinioFile';
import { PageWrapper } from '@/ui/page/PageWrapper';
import { COLORS } from '@/ui/theme/tokens';
import { getProjectIsUnlock, type UnlockState } from '../api';
import { FooterButton } from './FooterButton';
import { IntroDrawer } from './IntroDrawer';
import { LockOverlay } from './LockOverlay';
import { ProjectIntro, ProjectLLM, ProjectMembers, ProjectWhitepaper } from './sections';
import { getShowcaseProject, type ShowcaseProject } from './showcase-projects';
import { isOpen, useUnlock } from './use-unlock';

/** Presentation of a project from the showcase. Its white paper, video and links are unlocked with one QEL Plus. */
export function ProjectDetail() {
  const { t } = useTranslation('trade');
  const { goBack } = useStack();
  const { id } = useRouteParams<'ProjectDetail'>();
  const { data, loading, reload } = useRequest(() => getShowcaseProject(id), [id]);
  const access = useRequest(() => getProjectIsUnlock(id), [id], { when: Boolean(data) });
  return (
    <PageWrapper
      pageInfo={{
        showTopBgImg: true,
        topInset: false,
        bottomInset: false,
        backgroundColor: COLORS.deep,
      }}
      loading={loading || (Boolean(data) && access.loading && access.data === undefined)}
      isEmpty={!data}
      emptyText={t('market.nav.loadFailed')}
      onCancel={goBack}
      onRefresh={reload}
    >
      {data && <Content project={data} access={access} />}
    </PageWrapper>
  );
}

type ContentProps = {
  project: ShowcaseProject;
  /** Whether the user has unlocked the project. If that is unknown, it is shown as locked. */
  access: RequestState<UnlockState | null>;
};

function Content({ project, access }: ContentProps) {
  const { bottom } = useSafeAreaInsets();
  const scroller = useAnimatedRef<Animated.ScrollView>();
  const scrollY = useSharedValue(0);
  useScrollOffset(scroller, scrollY);
  const [isPaid, setPaid] = useState(false);
  const unlocked = isPaid || isOpen(access.data);
  const [isReading, setReading] = useState(false);
  const unlock = useUnlock(project.id, () => setPaid(true), access.reload);
  const { name = '', icon = '' } = project;
  return (
    <IntroDrawer open={isReading} onChange={setReading} intro={project.intro}>
      <View style={styles.page}>
        <Animated.ScrollView
          ref={scroller}
          scrollEventThrottle={16}
          showsVerticalScrollIndicator={false}
        >
          <ImageBox imageUri={icon} Picture={MinioFile} />
          <View style={[styles.sections, { paddingBottom: bottom + 122 }]}>
            <ProjectIntro detail={project} unlocked={unlocked} onPress={() => setReading(true)} />
            <ProjectWhitepaper whitePaper={project.whitePaper} unlocked={unlocked} />
            <ProjectLLM experiences={project.experiences} unlocked={unlocked} />
            <ProjectMembers members={project.team} />
          </View>
        </Animated.ScrollView>
        <LockOverlay visible={!unlocked} />
        <NavBar scrollY={scrollY} icon={icon} Picture={MinioFile} code={name} />
        <FooterButton unlocked={unlocked} access={access} onPress={() => void unlock()} />
      </View>
    </IntroDrawer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLORS.deep },
  sections: { paddingHorizontal: 24, backgroundColor: COLORS.page },
});
