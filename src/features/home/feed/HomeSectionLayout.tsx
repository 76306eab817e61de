import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';

type Props = {
  title: string;
  moreText?: string;
  /** Adds an arrow on the right that opens more of the section. */
  onPress?: () => void;
  layoutStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Section of the home tab with a title. */
export function HomeSectionLayout({ title, moreText = '', onPress, ...props }: Props) {
  return (
    <View style={[styles.section, props.layoutStyle]}>
      <View style={styles.head}>
        <ThemeAppText fontSize={20} bold lineHeight={24} role="heading">
          {title}
        </ThemeAppText>
        {onPress && (
          <Touchable
            touchMargin={16}
            accessibilityLabel={moreText || title}
            onPress={onPress}
            style={styles.more}
          >
            {moreText !== '' && (
              <ThemeAppText lineHeight={20} style={styles.text}>
                {moreText}
              </ThemeAppText>
            )}
            <SvgIcon name="rightArrow" width={14} height={11} />
          </Touchable>
        )}
      </View>
      <View style={styles.body}>{props.children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginBottom: 16 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 20,
    paddingHorizontal: 2,
  },
  more: { minWidth: 40, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  text: { marginRight: 4 },
  body: { overflow: 'hidden' },
});
