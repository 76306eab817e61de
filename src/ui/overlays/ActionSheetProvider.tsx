import { createContext, useContext, useEffect, useState, type PropsWithChildren } from 'react';
import { onOverlaysClose } from '@/core/overlays/close-all';
import { ActionSheet, type ActionSheetProps } from './ActionSheet';
import { SelectSheet, type SelectSheetProps } from './SelectSheet';

type Shown<Props> = Omit<Props, 'visible' | 'turn'>;

type ActionSheetFunctions = {
  showActionSheet: (props: Shown<ActionSheetProps>) => void;
  hideActionSheet: () => void;
  showSelectSheet: (props: Shown<SelectSheetProps>) => void;
  hideSelectSheet: () => void;
};

const ActionSheetContext = createContext<ActionSheetFunctions | undefined>(undefined);

/** A sheet that is held for the whole app: each show replaces what the last one said. */
const useHeldSheet = <Props extends { onClose?: () => void }>() => {
  const [held, setHeld] = useState<{ visible: boolean; turn: number; props?: Props }>({
    visible: false,
    turn: 0,
  });
  const [functions] = useState(() => ({
    show: (props: Props) => setHeld(({ turn }) => ({ visible: true, turn: turn + 1, props })),
    hide: () => setHeld(old => ({ ...old, visible: false })),
  }));
  const onClose = () => {
    // a sheet that was shown again in the same moment stays
    setHeld(old => (old.turn === held.turn ? { ...old, visible: false } : old));
    held.props?.onClose?.();
  };
  return {
    ...functions,
    sheet: { ...held.props, visible: held.visible, turn: held.turn, onClose },
  };
};

export function ActionSheetProvider({ children }: PropsWithChildren) {
  const action = useHeldSheet<Shown<ActionSheetProps>>();
  const select = useHeldSheet<Shown<SelectSheetProps>>();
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

/** Shows the app's one action sheet and its one select sheet. */
export const useActionSheet = () => {
  const functions = useContext(ActionSheetContext);
  if (!functions) throw new Error('useActionSheet must be used within an ActionSheetProvider');
  return functions;
};
