import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatAmount } from '@/core/formats/numbers';
import { InfoItem } from '@/features/trading/shared/InfoItem';
import { TradeOverview } from '@/features/trading/shared/TradeOverview';
import { useTranslation } from '@/localisation/i18n';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { circulatingRatio } from './circulating-ratio';
import type { Project } from './use-project';

type Props = {
  project: Project;
  /** Asks the page to scroll so far below the top of this one. */
  onScrollRequest: (offset: number) => void;
};

/** How much of a project's product there is, and the facts about it. */
export function OverviewModules({ project, onScrollRequest }: Props) {
  const { t } = useTranslation('project');
  const { detail, overview } = project;
  const top = useRef(0);
  return (
    <View style={styles.page}>
      <RadialGradientCard containerStyle={styles.figures}>
        <InfoItem
          title={t('projectInfo.productInfo.originalPowTotal')}
          value={formatAmount(detail?.hold || detail?.total || 0)}
        />
        <InfoItem
          align="center"
          title={t('projectInfo.productInfo.circulatingRatio')}
          value={circulatingRatio(detail)}
        />
        <InfoItem
          align="flex-end"
          title={t('projectInfo.productInfo.members')}
          value={t('projectInfo.productInfo.membersCount', {
            count: overview.members?.length ?? 0,
          })}
        />
      </RadialGradientCard>
      <View
        onLayout={({ nativeEvent }) => {
          top.current = nativeEvent.layout.y;
        }}
      >
        <TradeOverview
          overview={overview}
          onScrollRequest={offset => onScrollRequest(top.current + offset)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 24, paddingBottom: 40 },
  figures: { flexDirection: 'row', gap: 8, marginHorizontal: 24 },
});
