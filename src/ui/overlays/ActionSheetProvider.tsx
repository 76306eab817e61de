import { createContext, useContext, useEffect, useState, type PropsWithChildren } from 'react';
import { onOverlaysClose } from '@/core/overlays/close-all';
import { ActionSheet, type ActionSheetProps } from './ActionSheet';
import { SelectSheet, type SelectSheetProps } from './SelectSheet';

type ShowOptions<Props> = Omit<Props, 'visible' | 'openCount'>;

type ActionSheetFunctions = {
  showActionSheet: (props: ShowOptions<ActionSheetProps>) => void;
  hideActionSheet: () => void;
  showSelectSheet: (props: ShowOptions<SelectSheetProps>) => void;
  hideSelectSheet: () => void;
};

const ActionSheetContext = createContext<ActionSheetFunctions | undefined>(undefined);

/** State of an app-wide sheet. Each `show` replaces the previous content. */
const useGlobalSheet = <Props extends { onClose?: () => void }>() => {
  const [state, setState] = useState<{ visible: boolean; openCount: number; props?: Props }>({
    visible: false,
    openCount: 0,
  });
  const [functions] = useState(() => ({
    show: (props: Props) =>
      setState(({ openCount }) => ({ visible: true, openCount: openCount + 1, props })),
    hide: () => setState(old => ({ ...old, visible: false })),
  }));
  const onClose = () => {
    // keeps the sheet open if it was shown again in the meantime
    setState(old => (old.openCount === state.openCount ? { ...old, visible: false } : old));
    state.props?.onClose?.();
  };
  return {
    ...functions,
    sheet: { ...state.props, visible: state.visible, openCount: state.openCount, onClose },
  };
};

export function ActionSheetProvider({ children }: PropsWithChildren) {
  const action = useGlobalSheet<ShowOptions<ActionSheetProps>>();
  const select = useGlobalSheet<ShowOptions<SelectSheetProps>>();
  const [functions] = useState<ActionSheetFunctions>(() => ({
    showActionSheet: action.show,
    hideActionSheet: action.hide,
    showSelectSheet: select.show,
    hideSelectSheet: select.hide,
  }));
  useEffect(
    () =>
      onOverlaysClose(() => {
        functions.hideActionSheet();
        functions.hideSelectSheet();
      }),
    [functions],
  );
  return (
    <ActionSheetContext.Provider value={functions}>
      {children}
      <ActionSheet {...action.sheet} />
      <SelectSheet {...select.sheet} />
    </ActionSheetContext.Provider>
  );
}

/** Functions that show and hide the app-wide action sheet and select sheet. */
export const useActionSheet = () => {
  const functions = useContext(ActionSheetContext);
  if (!functions) throw new Error('useActionSheet must be used within an ActionSheetProvider');
  return functions;
};
