/*
 * Creates small sums as captchas, draws them as SVG and compares typed answers with the solution.
 * A captcha comes into being when the picture for its key is first requested, and stays open until
 * spend removes it. Checking leaves it open, so the caller decides when it is used up.
 */
import { randomInt } from 'node:crypto';

type CaptchaCheck = 'right' | 'wrong' | 'spent';

type Captcha = { question: string; answer: string };

const createCaptcha = (): Captcha => {
  // The upper limit of randomInt is exclusive, so both numbers are 1 to 9. Ordering them keeps
  // differences from going below 0: 3 and 8 give "8-3=?" with the answer 5.
  const [left, right] = [randomInt(1, 10), randomInt(1, 10)];
  const [more, less] = [Math.max(left, right), Math.min(left, right)];
  return randomInt(2)
    ? { question: `${left}+${right}=?`, answer: String(left + right) }
    : { question: `${more}-${less}=?`, answer: String(more - less) };
};

const COLOURS = ['#5b3fc4', '#3d6fc9', '#2f8f6b', '#b0567a'];

/** Draws the characters at random heights and angles, crossed by two lines. */
const picture = ({ question }: Captcha) => {
  const characters = [...question].map((character, index) => {
    // A question has five characters, so x runs from 15 to 83 within the width of 98.
    const [x, y] = [15 + index * 17, 27 + randomInt(-3, 4)];
    const rotation = `rotate(${randomInt(-14, 15)} ${x} ${y - 8})`;
    return `<text x="${x}" y="${y}" transform="${rotation}" fill="${COLOURS[index % COLOURS.length]}">${character}</text>`;
  });
  const line = () =>
    `<path d="M0 ${randomInt(38)} Q49 ${randomInt(38)} 98 ${randomInt(38)}" stroke="#a99bd8"/>`;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="196" height="76" viewBox="0 0 98 38">
<rect width="98" height="38" fill="#efebfb"/><g fill="none" stroke-width="1">${line()}${line()}</g>
<g font-family="Verdana, sans-serif" text-anchor="middle" font-size="22" font-weight="700">${characters.join('')}</g></svg>`;
};

/** Captchas by the key that the app has chosen. Each solution can be used once. */
export class Captchas {
  private readonly open = new Map<string, Captcha>();

  picture(key: string) {
    // A repeated request draws the same question again, so its answer stays right. Setting an
    // existing key also keeps its place in the map, which answer relies on to find the newest.
    const captcha = this.open.get(key) ?? createCaptcha();
    this.open.set(key, captcha);
    return picture(captcha);
  }

  /** Solution for a key, or for the newest captcha. */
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
