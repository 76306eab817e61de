import { useEffect, useState } from 'react';
import { FlatList, Keyboard, StyleSheet, View } from 'react-native';
import type { RequestFailure } from '@/core/request/result';
import { getAllocateUser, type AllocateUser } from '@/features/account/api';
import { useTranslation } from '@/localisation/i18n';
import { BorderedUserAvatar } from '@/media/avatars/BorderedUserAvatar';
import { WaveLoading } from '@/media/animations/WaveLoading';
import { TextLink } from '@/ui/buttons/TextLink';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { FieldText } from '@/ui/inputs/FieldText';
import { Loading } from '@/ui/Loading';
import { RequestEmpty } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

const SEARCH_DEBOUNCE_MS = 600;
const ACTIVE = 1;

type Found = { text: string; users: AllocateUser[]; error?: RequestFailure };

const searchUser = async (text: string): Promise<Found> => {
  const [error, found] = await getAllocateUser(text);
  const users = (Array.isArray(found) ? found : []).filter(user => user?.status === ACTIVE);
  return { text, users, error: error ?? undefined };
};

/** Debounced search for users. Results for outdated texts are dropped. */
const useSearch = () => {
  const [text, setText] = useState('');
  const [found, setFound] = useState<Found>();
  const [retryCount, setRetryCount] = useState(0);
  const isBlank = text.trim() === '';
  useEffect(() => {
    if (!text.trim()) return undefined;
    let isNewest = true;
    const timer = setTimeout(() => {
      void searchUser(text).then(answer => isNewest && setFound(answer));
    }, SEARCH_DEBOUNCE_MS);
    return () => {
      isNewest = false;
      clearTimeout(timer);
    };
  }, [text, retryCount]);
  return {
    text,
    setText: (typed: string) => {
      setText(typed);
      if (!typed.trim()) setFound(undefined);
    },
    users: isBlank ? [] : (found?.users ?? []),
    error: found?.error,
    retry: () => {
      setFound(undefined);
      setRetryCount(retryCount + 1);
    },
    isSearching: !isBlank && found?.text !== text,
    isBlank,
  };
};

type Props = { onClose: () => void; onSelect: (user: AllocateUser) => void };

/** Search for a user by exact name or id. */
export function UserSelector({ onClose, onSelect }: Props) {
  const { t } = useTranslation('payment');
  const { bg, primary } = useTheme();
  const { text, setText, users, isSearching, isBlank, error, retry } = useSearch();
  return (
    <View style={styles.sheet}>
      <View style={styles.head}>
        <View style={[styles.field, { backgroundColor: bg.bgColorTertiary }]}>
          <SvgIcon name="search" size={16} />
          <FieldText
            autoFocus
            value={text}
            onChangeText={setText}
            placeholder={t('transfer.userSelector.searchPlaceholder')}
            accessibilityLabel={t('transfer.userSelector.searchPlaceholder')}
          />
          {isSearching ? (
            <WaveLoading color={primary} size={20} />
          ) : (
            !isBlank && (
              <SvgIcon
                name="close2"
                size={16}
                label={t('components:calendar.clear')}
                onPress={() => setText('')}
              />
            )
          )}
        </View>
        <TextLink onPress={onClose}>{t('transfer.userSelector.close')}</TextLink>
      </View>
      {isSearching && users.length === 0 ? (
        <Loading text={t('transfer.loading')} />
      ) : !isBlank && users.length === 0 ? (
        <RequestEmpty
          request={{ error, reload: retry }}
          emptyText={t('transfer.userSelector.noUser')}
        />
      ) : (
        <FlatList
          data={users}
          keyExtractor={({ id }) => id}
          keyboardShouldPersistTaps="handled"
          ItemSeparatorComponent={() => (
            <View style={[styles.hairline, { backgroundColor: bg.bgColorTertiary }]} />
          )}
          renderItem={({ item }) => (
            <Touchable
              onPress={() => {
                Keyboard.dismiss();
                onSelect(item);
              }}
              style={styles.user}
            >
              <BorderedUserAvatar avatar={item.avatar} />
              <View style={styles.words}>
                <ThemeAppText numberOfLines={1}>
                  {item.nickname ? `${item.username}（${item.nickname}）` : item.username}
                </ThemeAppText>
                <ThemeAppText fontSize={12} tone="secondary" numberOfLines={1}>
                  ID: {item.id}
                </ThemeAppText>
              </View>
            </Touchable>
          )}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1, padding: 16, gap: 16 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  field: {
    flex: 1,
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 20,
  },
  user: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  words: { flex: 1, gap: 4 },
  hairline: { height: StyleSheet.hairlineWidth },
});
