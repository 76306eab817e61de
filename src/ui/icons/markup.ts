const HEX_FILL = /fill="#[0-9a-fA-F]{3,8}"/g;

/** Replaces all hexadecimal fills. Strokes, opacities and other fills stay unchanged. */
export const recolour = (markup: string, color: string | undefined) =>
  color ? markup.replace(HEX_FILL, () => `fill="${color}"`) : markup;
