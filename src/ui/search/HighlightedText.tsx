import { ThemeAppText, type ThemeTextProps } from '@/ui/theme/components';
import { matches } from './matches';

type Props = Omit<ThemeTextProps, 'children'> & {
  children: string;
  /** What was searched for. */
  keyword: string;
  /** Colour of what was found; by default the accent. */
  highlight?: string;
  /** Draws bold what was found. */
  strong?: boolean;
};

/** A text in which the searched words stand out. */
export function HighlightedText({ children, keyword, highlight, strong, ...text }: Props) {
  return (
    <ThemeAppText {...text}>
      {matches(children, keyword).map(({ part, found }, place) =>
        found ? (
          <ThemeAppText
            key={place}
            fontSize={text.fontSize}
            lineHeight={text.lineHeight}
            bold={strong || text.bold}
            tone="accent"
            color={highlight}
          >
            {part}
          </ThemeAppText>
        ) : (
          part
        ),
      )}
    </ThemeAppText>
  );
}
