import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { FadeInRight, FadeInUp } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRequest } from '@/core/hooks/use-request';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { useLeaveUnless } from '@/core/navigation/use-leave-unless';
import { system } from '@/device/system';
import { useTranslation } from '@/localisation/i18n';
import { imageCache } from '@/media/images/image-cache';
import { MinioImage } from '@/media/images/MinioImage';
import { Picture } from '@/media/images/Picture';
import { BlurViewContainer } from '@/ui/decorations/BlurViewContainer';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { getProjectDetail, type ProjectRecord } from '../api';

const PICTURE_SIZE = 300;
const HEADER_HEIGHT = 44;
/** Only the colours of the background picture remain visible. */
const BLUR_RADIUS = 30;

/** Full description of the product of a trading pair. */
export function ProductIntro() {
  const { projectId = '' } = useRouteParams<'ProductIntro'>();
  const { t } = useTranslation();
  const { goBack } = useStack();
  const { top } = useSafeAreaInsets();
  const product = useRequest(() => getProjectDetail(projectId), [projectId], {
    when: Boolean(projectId),
  });
  useLeaveUnless(Boolean(projectId));
  return (
    <SafeAreaViewPage topInset={false} bottomInset={false}>
      <RequestView request={product} loadingText="">
        {project => <Product project={project} />}
      </RequestView>
      <View style={[styles.header, { top }]}>
        <SvgIcon name="close" size={18} label={t('actions.close')} onPress={goBack} />
      </View>
    </SafeAreaViewPage>
  );
}

function Product({ project }: { project: ProjectRecord }) {
  const { top, bottom } = useSafeAreaInsets();
  const { icon = '', code, intro } = project;
  const cachedIcon = imageCache.get(icon);
  return (
    <View style={styles.page}>
      {cachedIcon && (
        <Picture source={cachedIcon} blurred={BLUR_RADIUS} style={StyleSheet.absoluteFill} />
      )}
      <View style={[StyleSheet.absoluteFill, styles.mask]} />
      <View style={StyleSheet.absoluteFill}>
        <BlurViewContainer />
      </View>
      <ScrollView
        style={[styles.content, { marginTop: top + HEADER_HEIGHT }]}
        contentContainerStyle={{ paddingBottom: bottom }}
      >
        <Animated.View entering={FadeInUp.duration(500).delay(300)} style={styles.product}>
          <MinioImage
            uri={icon}
            width={PICTURE_SIZE}
            height={PICTURE_SIZE}
            resizeMode="cover"
            imageStyle={styles.picture}
          />
          <ThemeAppText role="heading" bold fontSize={24}>
            {code}
          </ThemeAppText>
        </Animated.View>
        <Animated.View entering={FadeInRight.duration(500).delay(600)} style={styles.intro}>
          <ThemeAppText fontSize={16} lineHeight={22}>
            {intro}
          </ThemeAppText>
        </Animated.View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  mask: { backgroundColor: `rgba(0, 0, 0, ${system.os === 'ios' ? 0.4 : 0.5})` },
  content: { flex: 1 },
  header: {
    position: 'absolute',
    right: 0,
    height: HEADER_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: 24,
  },
  product: { width: PICTURE_SIZE, alignSelf: 'center', gap: 16, marginTop: 24 },
  picture: { borderRadius: 16 },
  intro: { width: PICTURE_SIZE, alignSelf: 'center', paddingVertical: 24 },
});
