import { Dimensions } from 'react-native';
import { system } from '@/device/system';
import type { MeasureRequest } from './measurer';

type TitleStyle = MeasureRequest['style'] & {
  /** Space on either side of the title, inside the card. */
  paddingHorizontal?: number;
  /** Space above the title, and below it. */
  paddingVertical?: number;
};

/** How cards with a title stand in columns. */
export type WaterfallConfig = {
  columnNum?: number;
  /** Between neighbouring cards. */
  cardMargin?: number;
  /** On either side of the container, inside it. */
  containerPadding?: number;
  /** The width of the window by default. */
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
