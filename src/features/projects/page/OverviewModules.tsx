import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatAmount } from '@/core/formats/numbers';
import { FigureRow } from '@/ui/widgets/FigureRow';
import { TradeOverview } from '@/features/trading/shared/TradeOverview';
import { useTranslation } from '@/localisation/i18n';
import { RequestEmpty } from '@/ui/RequestView';
import { circulatingRatio } from './circulating-ratio';
import type { Project } from './use-project';

type Props = {
  project: Project;
  /** Scrolls the page to an offset from the top of this component. */
  onScrollRequest: (offset: number) => void;
};

/** Supply and key data of a project's product. */
export function OverviewModules({ project, onScrollRequest }: Props) {
  const { t } = useTranslation('project');
  const { detail, overview } = project;
  const top = useRef(0);
  return (
    <View style={styles.page}>
      <FigureRow
        spread
        style={styles.figures}
        figures={[
          [
            t('projectInfo.productInfo.originalPowTotal'),
            formatAmount(detail?.hold || detail?.total || 0),
          ],
          [t('projectInfo.productInfo.circulatingRatio'), circulatingRatio(detail)],
          [
            t('projectInfo.productInfo.members'),
            overview
              ? t('projectInfo.productInfo.membersCount', { count: overview.members?.length ?? 0 })
              : '-',
          ],
        ]}
      />
      <View
        onLayout={({ nativeEvent }) => {
          top.current = nativeEvent.layout.y;
        }}
      >
        {overview ? (
          <TradeOverview
            overview={overview}
            onScrollRequest={offset => onScrollRequest(top.current + offset)}
          />
        ) : (
          <RequestEmpty request={project.overviewRequest} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 24, paddingBottom: 40 },
  figures: { marginHorizontal: 24 },
});
