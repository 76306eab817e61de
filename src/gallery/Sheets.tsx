/*
 * Opens action and select sheets in two ways. Most buttons call a show function from
 * useActionSheet and pass callbacks that change state here, while the last one sets a flag for a
 * SelectSheet that this screen renders itself. Sheets that are given onClose add to the counter at
 * the top; the one behind Black actions is not.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useToast } from '@/core/overlays/use-toast';
import { Button } from '@/ui/buttons/Button';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { SelectSheet } from '@/ui/overlays/SelectSheet';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import { Choice } from './Choice';

/**
 * Covers an icon, a second line, a disabled, a loading and a coloured action in one list.
 */
const ACTIONS = [
  { key: 'camera', name: '拍照', icon: 'camera' },
  { key: 'album', name: '从相册选择', subname: '最多 9 张' },
  { key: 'file', name: 'Choose a document from this phone', disabled: true },
  { key: 'cloud', name: 'Cloud', loading: true },
  { key: 'delete', name: '删除', color: COLORS.red },
] as const;

/**
 * Keys run from 1 to 24 and equal the number of days, so the day in state can be passed as current
 * without a lookup: day 3 is key 3, at index 2.
 */
const DAYS = Array.from({ length: 24 }, (_, day) => ({ key: day + 1, name: `${day + 1} 天` }));

export function Sheets() {
  const { showActionSheet, hideActionSheet, showSelectSheet } = useActionSheet();
  const { ToastSuccess, ToastFail } = useToast();
  const [day, setDay] = useState(3);
  const [closes, setCloses] = useState(0);
  const [own, setOwn] = useState(false);
  // The updater form keeps the count right even when a sheet still holds the handler of an earlier
  // render.
  const onClose = () => setCloses(count => count + 1);

  // Used twice: by the Actions button, and as onSelect of the titled sheet, where picking a day
  // opens this sheet from within the callback of the other.
  const choose = () =>
    showActionSheet({
      description: '请选择凭证的来源',
      actions: ACTIONS,
      closeOnClickAction: true,
      // The fallback gives the toast a string for an action without a name.
      onSelect: ({ name }) => ToastSuccess(name ?? ''),
      onCancel: () => ToastFail('取消'),
      onClose,
    });

  return (
    <>
      <ThemeAppText>Closed {closes} times</ThemeAppText>
      <Choice name="Actions" onPress={choose} />
      <Choice
        name="Title and close icon, sequential animation"
        onPress={() =>
          showActionSheet({
            title: '筛选',
            closeable: true,
            actions: DAYS,
            sequentialAnimation: true,
            onSelect: choose,
            onClose,
          })
        }
      />
      <Choice
        name="Custom content, swipe to close"
        onPress={() =>
          showActionSheet({
            styleType: 'black',
            swipeToClose: true,
            cancelText: '',
            onClose,
            children: (
              <View style={{ height: 260, gap: 16 }}>
                <ThemeAppText>Custom content</ThemeAppText>
                <Button onPress={hideActionSheet}>Hide</Button>
              </View>
            ),
          })
        }
      />
      <Choice
        name="Black actions"
        onPress={() => showActionSheet({ styleType: 'black', title: '更多', actions: ACTIONS })}
      />
      <Choice
        name={`Select: ${day}`}
        onPress={() =>
          showSelectSheet({
            title: '投票天数',
            options: DAYS,
            current: day,
            // Number keeps the state numeric whatever type the sheet uses for keys: 5 and '5' both
            // become 5, and the button then reads "Select: 5".
            onSelect: ({ key }) => setDay(Number(key)),
            onClose,
          })
        }
      />
      <Choice name="SelectSheet rendered by the screen" onPress={() => setOwn(true)} />
      <SelectSheet
        visible={own}
        title="Language"
        current="en"
        options={[
          { key: 'zh', name: '中文', icon: 'translation' },
          { key: 'en', name: 'English' },
          { key: 'fr', name: 'Français', disabled: true },
        ]}
        onClose={() => {
          // The flag must be cleared here, or the sheet would stay visible. No onSelect is given,
          // so a choice is not stored and current remains "en".
          setOwn(false);
          onClose();
        }}
      />
    </>
  );
}
