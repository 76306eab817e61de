const HEX_FILL = /fill="#[0-9a-fA-F]{3,8}"/g;

/** Puts one colour in place of every hexadecimal fill; strokes, other fills and opacities stay. */
export const recolour = (markup: string, color: string | undefined) =>
  color ? markup.replace(HEX_FILL, () => `fill="${color}"`) : markup;
