import { Dimensions } from 'react-native';
import { system } from '@/device/system';
import type { MeasureRequest } from './measurer';

type TitleStyle = MeasureRequest['style'] & {
  paddingHorizontal?: number;
  paddingVertical?: number;
};

/** Layout of cards in columns. */
export type WaterfallConfig = {
  columnNum?: number;
  /** Space between neighbouring cards. */
  cardMargin?: number;
  /** Padding on the left and on the right. */
  containerPadding?: number;
  /** Default: the width of the window. */
  containerWidth?: number;
  titleStyle?: TitleStyle;
};

export const withDefaults = ({ titleStyle, ...config }: WaterfallConfig) => ({
  columnNum: 2,
  cardMargin: 8,
  containerPadding: 0,
  ...config,
  titleStyle: {
    fontSize: 14,
    lineHeight: 20,
    paddingHorizontal: 8,
    paddingVertical: 4,
    fontFamily: system.os === 'ios' ? 'PingFang SC' : 'System',
    fontWeight: 'normal' as const,
    ...titleStyle,
  },
});

export const getCardWidth = (
  config: WaterfallConfig,
  windowWidth = Dimensions.get('window').width,
) => {
  const { columnNum, cardMargin, containerPadding, containerWidth } = withDefaults(config);
  const width = (containerWidth || windowWidth) - 2 * containerPadding;
  return (width - cardMargin * (columnNum - 1)) / columnNum;
};
