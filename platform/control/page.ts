/*
 * Renders the control page as one HTML document from the current results of the control functions
 * and the given tasks. A shared helper builds the plain tables, while the task table has buttons
 * whose data attributes hold a function name and its arguments as JSON. The script at the end
 * posts these to the path of that function, then reloads the page, or shows the error text if the
 * call failed. The page also refreshes itself every three seconds, so changes made elsewhere, such
 * as a newly sent code, appear without a click.
 */
import { html } from 'hono/html';
import type { Task } from '../base/topic';
import type { Control } from './control';

/**
 * Made with the html tag so that the page template inserts it as markup; a plain string would be
 * escaped and shown as text. The div rule lets a wide table scroll sideways by itself instead of
 * widening the page.
 */
const STYLE = html`<style>
  body {
    margin: 2rem auto;
    max-width: 60rem;
    padding: 0 1.25rem;
    background: #141826;
    color: #e9e8eb;
    font:
      15px/1.6 system-ui,
      'PingFang SC',
      'Noto Sans CJK SC',
      sans-serif;
  }
  h2 {
    margin: 2rem 0 0.5rem;
    font-size: 1rem;
  }
  div {
    overflow-x: auto;
  }
  table {
    width: 100%;
    border-collapse: collapse;
  }
  th,
  td {
    padding: 0.375rem 1rem 0.375rem 0;
    border-bottom: 1px solid #2a3040;
    text-align: left;
    font-variant-numeric: tabular-nums;
  }
  th,
  p {
    color: #9a9dab;
    font-weight: 400;
  }
  code,
  a {
    color: #c4a4ff;
  }
  button {
    margin-right: 0.5rem;
    padding: 0.25rem 0.75rem;
    border: 1px solid #4a5068;
    border-radius: 0.375rem;
    background: #232a3c;
    color: inherit;
    font: inherit;
    cursor: pointer;
  }
</style>`;

/**
 * A plain string is escaped on output, while an html result, such as the link that opens the app,
 * stays markup. Undefined leaves the cell empty.
 */
type Cell = string | number | undefined | ReturnType<typeof html>;
/**
 * Each inner array is one table row. Its cells must follow the order of the column names, which
 * the type does not enforce.
 */
type Rows = readonly (readonly Cell[])[];

/**
 * Names and cells are matched by position alone, so a new column needs a change in both places. An
 * empty name still makes a header cell, which keeps the columns aligned. Rows appear in the order
 * given, and callers shorten and turn long lists beforehand: of 40 requests, slice(-25) and
 * reverse() leave the 40th down to the 16th.
 */
const table = (title: string, names: readonly string[], rows: Rows) => html`
  <h2>${title}</h2>
  ${
    rows.length
      ? html`<div>
          <table>
            <tr>
              ${names.map(name => html`<th>${name}</th>`)}
            </tr>
            ${rows.map(
              row =>
                html`<tr>
                  ${row.map(cell => html`<td>${cell}</td>`)}
                </tr>`,
            )}
          </table>
        </div>`
      : html`<p>None yet.</p>`
  }
`;

/** Calls the control function of the pressed button. */
const SCRIPT = html`<script>
  document.addEventListener('click', async ({ target }) => {
    const { control, args } = target.dataset;
    if (!control) return;
    const response = await fetch('/control/' + control, { method: 'POST', body: args });
    if (response.ok) location.reload();
    else alert(await response.text());
  });
</script>`;

/**
 * An action is a tuple of label, function name and arguments. For ['Reply', 'answerFeedback',
 * 'Done', 'FB1'] the button gets "answerFeedback" as data-control and the JSON of ['Done', 'FB1']
 * as data-args. The quotes in that JSON are escaped within the attribute, and the browser restores
 * them in dataset, so the script can send the text unchanged as the request body. An action
 * without arguments gives [], which calls the function with none.
 */
const taskList = (tasks: readonly Task[]) => html`
  <h2>Open tasks for other people</h2>
  ${
    tasks.length
      ? html`<div>
          <table>
            ${tasks.map(
              ({ title, actions }) =>
                html`<tr>
                  <td>${title}</td>
                  <td>
                    ${actions.map(
                      ([label, name, ...args]) =>
                        html`<button data-control="${name}" data-args="${JSON.stringify(args)}">
                          ${label}
                        </button>`,
                    )}
                  </td>
                </tr>`,
            )}
          </table>
        </div>`
      : html`<p>None at the moment.</p>`
  }
`;

/** Control page with accounts, sent codes, open tasks and received requests. */
export const controlPage = (
  control: Control,
  tasks: readonly Task[],
  address: string,
  hasApp: boolean,
) =>
  html`<!doctype html>
    <html lang="en">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width, initial-scale=1" />
      <meta http-equiv="refresh" content="3" />
      <title>Local platform</title>
      <link rel="icon" href="data:," />
      ${STYLE}
      <h1>Local platform</h1>
      ${table(
        'Accounts',
        ['Phone', 'E-mail', 'Name', 'Password', 'Transfer password', 'One-time code', ''],
        control
          .accounts()
          .map(account => [
            account.phone,
            account.email,
            account.nickname,
            account.password,
            account.payPassword,
            account.totpCode,
            hasApp
              ? html`<a href="/control/open/${account.id}" target="_blank">Open the app</a>`
              : '',
          ]),
      )}
      ${table(
        'Codes sent',
        ['To', 'Code', 'Sent', ''],
        control
          .sentCodes()
          .slice(-8)
          .reverse()
          .map(({ to, code, time, used }) => [to, code, time, used ? 'used' : '']),
      )}
      ${taskList(tasks)}
      <p>
        All control functions can be called from a terminal:
        <code>curl -d '["13800138000"]' ${address}/control/logIn</code>. There is also a page with
        <a href="/control/printed-codes" target="_blank">QR codes for the app's scanner</a>.
      </p>
      ${table(
        'Requests',
        ['Received', 'Method', 'Path', 'Status'],
        control
          .requests()
          .slice(-25)
          .reverse()
          .map(({ time, method, path, status }) => [time, method, path, status]),
      )}
      ${SCRIPT}
    </html>`;
