import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { useOpenLink } from '@/core/links/use-open-link';
import { isDefined } from '@/core/type-guards';
import { useStack } from '@/core/navigation/navigation';
import { UserAvatar } from '@/media/avatars/UserAvatar';
import { useTranslation } from '@/localisation/i18n';
import { MinioFile } from '@/media/files/MinioFile';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { Arrow } from '@/ui/decorations/Arrow';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { ProjectPicture, type ProjectPictureName } from '../ProjectPicture';
import type { ShowcaseProject } from './showcase-projects';

type SectionProps = {
  picture: ProjectPictureName;
  title: string;
  /** Adds a "details" link to the heading. */
  onPress?: () => void;
  children: ReactNode;
};

function Section({ picture, title, onPress, children }: SectionProps) {
  const { text } = useTheme();
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <ProjectPicture name={picture} />
        <ThemeAppText accessibilityRole="header" bold fontSize={16} style={styles.fill}>
          {title}
        </ThemeAppText>
        {onPress && (
          <Touchable touchMargin={12} onPress={onPress} style={styles.link}>
            <ThemeAppText tone="secondary">查看详情</ThemeAppText>
            <Arrow direction="right" size={12} color={text.textColorSecondary} />
          </Touchable>
        )}
      </View>
      {children}
    </View>
  );
}

function Summary({ children }: { children?: string }) {
  if (!children) return null;
  return (
    <ThemeAppText tone="secondary" lineHeight={22} numberOfLines={5}>
      {children}
    </ThemeAppText>
  );
}

type IntroProps = { detail: ShowcaseProject; unlocked: boolean; onPress: () => void };

export function ProjectIntro({ detail, unlocked, onPress }: IntroProps) {
  const { text } = useTheme();
  return (
    <View style={styles.intro}>
      <View style={styles.names}>
        <ThemeAppText accessibilityRole="header" bold fontSize={20} lineHeight={28}>
          {detail.name}
        </ThemeAppText>
        <ThemeAppText tone="secondary">{`项目代码：${detail.assetCode ?? '-'}`}</ThemeAppText>
      </View>
      <View style={[styles.divider, { backgroundColor: `${text.textColorTertiary}3A` }]} />
      <Section picture="project" title="项目介绍" onPress={onPress}>
        <Media media={detail.introExt?.media} unlocked={unlocked} />
        <Summary>{detail.introExt?.summary}</Summary>
      </Section>
    </View>
  );
}

type MediaProps = {
  media: NonNullable<ShowcaseProject['introExt']>['media'];
  unlocked: boolean;
};

/** Image, or the poster of a video that opens on tap. */
function Media({ media, unlocked }: MediaProps) {
  const { t } = useTranslation();
  const { push } = useStack();
  if (!media?.url) return null;
  const { type, url, poster } = media;
  if (type === 'image') {
    return (
      <View style={styles.picture}>
        <MinioFile
          uri={url}
          width="100%"
          height="100%"
          resizeMode="contain"
          imageStyle={styles.round}
        />
      </View>
    );
  }
  return (
    <Touchable
      accessibilityLabel={t('common:media.openVideo')}
      disabled={!unlocked}
      onPress={() => push('VideoPlay', { url, isMinio: false })}
    >
      <MinioFile uri={poster} width="100%" height={200} imageStyle={styles.round} />
      <View pointerEvents="none" style={styles.play}>
        <Svg width={54} height={54} viewBox="0 0 54 54" aria-hidden>
          <Circle cx={27} cy={27} r={26} fill="#08080A" fillOpacity={0.55} stroke="#FFFFFFB3" />
          <Path d="M22 17.5V36.5L37.5 27Z" fill="#FFFFFF" />
        </Svg>
      </View>
    </Touchable>
  );
}

type WhitepaperProps = { whitePaper: ShowcaseProject['whitePaper']; unlocked: boolean };

export function ProjectWhitepaper({ whitePaper, unlocked }: WhitepaperProps) {
  const openLink = useOpenLink();
  if (!whitePaper) return null;
  const { summary, url = '' } = whitePaper;
  return (
    <Section picture="paper" title="项目白皮书">
      <Summary>{summary}</Summary>
      <Button
        fill
        rounded
        size="large"
        disabled={!unlocked || url === ''}
        onPress={() => openLink(url, '白皮书详情页')}
      >
        查看白皮书
      </Button>
    </Section>
  );
}

type ExperienceProps = { experiences: ShowcaseProject['experiences']; unlocked: boolean };

export function ProjectLLM({ experiences, unlocked }: ExperienceProps) {
  const openLink = useOpenLink();
  const shown = (experiences ?? []).filter(isDefined);
  if (!shown.length) return null;
  return (
    <Section picture="experience" title="项目体验">
      {shown.map(({ bannerUrl, linkUrl }, place) => (
        <Touchable
          key={place}
          accessibilityLabel={`项目体验 ${place + 1}`}
          activeOpacity={unlocked ? undefined : 1}
          disabled={!unlocked}
          onPress={() => openLink(linkUrl)}
        >
          <MinioFile uri={bannerUrl} width="100%" height={110} imageStyle={styles.banner} />
        </Touchable>
      ))}
    </Section>
  );
}

export function ProjectMembers({ members }: { members: ShowcaseProject['team'] }) {
  const shown = (members ?? []).filter(isDefined);
  if (!shown.length) return null;
  return (
    <Section picture="team" title="项目成员">
      <View style={styles.team}>
        {shown.map(({ id, avatarUrl, name }) => (
          <View key={id} style={styles.member}>
            <UserAvatar url={avatarUrl} size={42} />
            <ThemeAppText fontSize={11} lineHeight={16} numberOfLines={2} style={styles.name}>
              {name}
            </ThemeAppText>
          </View>
        ))}
      </View>
    </Section>
  );
}

const styles = StyleSheet.create({
  section: { gap: 14, paddingTop: 24 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  intro: { gap: 16 },
  names: { gap: 6 },
  divider: { height: 1 },
  picture: { width: '100%', aspectRatio: 16 / 9 },
  round: { borderRadius: 8 },
  play: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
  },
  banner: { borderRadius: 50 },
  team: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 14 },
  member: { width: '25%', alignItems: 'center', gap: 6, paddingHorizontal: 2 },
  name: { textAlign: 'center' },
});
