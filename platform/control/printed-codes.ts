/*
 * Builds a page of QR codes from a short list of titles and texts. Some texts contain the address
 * of the running platform and the id of its activity, so the list is computed from the world on
 * each call. Every text is drawn by qrCode and also printed below its image, where it can be read
 * without a scanner.
 */
import { html } from 'hono/html';
import type { World } from '../base/world';
import { qrCode } from '../files/qr-code';

/**
 * QR codes for the app's scanner, to scan with a phone or to save as image files for the browser.
 */
const codesOf = ({ address, activity }: World) => [
  ['Check in to the event', `${address}/admin/app/user/registration?activityId=${activity.id}`],
  ['Log in to a browser', `${address}/admin/system/auth/validateUser?code=web-login`],
  ['Activate a compute card', 'varnel://compute-card/activate'],
  ['A web page', 'https://varnel.example/welcome'],
];

/**
 * The pairs are typed as plain string arrays, so the empty defaults in the loop keep title and
 * text from being undefined under strict index checks. An open page does not refresh and keeps the
 * codes it was rendered with.
 */
export const printedCodes = (world: World) =>
  html`<!doctype html>
    <html lang="en">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width, initial-scale=1" />
      <title>Codes for the scanner</title>
      <link rel="icon" href="data:," />
      <style>
        body {
          display: flex;
          flex-wrap: wrap;
          gap: 1.5rem;
          padding: 1.5rem;
          background: #141826;
          color: #e9e8eb;
          font: 15px/1.6 system-ui;
        }
        figure {
          margin: 0;
          width: 14rem;
        }
        img {
          width: 100%;
          border-radius: 0.5rem;
        }
        small {
          color: #9a9dab;
          overflow-wrap: anywhere;
        }
      </style>
      ${codesOf(world).map(
        ([title = '', text = '']) =>
          html`<figure>
            <img src="${qrCode(text)}" alt="${title}" />
            <figcaption>${title}<br /><small>${text}</small></figcaption>
          </figure>`,
      )}
    </html>`;
