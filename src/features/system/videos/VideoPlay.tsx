import { StyleSheet, View } from 'react-native';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { system } from '@/device/system';
import { Video } from '@/device/Video';
import { Loading } from '@/ui/Loading';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { LottieEmpty } from '@/ui/widgets/LottieEmpty';
import { useVideo } from './use-video';

const BLACK = '#000000';

/** Full-screen video player. */
export function VideoPlay() {
  const { url, isMinio = true } = useRouteParams<'VideoPlay'>();
  return (
    <SafeAreaViewPage
      backgroundColor={BLACK}
      topNavBarProps={{ title: '视频播放', backgroundColor: BLACK }}
    >
      <View style={styles.page}>
        <Content url={url} isStored={isMinio} />
      </View>
    </SafeAreaViewPage>
  );
}

function Content({ url, isStored }: { url?: string; isStored: boolean }) {
  const { goBack } = useStack();
  const { ToastFail } = useToast();
  const { uri, progress, problem, reload, showError } = useVideo(url, isStored);

  if (progress !== undefined) return <Loading fill text={`下载中 ${progress}%...`} />;
  if (problem) {
    return (
      <LottieEmpty
        text={problem.text}
        containerStyle={styles.fill}
        {...(problem.canRetry ? { onPress: reload, actionText: '点击重试' } : { onCancel: goBack })}
      />
    );
  }
  if (!uri) return null;
  return (
    <Video
      address={uri}
      onError={() => {
        if (system.os === 'android') showError('当前设备不支持播放 HDR 杜比视界模式');
        else ToastFail('视频播放出错');
      }}
      style={styles.fill}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: BLACK },
  fill: { flex: 1 },
});
