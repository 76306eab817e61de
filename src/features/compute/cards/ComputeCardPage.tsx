import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Defs, RadialGradient, Stop } from 'react-native-svg';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { COLORS } from '@/ui/theme/tokens';

type Props = {
  title: string;
  onGoBack?: () => void;
  /** Drawn behind the whole page. */
  background?: ReactNode;
  children: ReactNode;
};

/** Layout of all pages about compute cards. */
export function ComputeCardPage({ title, onGoBack, background, children }: Props) {
  return (
    <View style={styles.page}>
      <View style={StyleSheet.absoluteFill} pointerEvents="none">
        {background}
        <Glow />
      </View>
      <SafeAreaViewPage
        topColor="transparent"
        bottomColor={COLORS.page}
        backgroundColor="transparent"
        topNavBarProps={{
          title,
          onGoBack,
          backgroundColor: 'transparent',
          titleStyle: { lineHeight: 24, color: COLORS.text },
        }}
      >
        {children}
      </SafeAreaViewPage>
    </View>
  );
}

function Glow() {
  return (
    <Svg aria-hidden width={365} height={365} viewBox="0 0 365 365" style={styles.glow}>
      <Defs>
        <RadialGradient
          id="card-glow"
          gradientUnits="userSpaceOnUse"
          cx={-99}
          cy={-13}
          r={464.969}
          fx={-99}
          fy={-13}
        >
          <Stop offset={0} stopColor={COLORS.primary} stopOpacity={1} />
          <Stop offset={0.9322} stopColor={COLORS.primary} stopOpacity={0.01} />
        </RadialGradient>
      </Defs>
      <Circle cx={182.5} cy={182.5} r={182.5} fill="url(#card-glow)" />
    </Svg>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: COLORS.page },
  glow: { position: 'absolute', left: -103, top: -109 },
});
