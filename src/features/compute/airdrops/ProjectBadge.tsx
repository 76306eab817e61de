import { StyleSheet, View } from 'react-native';
import type { AirdropProjectStatistics } from '@/core/navigation/routes';
import { MinioImage } from '@/media/images/MinioImage';
import { ThemeAppText } from '@/ui/theme/components';

type Props = { project: Pick<AirdropProjectStatistics, 'projectIcon' | 'projectCode'> };

/** Project icon, or the first letters of the project's code. */
export function ProjectBadge({ project: { projectIcon, projectCode } }: Props) {
  return (
    <View style={styles.badge}>
      {projectIcon ? (
        <MinioImage uri={projectIcon} width={26} height={26} waveLoadingSize={13} />
      ) : (
        <ThemeAppText bold fontSize={11} lineHeight={16}>
          {projectCode?.slice(0, 2).toUpperCase() || 'P'}
        </ThemeAppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 5,
    overflow: 'hidden',
    backgroundColor: '#5845B4',
  },
});
