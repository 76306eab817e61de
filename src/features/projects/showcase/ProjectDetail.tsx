import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedRef, useScrollOffset, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRequest } from '@/core/hooks/use-request';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import type { ApiResult } from '@/core/request/result';
import { ImageBox } from '@/features/trading/shared/ImageBox';
import { NavBar } from '@/features/trading/shared/NavBar';
import { useTranslation } from '@/localisation/i18n';
import { MinioFile } from '@/media/files/MinioFile';
import { PageWrapper } from '@/ui/page/PageWrapper';
import { COLORS } from '@/ui/theme/tokens';
import { getProjectIsUnlock } from '../api';
import { FooterButton } from './FooterButton';
import { IntroDrawer } from './IntroDrawer';
import { LockOverlay } from './LockOverlay';
import { ProjectIntro, ProjectLLM, ProjectMembers, ProjectWhitepaper } from './sections';
import { getShowcaseProject, type ShowcaseProject } from './showcase-projects';
import { isOpen, useUnlock } from './use-unlock';

type Shown = { project: ShowcaseProject; isUnlocked: boolean };

/** If the unlock state cannot be loaded, the project is shown as locked, and the user can try to unlock it. */
const readProject = async (id: string | number): Promise<ApiResult<Shown | null>> => {
  const [failure, project] = await getShowcaseProject(id);
  if (failure) return [failure, undefined];
  if (!project) return [null, null];
  const [, state] = await getProjectIsUnlock(id);
  return [null, { project, isUnlocked: isOpen(state) }];
};

/** Presentation of a project from the showcase. Its white paper, video and links are unlocked with one QEL Plus. */
export function ProjectDetail() {
  const { t } = useTranslation('trade');
  const { goBack } = useStack();
  const { id } = useRouteParams<'ProjectDetail'>();
  const { data, loading, reload } = useRequest(() => readProject(id), [id]);
  return (
    <PageWrapper
      pageInfo={{
        showTopBgImg: true,
        topInset: false,
        bottomInset: false,
        backgroundColor: COLORS.deep,
      }}
      loading={loading}
      isEmpty={!data}
      emptyText={t('market.nav.loadFailed')}
      onCancel={goBack}
      onRefresh={reload}
    >
      {data && <Content {...data} />}
    </PageWrapper>
  );
}

function Content({ project, isUnlocked }: Shown) {
  const { bottom } = useSafeAreaInsets();
  const scroller = useAnimatedRef<Animated.ScrollView>();
  const scrollY = useSharedValue(0);
  useScrollOffset(scroller, scrollY);
  const [unlocked, setUnlocked] = useState(isUnlocked);
  const [isReading, setReading] = useState(false);
  const unlock = useUnlock(project.id, () => setUnlocked(true));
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
        <FooterButton unlocked={unlocked} onPress={() => void unlock()} />
      </View>
    </IntroDrawer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLORS.deep },
  sections: { paddingHorizontal: 24, backgroundColor: COLORS.page },
});
