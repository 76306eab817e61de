const LIGHT = '#E9E8EB';
const LAVENDER = '#C4A4FF';
const round = 'fill="none" stroke-linecap="round" stroke-linejoin="round"';

const bee = `
  <path d="M14 96C30 104 44 92 52 78" stroke="${LAVENDER}" stroke-opacity=".6" stroke-width="6" stroke-dasharray="2 14" ${round}/>
  <ellipse cx="76" cy="34" rx="17" ry="25" transform="rotate(-24 76 34)" fill="${LIGHT}" fill-opacity=".75"/>
  <ellipse cx="102" cy="32" rx="15" ry="23" transform="rotate(14 102 32)" fill="${LIGHT}" fill-opacity=".95"/>
  <rect x="54" y="46" width="76" height="50" rx="25" fill="#FDC571"/>
  <path d="M80 47V95M100 47V95" stroke="#2A2140" stroke-width="9"/>
  <circle cx="117" cy="66" r="5" fill="#2A2140"/>`;

const sheet = (shade: string) => `
  <rect width="300" height="360" rx="22" fill="${shade}"/>`;

/** Parts of the "no data" animation as SVG, by asset id. */
export const PICTURES: Record<string, [width: number, height: number, drawing: string]> = {
  '1': [
    340,
    448,
    `<path d="M214 274 282 396" stroke="#6B46E5" stroke-width="46" ${round}/>
     <path d="M238 318 282 396" stroke="${LAVENDER}" stroke-width="46" ${round}/>
     <circle cx="152" cy="160" r="124" fill="${LIGHT}" fill-opacity=".22"/>
     <circle cx="152" cy="160" r="124" stroke="${LIGHT}" stroke-width="30" fill="none"/>
     <path d="M78 150A78 78 0 0 1 130 86" stroke="#fff" stroke-opacity=".7" stroke-width="14" ${round}/>`,
  ],
  '2': [
    73,
    67,
    `<ellipse cx="36.5" cy="33.5" rx="30" ry="33" fill="#1D1738"/><circle cx="46" cy="22" r="9" fill="#fff"/>`,
  ],
  '3': [
    78,
    68,
    `<ellipse cx="39" cy="34" rx="30" ry="33" fill="#1D1738"/><circle cx="48" cy="22" r="9" fill="#fff"/>`,
  ],
  '4': [
    169,
    58,
    `<path d="M44 18C62 42 107 42 125 18" stroke="#1D1738" stroke-width="15" ${round}/>`,
  ],
  '5': [
    101,
    100,
    `<path d="M54 12 48 58" stroke="#FDC571" stroke-width="22" ${round}/><circle cx="44" cy="86" r="12" fill="#FDC571"/>`,
  ],
  '6': [
    132,
    136,
    `<path d="M34 36 98 100M98 36 34 100" stroke="${LAVENDER}" stroke-width="22" ${round}/>`,
  ],
  '7': [
    110,
    150,
    `<path d="M22 44C24 6 88 6 88 46C88 72 54 70 54 100" stroke="${LIGHT}" stroke-width="22" ${round}/><circle cx="54" cy="134" r="13" fill="${LIGHT}"/>`,
  ],
  '8': [140, 110, bee],
  '9': [
    580,
    300,
    `<defs><linearGradient id="a" x2="0" y2="1"><stop stop-color="#A586FF"/><stop offset="1" stop-color="#7A4FF5"/></linearGradient></defs>
     <path d="M34 0H546A34 34 0 0 1 580 38L556 270A34 34 0 0 1 522 300H58A34 34 0 0 1 24 270L0 38A34 34 0 0 1 34 0Z" fill="url(#a)"/>
     <path d="M36 6H544" stroke="#fff" stroke-opacity=".35" stroke-width="8" ${round}/>`,
  ],
  '10': [760, 14, `<rect width="760" height="14" rx="7" fill="${LAVENDER}" fill-opacity=".28"/>`],
  '11': [
    440,
    300,
    `<rect width="440" height="300" rx="22" fill="#F4F1FF"/><path d="M48 50H190" stroke="#C9BEF0" stroke-width="16" ${round}/>`,
  ],
  '12': [
    520,
    400,
    `<path d="M30 0H190A30 30 0 0 1 214 12L240 46H490A30 30 0 0 1 520 76V400H0V30A30 30 0 0 1 30 0Z" fill="#5635C9"/>`,
  ],
  '13': [300, 360, sheet('#D9CFF7')],
  '14': [300, 360, sheet('#BFB0EE')],
  '15': [140, 110, bee],
  '16': [260, 76, `<rect width="260" height="76" rx="38" fill="${LAVENDER}" fill-opacity=".13"/>`],
  '17': [
    840,
    640,
    `<path d="M150 150C240 20 400 60 500 40C680 0 820 110 830 300C840 470 760 620 560 625C420 630 330 600 200 610C60 610 0 500 14 370C24 270 90 240 150 150Z" fill="${LAVENDER}" fill-opacity=".08"/>`,
  ],
};
