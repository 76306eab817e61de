import { cover } from './app-state.web';
import { startSettings } from './start-settings.web';

const STYLE = `
  .other-app {
    box-sizing: border-box; width: min(100vw - 32px, 358px); padding: 24px; border: 0; border-radius: 20px; outline: 0;
    background: #f4f4f7; color: #1c1c24; font: 15px/1.4 system-ui, sans-serif;
  }
  .other-app::backdrop { background: rgb(8 8 10 / 85%); }
  .other-app h2 { margin: 0 0 4px; font-size: 20px; }
  .other-app p { margin: 0 0 16px; color: #6a6a76; }
  .other-app button {
    display: block; width: 100%; margin-top: 8px; padding: 12px 16px; border: 0; border-radius: 12px;
    background: #fff; color: inherit; font: inherit; text-align: left; cursor: pointer;
  }
  .other-app button:active { background: #e4e4ec; }
`;

const element = <Tag extends keyof HTMLElementTagNameMap>(tag: Tag, text = '') =>
  Object.assign(document.createElement(tag), { textContent: text });

/** Shows the possible outcomes as buttons. Escape means "silent". */
const ask = (name: string, outcomes: Readonly<Record<string, string>>) =>
  new Promise<string>(resolve => {
    const dialog = Object.assign(element('dialog'), { className: 'other-app', ariaLabel: name });
    dialog.append(
      element('style', STYLE),
      element('h2', name),
      element('p', 'Simulated in the browser. Choose what happens:'),
      ...Object.entries(outcomes).map(([outcome, title]) =>
        Object.assign(element('button', title), { onclick: () => dialog.close(outcome) }),
      ),
    );
    dialog.onclose = () => {
      dialog.remove();
      resolve(dialog.returnValue || 'silent');
    };
    document.body.append(dialog);
    dialog.showModal();
  });

/** Time between the return to the app and the result, in milliseconds. */
const RESULT_DELAY_MS = 300;

/**
 * Simulates a switch to another app, such as WeChat. The outcome comes from the start settings
 * (`?simulate.wechat=known`) or from a dialog; "silent" means that the other app never answers.
 */
export const visitOtherApp = async (
  service: string,
  name: string,
  outcomes: Readonly<Record<string, string>>,
) => {
  cover(true);
  const outcome = startSettings.simulate[service] ?? (await ask(name, outcomes));
  cover(false);
  await new Promise(resolve => setTimeout(resolve, RESULT_DELAY_MS));
  return outcome;
};
