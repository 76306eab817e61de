import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { RouteName } from '@/core/navigation/routes';
import { useStack } from '@/core/navigation/navigation';
import { fittingSize } from '@/ui/fitting-size';
import { useTranslation, type LabelKey } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ReloadLine, type RequestOutcome } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { RollingNumber } from '@/ui/widgets/RollingNumber';
import { rollingText } from '@/ui/widgets/rolling-text';
import { StatusTag, type StatusType } from '@/ui/widgets/StatusTag';
import type { QelPoolOverview } from '../api';
import { formatValue } from './format-value';
import { healthOf, QelPoolHealth } from './health';
import { ProjectPicture, type ProjectPictureName } from '../ProjectPicture';

type Health = { text: LabelKey; type: StatusType; color: string };

const HEALTH: Readonly<Partial<Record<QelPoolHealth, Health>>> = {
  [QelPoolHealth.normal]: {
    text: 'project:projectInfo.qelPool.status.normal',
    type: 'success',
    color: COLORS.green,
  },
  [QelPoolHealth.warning]: {
    text: 'project:projectInfo.qelPool.status.warning',
    type: 'warning',
    color: '#FDEC7C',
  },
  [QelPoolHealth.arrears]: {
    text: 'project:projectInfo.qelPool.status.arrears',
    type: 'failed',
    color: COLORS.red,
  },
};

type Tile = {
  title: LabelKey;
  field: keyof QelPoolOverview;
  picture: ProjectPictureName;
  /** Ledger that opens on tap. */
  route?: Extract<RouteName, 'Withhold' | 'QelPoolRechargeList' | 'WriteOffList'>;
};

const TILES: readonly Tile[] = [
  {
    title: 'project:projectInfo.qelPool.preHold',
    field: 'prelockAmount',
    picture: 'held',
    route: 'Withhold',
  },
  {
    title: 'project:projectInfo.qelPool.totalRecharge',
    field: 'totalRechargeAmount',
    picture: 'recharged',
    route: 'QelPoolRechargeList',
  },
  {
    title: 'project:projectInfo.qelPool.totalWriteOff',
    field: 'totalVerifyAmount',
    picture: 'writtenOff',
    route: 'WriteOffList',
  },
  {
    title: 'project:projectInfo.qelPool.warningThreshold',
    field: 'thresholdAmount',
    picture: 'threshold',
  },
];

const BALANCE = { useGrouping: true, toFixed: 4 };

/** Width taken by the margins. */
const RESERVED_WIDTH = 64;

type Props = {
  overview: QelPoolOverview | undefined;
  /** Request that loads `overview`. */
  request: RequestOutcome;
  projectId: string;
};

/** Balance and status of the pool, with links to its ledgers. */
export function QelPoolDetails({ overview, request, projectId }: Props) {
  const { t } = useTranslation('project');
  const { push } = useStack();
  const { secondary } = useTheme();
  const { width } = useWindowDimensions();
  const health = HEALTH[healthOf(overview)];
  const balance = overview?.availableAmount ?? '-';
  return (
    <RadialGradientCard containerStyle={styles.card}>
      <View style={styles.head}>
        <ThemeAppText accessibilityRole="header" bold fontSize={16}>
          {t('projectInfo.qelPool.title')}
        </ThemeAppText>
        {health && (
          <StatusTag icon type={health.type} align="center">
            {t(health.text)}
          </StatusTag>
        )}
        <Touchable
          accessibilityRole="link"
          touchMargin={12}
          onPress={() => push('QelPoolDetailList', { projectId })}
          style={styles.link}
        >
          <SvgIcon name="detail" size={12} color={secondary} />
          <ThemeAppText tone="accent">{t('projectInfo.qelPool.details')}</ThemeAppText>
        </Touchable>
      </View>
      <View style={styles.balance}>
        <ThemeAppText fontSize={12} lineHeight={17} tone="secondary">
          {t('projectInfo.qelPool.availableBalance')}
        </ThemeAppText>
        <RollingNumber
          {...BALANCE}
          value={balance}
          fontSize={fittingSize(rollingText(balance, BALANCE), width - RESERVED_WIDTH, 24)}
          textStyle={{ fontWeight: 'bold', color: health?.color ?? '#FFFFFF' }}
        />
        <ReloadLine requests={[request]} />
      </View>
      <View style={styles.tiles}>
        {TILES.map(({ title, field, picture, route }) => (
          <Touchable
            key={field}
            disabled={!route}
            accessibilityRole={route ? 'link' : 'text'}
            onPress={() => route && push(route, { projectId })}
            style={styles.tile}
          >
            <ThemeAppText fontSize={12} lineHeight={16} tone="secondary" numberOfLines={1}>
              {t(title)}
            </ThemeAppText>
            <View style={styles.figure}>
              <ThemeAppText
                bold
                fontSize={18}
                lineHeight={22}
                numberOfLines={1}
                style={styles.fill}
              >
                {formatValue(overview?.[field])}
              </ThemeAppText>
              <ProjectPicture name={picture} />
            </View>
          </Touchable>
        ))}
      </View>
    </RadialGradientCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: 18 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  link: { marginLeft: 'auto', flexDirection: 'row', alignItems: 'center', gap: 6 },
  balance: { gap: 4 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  tile: {
    width: '48%',
    gap: 4,
    padding: 12,
    borderRadius: 12,
    backgroundColor: 'rgba(20, 24, 38, 0.45)',
  },
  figure: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  fill: { flex: 1 },
});
