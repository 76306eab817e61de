import { randomInt } from 'node:crypto';

type CaptchaCheck = 'right' | 'wrong' | 'spent';

type Captcha = { question: string; answer: string };

const draw = (): Captcha => {
  const [left, right] = [randomInt(1, 10), randomInt(1, 10)];
  const [more, less] = [Math.max(left, right), Math.min(left, right)];
  return randomInt(2)
    ? { question: `${left}+${right}=?`, answer: String(left + right) }
    : { question: `${more}-${less}=?`, answer: String(more - less) };
};

const INK = ['#5b3fc4', '#3d6fc9', '#2f8f6b', '#b0567a'];

/** Characters at slightly different heights and angles, over two loose lines. */
const picture = ({ question }: Captcha) => {
  const characters = [...question].map((character, place) => {
    const [x, y] = [15 + place * 17, 27 + randomInt(-3, 4)];
    const turn = `rotate(${randomInt(-14, 15)} ${x} ${y - 8})`;
    return `<text x="${x}" y="${y}" transform="${turn}" fill="${INK[place % INK.length]}">${character}</text>`;
  });
  const line = () =>
    `<path d="M0 ${randomInt(38)} Q49 ${randomInt(38)} 98 ${randomInt(38)}" stroke="#a99bd8"/>`;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="196" height="76" viewBox="0 0 98 38">
<rect width="98" height="38" fill="#efebfb"/><g fill="none" stroke-width="1">${line()}${line()}</g>
<g font-family="Verdana, sans-serif" text-anchor="middle" font-size="22" font-weight="700">${characters.join('')}</g></svg>`;
};

/** One picture for each key that an app made up; its answer counts once. */
export class Captchas {
  private readonly open = new Map<string, Captcha>();

  picture(key: string) {
    const captcha = this.open.get(key) ?? draw();
    this.open.set(key, captcha);
    return picture(captcha);
  }

  /** The answer to a key, or to the picture drawn last. */
  answer(key?: string) {
    const captcha = key ? this.open.get(key) : [...this.open.values()].at(-1);
    return captcha?.answer;
  }

  check(key: string, typed: string): CaptchaCheck {
    const captcha = this.open.get(key);
    if (!captcha) return 'spent';
    return captcha.answer === typed.trim() ? 'right' : 'wrong';
  }

  spend(key: string) {
    this.open.delete(key);
  }
}
