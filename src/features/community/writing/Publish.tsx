import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { KeyboardStickyView } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Path } from 'react-native-svg';
import { useStack } from '@/core/navigation/navigation';
import { MyAlert } from '@/core/overlays/alert';
import { PermissionType, requestPermissionsWithAlert } from '@/core/permissions/permissions';
import { useTranslation } from '@/localisation/i18n';
import { FileTiles } from '@/media/upload/FileTiles';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { FieldText } from '@/ui/inputs/FieldText';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { SideDrawer } from '@/ui/page/SideDrawer';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { TagList } from '../article/TagList';
import { PublishSettings } from './PublishSettings';
import { hasContent, useDraft } from './use-draft';
import { useLeaveGuard } from './use-leave-guard';

const DRAWER_WIDTH = 300;
const MAX_TITLE_LENGTH = 40;
/** Space between the caret and the keyboard, including the footer, which rises with the keyboard. */
const CARET_OFFSET = 72;

const mayReadPhotos = () =>
  requestPermissionsWithAlert([
    {
      type: PermissionType.PHOTO_LIBRARY,
      label: '相册',
      description: '沃岚需要访问您的相册，以便您可以选中相册中的照片发布社区动态',
    },
  ]);

/** Editor for articles. Unsaved content is only discarded after a confirmation. */
export function Publish() {
  const { t } = useTranslation('community');
  const { bg } = useTheme();
  const [isOpen, setIsOpen] = useState(false);
  const openDrawer = () => {
    Keyboard.dismiss();
    setIsOpen(true);
  };
  const { isOnTop } = useStack();
  const { article, change, busy, track, save, publish, clear } = useDraft();

  const { leave } = useLeaveGuard(busy || isOpen || hasContent(article), proceed => {
    // stay until saving or publishing is done: only then it is known whether anything is left to save
    if (busy) return undefined;
    if (isOpen) return setIsOpen(false);
    return MyAlert.alert('common:title.tips', t('publish.message.savedDraftTips'), [
      { text: t('publish.actions.discard'), onPress: proceed },
      {
        text: t('publish.actions.saveAndExit'),
        isLinearGradient: true,
        onPress: () => {
          track('save');
          // `proceed` would close any screen that the user has opened meanwhile
          void save().then(isDone => isDone && isOnTop() && proceed());
        },
      },
    ]);
  });
  /** While the settings are open, a press only closes them. */
  const press = (way: 'save' | 'publish') => async () => {
    track(way);
    if (isOpen) return setIsOpen(false);
    if (way === 'save') await save();
    else if (await publish()) {
      leave();
      // `leave` does nothing while another screen is on top: clear the editor, so that nothing is published twice
      clear();
    }
  };

  return (
    <SideDrawer
      side="right"
      open={isOpen}
      width={DRAWER_WIDTH}
      onOpen={openDrawer}
      onClose={() => setIsOpen(false)}
      content={<PublishSettings article={article} change={change} />}
    >
      <SafeAreaViewPage
        showTopBgImg
        bottomInset={false}
        topNavBarProps={{
          renderRight: <TopRightButtons onSaveDraft={press('save')} onPublish={press('publish')} />,
        }}
      >
        <KeyboardScrollView bottomOffset={CARET_OFFSET} contentContainerStyle={styles.page}>
          <View style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
            <FieldText
              value={article.title}
              onChangeText={title => change({ title })}
              maxLength={MAX_TITLE_LENGTH}
              placeholder={t('publish.error.title')}
              style={styles.title}
            />
            <FieldText
              multiline
              value={article.content}
              onChangeText={content => change({ content })}
              placeholder={t('publish.error.content')}
              style={styles.content}
            />
            <TagList
              tags={article.tags}
              onAdd={openDrawer}
              onDelete={place =>
                change(({ tags }) => ({ tags: tags?.filter((_, other) => other !== place) }))
              }
            />
            <FileTiles
              paths={article.images ?? []}
              onChange={next => change(({ images }) => ({ images: next(images ?? []) }))}
              kinds="image"
              size={74}
              mayAdd={mayReadPhotos}
            />
            <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
              {t('publish.message.tips')}
            </ThemeAppText>
          </View>
        </KeyboardScrollView>
        <FooterButtons onPress={openDrawer} />
      </SafeAreaViewPage>
    </SideDrawer>
  );
}

function TopRightButtons(props: { onSaveDraft: () => void; onPublish: () => void }) {
  const { t } = useTranslation('community');
  return (
    <View style={styles.buttons}>
      <Button type="default" style={styles.pill} onPress={props.onSaveDraft}>
        {t('publish.saveDraft')}
      </Button>
      <Button type="primary" style={styles.pill} onPress={props.onPublish}>
        {t('publish.publish')}
      </Button>
    </View>
  );
}

const ICONS = {
  pow: 'M6.5 1L11.5 3.8V9.2L6.5 12L1.5 9.2V3.8ZM1.5 3.8L6.5 6.5L11.5 3.8M6.5 6.5V12',
  read: 'M1 6.5C3.5 2 9.5 2 12 6.5C9.5 11 3.5 11 1 6.5ZM6.5 4.8A1.7 1.7 0 1 0 6.5 8.2A1.7 1.7 0 1 0 6.5 4.8Z',
  comment:
    'M2 1.5H11A1 1 0 0 1 12 2.5V8.5A1 1 0 0 1 11 9.5H6L3 12V9.5H2A1 1 0 0 1 1 8.5V2.5A1 1 0 0 1 2 1.5Z',
} as const;

const SHORTCUTS = [
  { icon: 'pow', text: 'publish.linkPow', size: 13 },
  { icon: 'read', text: 'publish.publishRange', size: 14 },
  { icon: 'comment', text: 'publish.commentManagement', size: 13 },
] as const;

/** Shortcuts to the settings, above the keyboard. */
function FooterButtons({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation('community');
  const { bg } = useTheme();
  const { bottom } = useSafeAreaInsets();
  return (
    <KeyboardStickyView offset={{ closed: 0, opened: bottom }}>
      <View
        style={[
          styles.footer,
          { backgroundColor: bg.bgColorSecondary, paddingBottom: bottom + 12 },
        ]}
      >
        {SHORTCUTS.map(({ icon, text, size }) => (
          <Touchable key={icon} touchMargin={8} onPress={onPress} style={styles.shortcut}>
            <Svg width={size} height={size} viewBox="0 0 13 13" aria-hidden>
              <Path d={ICONS[icon]} stroke="#AFAFAF" strokeLinejoin="round" fill="none" />
            </Svg>
            <ThemeAppText fontSize={12} lineHeight={16} tone="secondary" style={styles.words}>
              {t(text)}
            </ThemeAppText>
          </Touchable>
        ))}
      </View>
    </KeyboardStickyView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16 },
  card: { gap: 12, padding: 16, borderRadius: 16 },
  title: { flex: 0, fontSize: 16, fontWeight: 'bold' },
  content: {
    flex: 0,
    height: 'auto',
    minHeight: 220,
    maxHeight: 320,
    lineHeight: 22,
    textAlignVertical: 'top',
  },
  buttons: { flexDirection: 'row', gap: 8 },
  pill: { height: 28, borderRadius: 16 },
  footer: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 12,
    paddingTop: 12,
    paddingHorizontal: 16,
  },
  shortcut: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  words: { flexShrink: 1 },
});
