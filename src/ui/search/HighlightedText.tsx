import { ThemeAppText, type ThemeTextProps } from '@/ui/theme/components';
import { matches } from './matches';

type Props = Omit<ThemeTextProps, 'children'> & {
  children: string;
  /** Search text. */
  keyword: string;
  /** Colour of the matches. Default: the accent colour. */
  highlight?: string;
  /** Shows matches in bold. */
  strong?: boolean;
};

/** Text with highlighted search matches. */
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
