import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { Backdrop } from '@/ui/overlays/Backdrop';
import { Overlay } from '@/ui/overlays/Overlay';
import { timedMotion, useSheetMotion } from '@/ui/overlays/use-sheet-motion';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';

type Props = {
  visible: boolean;
  sections: readonly { id: string; title: string }[];
  activeSectionId: string;
  onClose: () => void;
  onSelect: (id: string) => void;
};

const FADE = timedMotion(200);

/** Table of contents in a panel on the right. */
export function FaqCatalogModal({ visible, onClose, ...panel }: Props) {
  const sheet = useSheetMotion({ visible, motion: FADE });
  const fade = useAnimatedStyle(() => ({ opacity: sheet.backdrop.get() }));
  if (!sheet.shown) return null;
  return (
    <Overlay layer="sheet" leaving={!sheet.open} onBack={onClose}>
      <Backdrop color="rgba(0, 0, 0, 0.65)" opacity={sheet.backdrop} onPress={onClose} />
      <Animated.View style={[styles.panel, fade]}>
        <Panel {...panel} onClose={onClose} />
      </Animated.View>
    </Overlay>
  );
}

function Panel({ sections, activeSectionId, onClose, onSelect }: Omit<Props, 'visible'>) {
  const { t } = useTranslation('settings');
  const { primary } = useTheme();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <>
      <View style={[styles.header, { marginTop: top }]}>
        <ThemeAppText bold fontSize={18} lineHeight={26}>
          {t('faq.article.catalog')}
        </ThemeAppText>
        <SvgIcon
          name="close"
          size={16}
          color={COLORS.text}
          label={t('common:actions.close')}
          onPress={onClose}
        />
      </View>
      <ScrollView contentContainerStyle={{ paddingBottom: bottom + 16 }}>
        {sections.map(({ id, title }, place) => {
          const active = id === activeSectionId;
          return (
            <Touchable
              key={place}
              aria-selected={active}
              onPress={() => onSelect(id)}
              style={styles.row}
            >
              <View style={[styles.bar, { backgroundColor: active ? primary : COLORS.raised }]} />
              <ThemeAppText
                bold={active}
                lineHeight={22}
                tone="secondary"
                color={active ? primary : undefined}
                style={styles.title}
              >
                {title}
              </ThemeAppText>
            </Touchable>
          );
        })}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: '72%',
    backgroundColor: COLORS.box,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 16,
  },
  row: {
    minHeight: 46,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 8,
    paddingHorizontal: 16,
  },
  bar: { width: 3, height: 16, borderRadius: 1.5 },
  title: { flex: 1 },
});
