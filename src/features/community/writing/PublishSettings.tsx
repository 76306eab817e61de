import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRequest } from '@/core/hooks/use-request';
import { useToast } from '@/core/overlays/use-toast';
import { getMarketTickers } from '@/features/trading/api';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { FillArrow } from '@/ui/decorations/FillArrow';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { FieldText } from '@/ui/inputs/FieldText';
import { WheelSheet } from '@/ui/overlays/WheelSheet';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import type { ArticleDraft } from '../api';
import { TagList } from '../article/TagList';
import type { ChangeArticle } from './use-draft';

const MAX_TAGS = 3;

/** Options in the order of their values, which start at 1. */
const COMMENT_PERMISSIONS = ['allowAll', 'allowFollowers', 'disableComments'] as const;
const READ_PERMISSIONS = ['public', 'followersOnly', 'private'] as const;

type Props = { article: ArticleDraft; change: ChangeArticle };

/** Tags, linked project and permissions of the article in the editor. */
export function PublishSettings({ article, change }: Props) {
  const { t } = useTranslation('community');
  const insets = useSafeAreaInsets();
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[
        styles.content,
        { paddingTop: insets.top + 16, paddingBottom: insets.bottom + 24 },
      ]}
    >
      <Section title={t('publish.tagManagement')}>
        <Tags article={article} change={change} />
      </Section>
      <Section title={t('publish.linkPow')}>
        <Project article={article} change={change} />
      </Section>
      <Section title={t('publish.commentManagement')}>
        {COMMENT_PERMISSIONS.map((name, place) => (
          <RadioItem
            key={name}
            label={t(`publish.commentOptions.${name}`)}
            value={place + 1}
            checked={article.commentPermission === place + 1}
            onChange={commentPermission => change({ commentPermission })}
          />
        ))}
      </Section>
      <Section title={t('publish.publishRange')}>
        {READ_PERMISSIONS.map((name, place) => (
          <RadioItem
            key={name}
            label={t(`publish.publishRangeOptions.${name}`)}
            value={place + 1}
            checked={article.readPermission === place + 1}
            onChange={readPermission => change({ readPermission })}
          />
        ))}
      </Section>
    </ScrollView>
  );
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <ThemeAppText bold fontSize={16} lineHeight={22} role="heading">
        {title}
      </ThemeAppText>
      {children}
    </View>
  );
}

function Tags({ article, change }: Props) {
  const { t } = useTranslation('community');
  const { bg } = useTheme();
  const { ToastFail } = useToast();
  const [tag, setTag] = useState('');
  const tags = article.tags ?? [];
  const add = () => {
    if (!tag) return ToastFail(t('publish.tagError.empty'));
    if (tags.includes(tag)) return ToastFail(t('publish.tagError.duplicate'));
    if (tags.length >= MAX_TAGS) return ToastFail(t('publish.tagError.limit'));
    change({ tags: [...tags, tag] });
    return setTag('');
  };
  return (
    <>
      <View style={styles.entry}>
        <View style={[styles.box, styles.grows, { backgroundColor: bg.bgColorSecondary }]}>
          <FieldText
            value={tag}
            onChangeText={setTag}
            onSubmitEditing={add}
            submitBehavior="submit"
            placeholder={t('publish.inputTag')}
          />
        </View>
        <Button type="primary" style={styles.add} onPress={add}>
          {t('publish.add')}
        </Button>
      </View>
      <TagList
        tags={tags}
        onDelete={place => change({ tags: tags.filter((_, other) => other !== place) })}
      />
    </>
  );
}

function Project({ article, change }: Props) {
  const { t } = useTranslation('community');
  const { bg, text } = useTheme();
  const [isChoosing, setIsChoosing] = useState(false);
  const { data, error, reload } = useRequest(() => getMarketTickers());
  const options = (Array.isArray(data) ? data : [])
    .filter(Boolean)
    .map(({ currencyPair, projectId }) => ({ label: currencyPair, value: String(projectId) }));
  const linked = article.relationProjectId ?? '';
  const chosen = options.find(({ value }) => value === linked);
  const choose = () => {
    if (error) void reload();
    setIsChoosing(true);
  };
  return (
    <>
      <View style={[styles.box, styles.choice, { backgroundColor: bg.bgColorSecondary }]}>
        <Touchable touchMargin={12} onPress={choose} style={[styles.choice, styles.grows]}>
          <ThemeAppText
            numberOfLines={1}
            lineHeight={40}
            tone={chosen ? 'primary' : 'secondary'}
            style={styles.grows}
          >
            {chosen?.label ?? t('publish.selectPlaceholder')}
          </ThemeAppText>
          {linked === '' && (
            <FillArrow direction="down" size={10} color={text.textColorSecondary} />
          )}
        </Touchable>
        {linked !== '' && (
          <SvgIcon
            name="close2"
            size={16}
            label={t('components:calendar.clear')}
            onPress={() => change({ relationProjectId: '' })}
          />
        )}
      </View>
      <WheelSheet
        visible={isChoosing}
        title={t('publish.linkPow')}
        columns={[{ items: options, value: (chosen ?? options[0])?.value ?? '' }]}
        onClose={() => setIsChoosing(false)}
        onConfirm={([relationProjectId]) => relationProjectId && change({ relationProjectId })}
      />
    </>
  );
}

type RadioProps = {
  checked: boolean;
  label: string;
  value: number;
  onChange: (value: number) => void;
};

function RadioItem({ checked, label, value, onChange }: RadioProps) {
  const { primary, text } = useTheme();
  const color = checked ? primary : text.textColorPrimary;
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={checked}
      onPress={() => onChange(value)}
      style={styles.radio}
    >
      <View style={[styles.ring, { borderColor: color }]}>
        {checked && <View style={[styles.dot, { backgroundColor: primary }]} />}
      </View>
      <ThemeAppText lineHeight={20} color={color} style={styles.label}>
        {label}
      </ThemeAppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  content: { gap: 28, paddingHorizontal: 16 },
  section: { gap: 10 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  box: { height: 40, paddingHorizontal: 12, borderRadius: 12 },
  grows: { flex: 1 },
  add: { height: 40, borderRadius: 12 },
  choice: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  radio: { height: 30, flexDirection: 'row', alignItems: 'center', gap: 8 },
  ring: {
    width: 16,
    height: 16,
    borderRadius: 8,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: 8, height: 8, borderRadius: 4 },
  label: { flexShrink: 1 },
});
