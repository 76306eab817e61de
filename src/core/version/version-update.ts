import { createStore } from 'zustand/vanilla';
import { HOUR_MS } from '@/core/formats/times';
import * as Storage from '@/core/storage';
import { system } from '@/device/system';
import { fetchVersionUpdateInfo, type VersionUpdateInfo } from './lookup';
import { isRemoteVersionHigher } from './versions';

export const DISMISS_UNTIL = 'version-update:dismiss-until';

type Callbacks = {
  /** Called when the user closes the dialog without updating. */
  onDismissed?: () => void;
  /** Called when the user presses the update button. */
  onUpdated?: () => void;
};

type VersionCheckOptions = Callbacks & {
  /** Shows the dialog even if the user has recently closed it. */
  ignoreLimits?: boolean;
};

type VersionCheck = {
  /** True if there is no update, or if the check failed. */
  canContinue: boolean;
  /** Set if the latest version couldn't be determined. */
  failed?: true;
};

type VersionUpdateState = {
  info: VersionUpdateInfo | undefined;
  visible: boolean;
  /** Number of times the dialog was opened. */
  openCount: number;
};

/** Checks for a newer version, and holds the state of the update dialog. */
export class VersionUpdate {
  private readonly store = createStore<VersionUpdateState>(() => ({
    info: undefined,
    visible: false,
    openCount: 0,
  }));
  private callbacks: Callbacks = {};
  private checking = false;

  readonly subscribe = this.store.subscribe;
  readonly current = this.store.getState;

  /** Checks for an update and shows the dialog if there is one. Omitted callbacks keep those of an earlier check. */
  readonly checkVersionUpdate = async (
    options: VersionCheckOptions = {},
  ): Promise<VersionCheck> => {
    const { onDismissed, onUpdated, ignoreLimits = false } = options;
    if (onDismissed) this.callbacks.onDismissed = onDismissed;
    if (onUpdated) this.callbacks.onUpdated = onUpdated;
    if (this.checking) return { canContinue: false };
    this.checking = true;
    try {
      return await this.check(ignoreLimits);
    } finally {
      this.checking = false;
    }
  };

  /** Shows the dialog without comparing versions. */
  readonly showVersionUpdate = (info: VersionUpdateInfo) => {
    if (!info.hasUpdate) return;
    this.store.setState({ info, visible: true, openCount: this.current().openCount + 1 });
  };

  readonly hideVersionUpdate = () => {
    this.callbacks = {};
    this.store.setState({ visible: false });
  };

  /** Called when the user closes the dialog. Optional updates are hidden for `suppressHours`. */
  readonly dismissed = (suppressHours: number) => {
    const { onDismissed } = this.callbacks;
    const { info } = this.current();
    if (!info?.isForceUpdate) void Storage.set(DISMISS_UNTIL, Date.now() + suppressHours * HOUR_MS);
    this.hideVersionUpdate();
    onDismissed?.();
  };

  readonly updated = () => this.callbacks.onUpdated?.();

  private async check(ignoreLimits: boolean): Promise<VersionCheck> {
    const dismissedUntil = ignoreLimits ? null : await Storage.get(DISMISS_UNTIL);
    if (typeof dismissedUntil === 'number' && dismissedUntil > Date.now())
      return { canContinue: true };
    const info = await fetchVersionUpdateInfo();
    if (!info) return { canContinue: true, failed: true };
    if (!isRemoteVersionHigher(system.appVersion, info.version)) return { canContinue: true };
    this.showVersionUpdate(info);
    return { canContinue: false };
  }
}

export const versionUpdate = new VersionUpdate();
