type Captured = { $el_text?: unknown; attr__accessibilityLabel?: unknown };

/**
 * E-mail addresses, and digit sequences that could be a phone number, an account, an id or an
 * amount.
 */
const PERSONAL = /\S+@\S+|[+-]?\d[\d\s.,:*-]{2,}\d/g;

const clean = (text: unknown) => (typeof text === 'string' ? text.replace(PERSONAL, '…') : text);

/** Masks personal data in the texts of a captured element. */
export const withoutPersonalTexts = <Element extends Captured>(element: Element): Element => ({
  ...element,
  ...('$el_text' in element && { $el_text: clean(element.$el_text) }),
  ...('attr__accessibilityLabel' in element && {
    attr__accessibilityLabel: clean(element.attr__accessibilityLabel),
  }),
});
