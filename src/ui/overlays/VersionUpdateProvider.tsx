import { createContext, useContext, useSyncExternalStore, type PropsWithChildren } from 'react';
import { openUpdate } from '@/core/version/open-update';
import { versionUpdate, type VersionUpdate } from '@/core/version/version-update';
import { VersionUpdateModal } from './VersionUpdateModal';

type VersionUpdateFunctions = Pick<
  VersionUpdate,
  'checkVersionUpdate' | 'showVersionUpdate' | 'hideVersionUpdate'
>;

const VersionUpdateContext = createContext<VersionUpdateFunctions | undefined>(undefined);

/** State of the update dialog. */
export const useVersionDialog = () =>
  useSyncExternalStore(versionUpdate.subscribe, versionUpdate.current);

/** Renders the update dialog and provides `useVersionUpdate`. */
export function VersionUpdateProvider({
  children,
  suppressHoursAfterDismiss = 1,
}: PropsWithChildren<{ suppressHoursAfterDismiss?: number }>) {
  const { info, visible, openCount } = useVersionDialog();
  const update = () => {
    versionUpdate.updated();
    if (info?.updateUrl) void openUpdate(info);
  };
  return (
    <VersionUpdateContext.Provider value={versionUpdate}>
      {children}
      <VersionUpdateModal
        visible={visible}
        openCount={openCount}
        version={info?.version}
        updateDescription={info?.updateDescription}
        updateText={info?.updateText}
        laterText={info?.laterText}
        isForceUpdate={info?.isForceUpdate}
        onUpdate={update}
        onClose={() => versionUpdate.dismissed(suppressHoursAfterDismiss)}
      />
    </VersionUpdateContext.Provider>
  );
}

export const useVersionUpdate = () => {
  const functions = useContext(VersionUpdateContext);
  if (!functions) throw new Error('useVersionUpdate must be used within a VersionUpdateProvider');
  return functions;
};
