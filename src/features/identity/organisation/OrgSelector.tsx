import { FlatList, Keyboard, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ask } from '@/core/overlays/ask';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { FieldBox } from '@/ui/inputs/FieldBox';
import { FieldText } from '@/ui/inputs/FieldText';
import { Loading } from '@/ui/Loading';
import { SheetFrame } from '@/ui/overlays/SheetFrame';
import { pageMotion, useSheetMotion } from '@/ui/overlays/use-sheet-motion';
import { RequestEmpty, type RequestOutcome } from '@/ui/RequestView';
import { HighlightedText } from '@/ui/search/HighlightedText';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import type { OrganisationOption } from './options';
import { useOrganisationSearch } from './use-organisation-search';

const ERROR_COLOR = COLORS.refused;

type Props = {
  /** Id of the chosen organisation. */
  value?: string;
  visible: boolean;
  data: readonly OrganisationOption[];
  /** Loads `data`. */
  request: RequestOutcome;
  onClose: () => void;
  /** Called when the user has confirmed a listed organisation. */
  onSelect: (option: OrganisationOption) => void;
  /** Called when the user has confirmed an organisation found by invite code. */
  onConfirmInviteCode: (inviteCode: string, organisationId: string) => void;
};

/** Sheet to choose an organisation, searchable by name or invite code. */
export function OrgSelector(props: Props) {
  const { value, visible, data, request, onClose, onSelect, onConfirmInviteCode } = props;
  const { t } = useTranslation('user');
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const search = useOrganisationSearch({
    options: data,
    request,
    onConfirmInviteCode: (code, option) => {
      onConfirmInviteCode(code, option.value);
      onClose();
    },
  });
  // cleared after the animation, during which the full list would flash up
  const sheet = useSheetMotion({ visible, motion: pageMotion, onClosed: search.clear });

  const close = () => {
    Keyboard.dismiss();
    search.cancelLookup();
    onClose();
  };
  const select = async (option: OrganisationOption) => {
    const question = t('startingAuth.tips.confirmSelectOrg', { orgName: option.label });
    if (!(await ask('common:title.tips', question))) return;
    onSelect(option);
    onClose();
  };

  return (
    <SheetFrame
      sheet={sheet}
      dimming="rgba(0, 0, 0, 0.5)"
      backgroundColor="#1E1E2A"
      label={t('startingAuth.form.selectOrgTitle')}
      onPressOutside={close}
      onBack={close}
      style={[styles.sheet, { height: height * 0.85 }]}
    >
      <View style={styles.header}>
        <Touchable accessibilityRole="header" onPress={Keyboard.dismiss} style={styles.title}>
          <ThemeAppText bold fontSize={18} lineHeight={26}>
            {t('startingAuth.form.selectOrgTitle')}
          </ThemeAppText>
        </Touchable>
        <SvgIcon name="close" size={14} label={t('startingAuth.actions.close')} onPress={close} />
      </View>
      <SearchField {...search} />
      {search.waiting && <Loading text={search.waiting} style={styles.state} />}
      {search.empty && !search.waiting && (
        <RequestEmpty
          request={search.source}
          emptyText={t('startingAuth.org.empty')}
          style={styles.state}
        />
      )}
      <FlatList
        data={search.matching}
        keyExtractor={option => option.value}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item }) => (
          <OrgItem
            option={item}
            keyword={search.term}
            chosen={item.value === value}
            onPress={() => select(item)}
          />
        )}
        contentContainerStyle={[styles.list, { paddingBottom: bottom + 20 }]}
      />
    </SheetFrame>
  );
}

function SearchField(search: ReturnType<typeof useOrganisationSearch>) {
  const { t } = useTranslation('user');
  const { bg } = useTheme();
  return (
    <View accessibilityRole="search">
      <FieldBox
        error={search.problem !== undefined}
        errorColor={ERROR_COLOR}
        borderColor={bg.bgColorTertiary}
        style={styles.field}
      >
        <SvgIcon name="search" size={14} />
        <FieldText
          value={search.keyword}
          placeholder={t('startingAuth.form.searchOrgPlaceholder')}
          autoCorrect={false}
          // invite codes are upper-case
          autoCapitalize="characters"
          returnKeyType="search"
          onChangeText={search.search}
          onFocus={() => search.setFocused(true)}
          onBlur={() => search.setFocused(false)}
        />
        {search.term !== '' && (
          <SvgIcon
            name="close"
            size={10}
            label={t('components:calendar.clear')}
            onPress={search.clear}
          />
        )}
      </FieldBox>
      <ThemeAppText
        accessibilityRole="alert"
        fontSize={12}
        lineHeight={16}
        color={ERROR_COLOR}
        style={styles.problem}
      >
        {search.problem}
      </ThemeAppText>
    </View>
  );
}

type ItemProps = {
  option: OrganisationOption;
  keyword: string;
  chosen: boolean;
  onPress: () => void;
};

function OrgItem({ option: { label, inviteCode }, keyword, chosen, onPress }: ItemProps) {
  const { theme, bg } = useTheme();
  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityLabel={label}
      aria-checked={chosen}
      onPress={onPress}
      style={[
        styles.item,
        {
          backgroundColor: bg.bgColorSecondary,
          borderColor: chosen ? theme.lowColor : 'transparent',
        },
      ]}
    >
      <HighlightedText
        strong
        keyword={keyword}
        highlight={theme.lowColor}
        lineHeight={20}
        style={styles.name}
      >
        {label}
      </HighlightedText>
      {inviteCode ? (
        <HighlightedText
          strong
          keyword={keyword}
          highlight={theme.lowColor}
          fontSize={12}
          lineHeight={20}
          tone="secondary"
        >
          {inviteCode}
        </HighlightedText>
      ) : null}
      {chosen && <SvgIcon name="selected" size={14} color={theme.lowColor} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 20, borderTopRightRadius: 20, paddingHorizontal: 20 },
  header: { flexDirection: 'row', alignItems: 'center', paddingTop: 20, paddingBottom: 16 },
  title: { flex: 1 },
  field: { gap: 10 },
  problem: { minHeight: 16, marginTop: 4, marginBottom: 8, textAlign: 'right' },
  state: { marginTop: 40 },
  list: { gap: 10 },
  item: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderWidth: 1,
    borderRadius: 14,
  },
  name: { flex: 1 },
});
