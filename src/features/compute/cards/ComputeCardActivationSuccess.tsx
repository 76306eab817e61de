import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { orDash } from '@/core/formats/numbers';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import type { CardRedeemResult, TabName } from '@/core/navigation/routes';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { DonePicture } from '@/ui/pictures/DonePicture';
import { ThemeAppText } from '@/ui/theme/components';
import { BenefitBackground } from './BenefitBackground';
import { ComputeCardPage } from './ComputeCardPage';
import { ProjectRow, QelTile } from './ProjectRow';
import { projectsOf } from './quotas';
import { useCardProjectNavigation } from './use-card-project-navigation';

/** Windows below this height get a smaller picture and smaller gaps. */
const ROOMY_HEIGHT = 760;

/** Plays once: the picture pops in, slightly too large at first. */
const POP_IN = {
  animationName: {
    '0%': { opacity: 0, transform: [{ scale: 0.4 }] },
    '60%': { opacity: 1, transform: [{ scale: 1.12 }] },
    '100%': { opacity: 1, transform: [{ scale: 1 }] },
  },
  animationDuration: 600,
  animationTimingFunction: 'ease-out',
} as const;

/** Amount and quota from a redeemed card, with the projects in which the quota can be used. */
export function ComputeCardActivationSuccess() {
  const { t } = useTranslation('compute');
  const { navigate } = useStack();
  const card = useRouteParams<'ComputeCardActivationSuccess'>();
  const reducesMotion = useReducedMotion();
  const compact = useWindowDimensions().height < ROOMY_HEIGHT;
  const side = compact ? 64 : 100;
  const goTo = (screen: TabName) => () => navigate('Tabbar', { screen });
  return (
    <ComputeCardPage title={t('card.resultTitle')} onGoBack={goTo('PersonalCenter')}>
      <View style={styles.column}>
        <Animated.View
          style={[{ width: side, height: side }, styles.picture, !reducesMotion && POP_IN]}
        >
          <View style={{ transform: [{ scale: side / 119 }] }}>
            <DonePicture />
          </View>
        </Animated.View>
        <ThemeAppText bold fontSize={16} lineHeight={22} style={styles.next}>
          {t('card.success')}
        </ThemeAppText>
        <View style={[styles.amount, styles.next]}>
          <ThemeAppText bold fontSize={30} lineHeight={36} numberOfLines={1} adjustsFontSizeToFit>
            {orDash(card.amount)}
          </ThemeAppText>
          <ThemeAppText bold fontSize={16} lineHeight={22}>
            QEL
          </ThemeAppText>
        </View>
        {card.purposeId != null && <Bonus card={card} compact={compact} />}
      </View>
      <View style={styles.footer}>
        <Button fill rounded onPress={goTo('PersonalCenter')} style={styles.button}>
          {t('card.returnAccount')}
        </Button>
        <Touchable onPress={goTo('Home')} style={styles.home}>
          <ThemeAppText fontSize={13} lineHeight={18} color="#A9ADBA">
            {t('card.home')}
          </ThemeAppText>
        </Touchable>
      </View>
    </ComputeCardPage>
  );
}

function Bonus({ card, compact }: { card: CardRedeemResult; compact: boolean }) {
  const { t } = useTranslation('compute');
  const openProject = useCardProjectNavigation();
  const projects = projectsOf(card);
  // in low windows the whole card scrolls, otherwise only the list
  const Content = compact ? ScrollView : View;
  const List = compact ? View : ScrollView;
  return (
    <View style={[styles.bonus, { marginTop: compact ? 12 : 24 }]}>
      <BenefitBackground />
      <Content style={styles.content}>
        <ThemeAppText bold fontSize={16} lineHeight={22}>
          {t('card.bonus')}
        </ThemeAppText>
        <View style={styles.quota}>
          <ThemeAppText fontSize={13} lineHeight={18} style={styles.quotaName}>
            {t('card.projectQuota')}
          </ThemeAppText>
          <View style={styles.quotaAmount}>
            <ThemeAppText
              bold
              fontSize={24}
              lineHeight={30}
              numberOfLines={1}
              adjustsFontSizeToFit
              style={styles.shrinks}
            >
              {card.quota == null ? '—' : orDash(card.quota)}
            </ThemeAppText>
            <ThemeAppText fontSize={12} lineHeight={18} style={styles.quotaUnit}>
              {t('card.unit')}
            </ThemeAppText>
          </View>
        </View>
        <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
          {t('card.quotaDescription')}
        </ThemeAppText>
        <ThemeAppText
          bold
          fontSize={16}
          lineHeight={22}
          style={{ marginTop: compact ? 12 : 24, marginBottom: 8 }}
        >
          {t('card.eligible')}
        </ThemeAppText>
        <List style={styles.list}>
          <View style={styles.projects}>
            {projects.length === 0 && (
              <ThemeAppText color="#8E95A6">{t('card.emptyProjects')}</ThemeAppText>
            )}
            {projects.map(({ id, name }) => (
              <ProjectRow
                key={id}
                name={name}
                note={t('card.synced')}
                picture={<QelTile>QEL</QelTile>}
                onPress={() => openProject(id)}
              />
            ))}
          </View>
        </List>
      </Content>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', paddingHorizontal: 16, paddingTop: 16 },
  picture: { alignItems: 'center', justifyContent: 'center' },
  next: { marginTop: 8 },
  amount: { flexDirection: 'row', alignItems: 'baseline', gap: 6, maxWidth: '100%' },
  bonus: {
    flex: 1,
    width: '100%',
    paddingHorizontal: 16,
    paddingTop: 16,
    borderRadius: 16,
    overflow: 'hidden',
  },
  content: { flex: 1 },
  list: { flexShrink: 1 },
  quota: {
    minHeight: 50,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: 6,
    marginVertical: 8,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 10,
    backgroundColor: 'rgba(135, 91, 255, 0.18)',
  },
  quotaName: { flexGrow: 1, flexBasis: '43%' },
  // long amounts wrap to their own line, and shrink if they don't fit there
  quotaAmount: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    marginLeft: 'auto',
  },
  quotaUnit: { flexShrink: 0 },
  shrinks: { flexShrink: 1 },
  projects: { gap: 8, paddingBottom: 16 },
  footer: { paddingHorizontal: 32, paddingTop: 16, paddingBottom: 8 },
  button: { height: 48 },
  home: { height: 36, alignItems: 'center', justifyContent: 'center', marginTop: 8 },
});
