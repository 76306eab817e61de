import { ScrollView, StyleSheet, View } from 'react-native';
import { MessageBox } from '@/core/overlays/message-box';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import type { RoadmapRecord } from '../shared/records';
import { statusLook } from '../shared/model';

const showDescription = (description: string) =>
  MessageBox.show({
    title: 'RoadMap描述',
    message: (
      <ScrollView nestedScrollEnabled style={styles.box} showsVerticalScrollIndicator={false}>
        <ThemeAppText lineHeight={22} style={styles.centred}>
          {description}
        </ThemeAppText>
      </ScrollView>
    ),
    buttons: [{ text: '关闭', type: 'primary' }],
  });

/** Title, status and first line of the description. Tapping the description shows all of it. */
export function RoadMapProjectStatus({ detail }: { detail: RoadmapRecord }) {
  const { text: colors } = useTheme();
  const { title, description } = detail;
  const { text, color } = statusLook(detail.status);
  return (
    <View style={styles.header}>
      <View style={styles.row}>
        <ThemeAppText
          accessibilityRole="header"
          bold
          fontSize={20}
          lineHeight={28}
          numberOfLines={2}
          style={styles.grows}
        >
          {title}
        </ThemeAppText>
        <View style={[styles.badge, { backgroundColor: `${color}2A` }]}>
          <ThemeAppText fontSize={12} lineHeight={16} color={color}>
            {text}
          </ThemeAppText>
        </View>
      </View>
      {description ? (
        <Touchable
          touchMargin={6}
          onPress={() => showDescription(description)}
          style={[styles.row, styles.description]}
        >
          <ThemeAppText
            fontSize={12}
            lineHeight={18}
            tone="secondary"
            numberOfLines={1}
            style={styles.grows}
          >
            {description}
          </ThemeAppText>
          <SvgIcon name="right-arrow" size={12} color={colors.textColorSecondary} />
        </Touchable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  description: { alignItems: 'center' },
  grows: { flex: 1 },
  badge: { marginTop: 2, paddingHorizontal: 8, paddingVertical: 4, borderRadius: 12 },
  box: { height: 150 },
  centred: { textAlign: 'center' },
});
