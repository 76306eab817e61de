import { useRef, useState } from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type LayoutChangeEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { maskAccount } from '@/core/formats/masks';
import { useStack } from '@/core/navigation/navigation';
import { isDefined } from '@/core/type-guards';
import { useTranslation, type LabelKey } from '@/localisation/i18n';
import { BorderedUserAvatar } from '@/media/avatars/BorderedUserAvatar';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import type { OverviewMember, TickerOverview } from '../api';
import { TradeOverviewItem } from './TradeOverviewItem';
import { KeyData } from './KeyData';

/** Shown for pairs that have no overview. */
export const EMPTY_OVERVIEW: TickerOverview = {
  rank: '-',
  currencyPair: '',
  marketCap: 0,
  publishPrice: 0,
  publishTime: '',
  allTimeHigh: 0,
  allTimeHighTime: '',
  allTimeLow: 0,
  allTimeLowTime: '',
  maxSupply: 0,
  totalSupply: 0,
  completeLiquidityMarketCap: 0,
  holder: 0,
  contractAddress: '',
  projectIntro: '',
  members: [],
};

const SECTIONS = {
  data: 'trade:market.overview.keyData',
  asset: 'trade:market.overview.assetManagement',
  member: 'trade:market.overview.team',
} as const satisfies Record<string, LabelKey>;

type Section = keyof typeof SECTIONS;

type Props = {
  overview: TickerOverview;
  showTitle?: boolean;
  /** Scrolls the page to an offset from the top of this component. */
  onScrollRequest?: (offset: number) => void;
  containerStyle?: StyleProp<ViewStyle>;
};

/** Key data, asset management and team of a trading pair. */
export function TradeOverview(props: Props) {
  const { overview, showTitle = true, onScrollRequest, containerStyle } = props;
  const { t } = useTranslation('trade');
  const { push } = useStack();
  const { height } = useWindowDimensions();
  const { secondary } = useTheme();
  const [active, setActive] = useState<Section>('data');
  const sectionOffsets = useRef<Partial<Record<Section, number>>>({});
  const members = (overview.members ?? []).filter(isDefined);
  const shown = (Object.keys(SECTIONS) as Section[]).filter(
    section => section !== 'member' || members.length > 0,
  );

  const saveOffset = (section: Section, { nativeEvent }: LayoutChangeEvent) => {
    sectionOffsets.current[section] = nativeEvent.layout.y;
  };
  const goTo = (section: Section) => {
    setActive(section);
    onScrollRequest?.((sectionOffsets.current[section] ?? 0) - height / 2);
  };

  return (
    <View style={[styles.block, containerStyle]}>
      {showTitle && (
        <ThemeAppText bold fontSize={16} lineHeight={22}>
          {t('market.overview.title')}
        </ThemeAppText>
      )}
      <View style={styles.buttons}>
        {shown.map(section => (
          <Button
            key={section}
            rounded
            type={section === active ? 'primary' : 'default'}
            selected={section === active}
            onPress={() => goTo(section)}
          >
            {t(SECTIONS[section])}
          </Button>
        ))}
      </View>

      <View onLayout={event => saveOffset('data', event)} style={styles.section}>
        <KeyData overview={overview} />
      </View>

      <View onLayout={event => saveOffset('asset', event)} style={styles.section}>
        <Heading>{t('market.overview.assetManagement')}</Heading>
        <TradeOverviewItem title={t('market.overview.assetSize')} />
        <TradeOverviewItem title={t('market.overview.totalProfit')} />
        <TradeOverviewItem
          title={t('market.overview.assetDistribution')}
          value={t('market.overview.details')}
          valueStyle={{ color: secondary }}
          onPress={() => push('AssetOverview')}
        />
      </View>

      {members.length > 0 && (
        <View onLayout={event => saveOffset('member', event)} style={styles.section}>
          <Heading>{t('market.overview.team')}</Heading>
          <View style={styles.members}>
            {members.map(member => (
              <Member key={member.memberId} member={member} />
            ))}
          </View>
        </View>
      )}
    </View>
  );
}

function Heading({ children }: { children: string }) {
  return (
    <ThemeAppText bold lineHeight={20}>
      {children}
    </ThemeAppText>
  );
}

function Member({ member }: { member: OverviewMember }) {
  const { push } = useStack();
  const { memberId, memberAvatar, memberName, memberPhone, memberEmail } = member;
  const account = memberPhone || memberEmail;
  return (
    <Touchable
      onPress={() => push('OtherPeoplesHomepage', { userId: String(memberId) })}
      style={styles.member}
    >
      <BorderedUserAvatar avatar={memberAvatar} size={42} />
      <ThemeAppText fontSize={12} lineHeight={16} numberOfLines={2} style={styles.name}>
        {account ? maskAccount(account) : memberName}
      </ThemeAppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  block: { gap: 16, paddingHorizontal: 24 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  section: { gap: 12 },
  members: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12 },
  member: { width: '25%', alignItems: 'center', gap: 6, paddingHorizontal: 2 },
  name: { textAlign: 'center' },
});
