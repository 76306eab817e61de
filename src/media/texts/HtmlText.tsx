import { memo } from 'react';
import { useWindowDimensions } from 'react-native';
import RenderHTML, {
  defaultSystemFonts,
  type CustomBlockRenderer,
  type MixedStyleDeclaration,
} from '@native-html/render';

import { useStack } from '@/core/navigation/navigation';
import { AutoHeightImage } from '@/media/images/AutoHeightImage';
import { showImagePreview } from '@/media/preview/store';
import { Touchable } from '@/ui/buttons/Touchable';
import { useTheme } from '@/ui/theme/theme';

type TagStyles = Readonly<Record<string, MixedStyleDeclaration>>;

type Props = {
  html: string;
  /** The window's width less 32, unless it is given. */
  width?: number;
  /** Of all text. */
  style?: MixedStyleDeclaration;
  /** Of single elements, in place of the app's own. */
  tagsStyles?: TagStyles;
};

const isWebPage = (address: string) => /^https?:\/\//i.test(address);

/** A picture of a text, as wide as it; a press shows it large. */
const HtmlPicture: CustomBlockRenderer = ({ tnode }) => {
  const uri = tnode.attributes.src ?? '';
  const isStored = !isWebPage(uri);
  if (!uri || uri.startsWith('data:')) return null;
  return (
    <Touchable
      accessibilityLabel={tnode.attributes.alt}
      onPress={() => showImagePreview({ images: [uri] })}
      style={{ marginVertical: 8 }}
    >
      <AutoHeightImage uri={uri} isMinio={isStored} style={{ borderRadius: 8 }} />
    </Touchable>
  );
};

const RENDERERS = { img: HtmlPicture };

/**
 * Texts that arrive as HTML: messages, articles, help. They are drawn with the app's own texts and pictures;
 * nothing in them can run.
 */
export const HtmlText = memo(function HtmlText(props: Props) {
  const { push } = useStack();
  const { width: window } = useWindowDimensions();
  const { text, primary, bg } = useTheme();
  const { html, width = window - 32 } = props;
  const heading = {
    color: text.textColorPrimary,
    fontWeight: '600',
    marginTop: 16,
    marginBottom: 8,
  } as const;
  return (
    <RenderHTML
      source={{ html }}
      contentWidth={width}
      systemFonts={defaultSystemFonts}
      enableExperimentalMarginCollapsing
      defaultTextProps={{ allowFontScaling: false }}
      baseStyle={{ color: text.textColorPrimary, fontSize: 14, lineHeight: 22, ...props.style }}
      renderers={RENDERERS}
      renderersProps={{
        a: {
          onPress: (_, address) => {
            if (isWebPage(address)) push('Webview', { uri: address });
          },
        },
      }}
      tagsStyles={{
        a: { color: primary, textDecorationLine: 'none' },
        p: { marginTop: 0, marginBottom: 10 },
        h1: { ...heading, fontSize: 20, lineHeight: 28 },
        h2: { ...heading, fontSize: 18, lineHeight: 26 },
        h3: { ...heading, fontSize: 16, lineHeight: 24 },
        h4: { ...heading, fontSize: 15, lineHeight: 22 },
        blockquote: {
          marginHorizontal: 0,
          paddingLeft: 12,
          borderLeftWidth: 3,
          borderLeftColor: primary,
        },
        hr: { height: 1, backgroundColor: bg.bgColorTertiary },
        ...props.tagsStyles,
      }}
    />
  );
});
