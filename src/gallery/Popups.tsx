/*
 * Shows sample popups, each behind a button that opens it. Popup holds the open flag for four of
 * them and passes it down as visible and onClose, so a sample closes by asking its owner. Restless
 * keeps its own flag because it drives it with timers. The samples stay mounted while closed,
 * since visibility is a prop and not a condition around the element, and their inner state
 * therefore outlives a close.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import { AppTextInput } from '@/ui/AppText';
import { BasePopup, SimpleBasePopup } from '@/ui/overlays/BasePopup';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import { Choice } from './Choice';

const LONG = 'Transfer to Wolan Data Technology (Shanghai) Company Limited';

/** Popup with the button that opens it. */
function Popup({ name, popup: View }: { name: string; popup: typeof Reason }) {
  const [visible, setVisible] = useState(false);
  // View is the popup component passed in, not the one from react-native: the renamed parameter
  // shadows the import here. The capital letter matters, because JSX reads a lower-case tag as a
  // built-in element.
  return (
    <>
      <Choice name={name} onPress={() => setVisible(true)} />
      <View visible={visible} onClose={() => setVisible(false)} />
    </>
  );
}

type PopupProps = { visible: boolean; onClose: () => void };

function Reason({ visible, onClose }: PopupProps) {
  // Kept when the popup closes, so the typed text is there again at the next opening. The button
  // stays disabled until there is some text.
  const [reason, setReason] = useState('');
  return (
    <SimpleBasePopup visible={visible} onClose={onClose} title="驳回流转凭证">
      <View style={styles.body}>
        <AppTextInput
          accessibilityLabel="Reason"
          multiline
          value={reason}
          onChangeText={setReason}
          placeholder="请输入驳回原因"
          placeholderTextColor={COLORS.textTertiary}
          style={styles.input}
        />
        <Button size="large" fill rounded disabled={!reason} onPress={onClose}>
          提交
        </Button>
      </View>
    </SimpleBasePopup>
  );
}

function Submitting({ visible, onClose }: PopupProps) {
  const [loading, setLoading] = useState(false);
  // Stands in for a request of 1.5 seconds. The flag has to be cleared again because this
  // component stays mounted after closing; left at true, the popup would open in its loading state
  // next time.
  const submit = () => {
    setLoading(true);
    setTimeout(() => {
      setLoading(false);
      onClose();
    }, 1500);
  };
  return (
    <BasePopup
      visible={visible}
      onClose={onClose}
      title="确认提现信息"
      loading={loading}
      loadingText="正在提交..."
    >
      <View style={styles.body}>
        {['提现数量 1,234,567.89 QEL', '服务损耗 1.00 QEL', '到账金额 ¥1,234,566.89'].map(line => (
          <ThemeAppText key={line}>{line}</ThemeAppText>
        ))}
        <Button size="large" fill rounded onPress={submit}>
          确定
        </Button>
      </View>
    </BasePopup>
  );
}

/**
 * Pairs a long title with 60 lines in a container of 86% height, more than fits, so the text has
 * to scroll inside the popup. The index can serve as key because the lines never change order.
 */
function Tall({ visible, onClose }: PopupProps) {
  return (
    <BasePopup
      visible={visible}
      onClose={onClose}
      title={LONG}
      closeOnClickModal={false}
      containerStyle={{ height: '86%' }}
    >
      <ScrollView style={{ flex: 1 }} contentContainerStyle={styles.body}>
        {Array.from({ length: 60 }, (_, line) => (
          <ThemeAppText key={line}>Line {line + 1}</ThemeAppText>
        ))}
      </ScrollView>
    </BasePopup>
  );
}

function Bare({ visible, onClose }: PopupProps) {
  return (
    <BasePopup
      visible={visible}
      onClose={onClose}
      background="transparent"
      header={<ThemeAppText style={styles.body}>Custom header</ThemeAppText>}
    />
  );
}

function Restless() {
  const [visible, setVisible] = useState(false);
  // Sets the flag to true after 0 ms, false after 100 ms and true after 200 ms, so the popup has
  // to end up open. setTimeout hands its third argument to setVisible.
  const open = () =>
    [true, false, true].forEach((next, step) => setTimeout(setVisible, step * 100, next));
  return (
    <>
      <Choice name="Opened, closed and opened at once" onPress={open} />
      <SimpleBasePopup visible={visible} onClose={() => setVisible(false)}>
        <View style={styles.body}>
          <Button onPress={() => setVisible(false)}>提交</Button>
        </View>
      </SimpleBasePopup>
    </>
  );
}

export function Popups() {
  return (
    <>
      <Restless />
      <Popup name="Text field" popup={Reason} />
      <Popup name="Waiting for the server" popup={Submitting} />
      <Popup name="Tall, scrolling" popup={Tall} />
      <Popup name="Custom header, transparent backdrop" popup={Bare} />
    </>
  );
}

const styles = StyleSheet.create({
  body: { gap: 16, paddingHorizontal: 20 },
  input: { height: 100, padding: 12, borderRadius: 12, color: '#fff', backgroundColor: COLORS.box },
});
