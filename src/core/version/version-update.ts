import { createStore } from 'zustand/vanilla';
import * as Storage from '@/core/storage';
import { system } from '@/device/system';
import { fetchVersionUpdateInfo, type VersionUpdateInfo } from './lookup';
import { isRemoteVersionHigher } from './versions';

export const DISMISS_UNTIL = 'version-update:dismiss-until';

const HOUR_MS = 3_600_000;

type Callbacks = {
  /** The user closed the dialog without updating. */
  onDismissed?: () => void;
  /** The user pressed the update button. */
  onUpdated?: () => void;
};

type VersionCheckOptions = Callbacks & {
  /** Asks even though the user has just closed an offer. */
  ignoreLimits?: boolean;
};

type VersionCheck = {
  /** No update stands in the way: there is none, or nobody can tell. */
  canContinue: boolean;
  /** Nobody can tell: the lookup gave no usable answer. */
  failed?: true;
};

type VersionUpdateState = {
  info: VersionUpdateInfo | undefined;
  visible: boolean;
  /** Counts the dialogs shown. */
  showCount: number;
};

/** The one check for a newer version, and the dialog that offers it. */
export class VersionUpdate {
  private readonly store = createStore<VersionUpdateState>(() => ({
    info: undefined,
    visible: false,
    showCount: 0,
  }));
  private callbacks: Callbacks = {};
  private checking = false;

  readonly subscribe = this.store.subscribe;
  readonly current = this.store.getState;

  /** Callbacks that are left out stay as an earlier check set them. */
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

  /** Offers a version without comparing it. */
  readonly showVersionUpdate = (info: VersionUpdateInfo) => {
    if (!info.hasUpdate) return;
    this.store.setState({ info, visible: true, showCount: this.current().showCount + 1 });
  };

  readonly hideVersionUpdate = () => {
    this.callbacks = {};
    this.store.setState({ visible: false });
  };

  /** The user has closed the dialog; a version that is not forced is offered again after some hours. */
  readonly dismissed = (suppressHours: number) => {
    const { onDismissed } = this.callbacks;
    const { info } = this.current();
    if (!info?.isForceUpdate) void Storage.set(DISMISS_UNTIL, Date.now() + suppressHours * HOUR_MS);
    this.hideVersionUpdate();
    onDismissed?.();
  };

  readonly updated = () => this.callbacks.onUpdated?.();

  private async check(ignoreLimits: boolean): Promise<VersionCheck> {
    const pause = ignoreLimits ? null : await Storage.get(DISMISS_UNTIL);
    if (typeof pause === 'number' && pause > Date.now()) return { canContinue: true };
    const info = await fetchVersionUpdateInfo();
    if (!info) return { canContinue: true, failed: true };
    if (!isRemoteVersionHigher(system.appVersion, info.version)) return { canContinue: true };
    this.showVersionUpdate(info);
    return { canContinue: false };
  }
}

export const versionUpdate = new VersionUpdate();
