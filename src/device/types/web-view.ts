import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** Message from a page, with the page's origin ("https://host:port"). */
export type WebMessage = { data: string; origin: string };

export type WebViewHandle = {
  /**
   * Sends a text to the page as a `message` event, if the page still has the origin of `address`.
   */
  send(text: string): void;
  /**
   * Calls a global function of the page, if it exists. The browser twin sends a message instead.
   */
  call(name: string, text: string): void;
  /**
   * Runs a script in the page, if it still has the origin of `address`. The browser twin supports
   * same-origin pages only.
   */
  run(script: string): void;
  reload(): void;
  goBack(): void;
  goForward(): void;
  /** Clears the HTTP cache, so that the next load fetches everything again. */
  clearCache(): void;
  /** Takes a screenshot of the page and returns the address of the PNG file. */
  capture(): Promise<string>;
};

export type WebViewProps = {
  ref?: Ref<WebViewHandle>;
  address: string;
  onMessage?: (message: WebMessage) => void;
  onLoad?: () => void;
  onError?: (description: string) => void;
  /** Reports each navigation, with the current address and whether the page can go back. */
  onNavigate?: (state: { address: string; title: string; canGoBack: boolean }) => void;
  /** Returning false blocks a navigation. Called for links of every scheme, including "tel:". */
  shouldOpen?: (address: string) => boolean;
  /** Script that runs before the page's own scripts. */
  script?: string;
  /** Lets audio and video start without a touch. */
  autoplay?: boolean;
  /**
   * Lets the page use camera and microphone on iOS without a prompt of its own, once the app has
   * the permission. Pages of other hosts still prompt.
   */
  camera?: boolean;
  /** Disables scrolling, bouncing and zooming. */
  fixed?: boolean;
  /** Lets HTTPS pages load images and audio over HTTP on Android, as browsers do. */
  mixedContent?: boolean;
  /** False disables the HTTP cache. */
  cache?: boolean;
  /** Background colour until the page has loaded. */
  backgroundColor?: string;
  /** Enables remote debugging of the page from a connected computer. */
  debuggable?: boolean;
  style?: StyleProp<ViewStyle>;
  label?: string;
};
