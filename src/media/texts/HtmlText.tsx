import { memo, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import RenderHTML, {
  defaultSystemFonts,
  HTMLContentModel,
  HTMLElementModel,
  type CustomBlockRenderer,
  type MixedStyleDeclaration,
} from '@native-html/render';

import { useOpenLink } from '@/core/links/use-open-link';
import { useTranslation } from '@/localisation/i18n';
import { AutoHeightImage } from '@/media/images/AutoHeightImage';
import { showImagePreview } from '@/media/preview/store';
import { Touchable } from '@/ui/buttons/Touchable';
import { useTheme } from '@/ui/theme/theme';
import { HtmlBody } from './HtmlBody';

type TagStyles = Readonly<Record<string, MixedStyleDeclaration>>;

type Props = {
  html: string;
  /** Default: the width of the window minus 32. */
  width?: number;
  /** Style of all text. */
  style?: MixedStyleDeclaration;
  /** Styles by tag name, which replace the default ones. */
  tagsStyles?: TagStyles;
};

const isWebPage = (address: string) => /^https?:\/\//i.test(address);

/** Parses a width from HTML, such as "120", "120px" or "50%". */
const widthOf = (value: unknown) => {
  const text = String(value);
  return text.endsWith('%') ? (text as `${number}%`) : Number.parseFloat(text) || undefined;
};

/** Image in the width that the HTML sets, or in its own, but never wider than the text. Opens full-screen on press. */
const HtmlPicture: CustomBlockRenderer = ({ tnode, style }) => {
  const { t } = useTranslation();
  const { src: uri, alt, width } = tnode.attributes;
  /** Width of the image, stored with its URL, since a recycled list row keeps its state. */
  const [size, setSize] = useState({ uri, width: 0 });
  if (!uri) return null;
  // anything but a full URL is a path in the file service
  const isStored = !isWebPage(uri) && !uri.startsWith('data:');
  const ownWidth = (size.uri === uri && size.width) || undefined;
  const frame = { marginVertical: 8, maxWidth: widthOf(style.width ?? width) ?? ownWidth };
  const picture = (
    <AutoHeightImage
      uri={uri}
      isMinio={isStored}
      onSize={({ width }) => setSize({ uri, width })}
      style={{ borderRadius: 8 }}
    />
  );
  // inside a link, a press opens the link
  if (tnode.markers.anchor) {
    return (
      <View accessibilityLabel={alt} style={frame}>
        {picture}
      </View>
    );
  }
  return (
    <Touchable
      accessibilityLabel={alt || t('common:media.openPicture')}
      onPress={() => showImagePreview({ images: [isStored ? uri : { uri }] })}
      style={frame}
    >
      {picture}
    </Touchable>
  );
};

const RENDERERS = { body: HtmlBody, img: HtmlPicture };

/** Obsolete elements that the renderer doesn't support. Without these models, it would drop their content. */
const OBSOLETE_ELEMENTS = {
  font: HTMLElementModel.fromCustomModel({
    tagName: 'font',
    contentModel: HTMLContentModel.mixed,
    getMixedUAStyles: ({ attributes }) => ({ color: attributes.color }),
  }),
  center: HTMLElementModel.fromCustomModel({
    tagName: 'center',
    contentModel: HTMLContentModel.block,
    mixedUAStyles: { textAlign: 'center' },
  }),
};

/** Renders HTML from the server, such as messages, articles and help, as native views. Scripts never run. */
export const HtmlText = memo(function HtmlText(props: Props) {
  const openLink = useOpenLink();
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
      customHTMLElementModels={OBSOLETE_ELEMENTS}
      renderers={RENDERERS}
      renderersProps={{
        a: {
          onPress: (_, address) => openLink(address),
        },
      }}
      tagsStyles={{
        a: { color: primary, textDecorationColor: primary },
        code: { paddingHorizontal: 4, borderRadius: 4, backgroundColor: bg.bgColorTertiary },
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
