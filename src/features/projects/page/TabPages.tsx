import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type Props<Key extends string> = { selected: Key; pages: Readonly<Record<Key, ReactNode>> };

/** Shows the selected page. Pages are mounted when first selected, and stay mounted. */
export function TabPages<Key extends string>({ selected, pages }: Props<Key>) {
  const [opened, setOpened] = useState<readonly Key[]>([selected]);
  if (!opened.includes(selected)) setOpened([...opened, selected]);
  return opened.map(key => (
    <View key={key} style={key !== selected && styles.hidden}>
      {pages[key]}
    </View>
  ));
}

const styles = StyleSheet.create({ hidden: { display: 'none' } });
