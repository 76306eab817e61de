import { ScrollView, StyleSheet } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { ReloadLine, RequestView } from '@/ui/RequestView';
import { SettingItem } from '../shared/SettingItem';
import { SettingsWrapper } from '../shared/SettingsWrapper';
import { preferenceRows } from './rows';
import { useTradePreferences } from './use-trade-preferences';

/** Trade preferences. Each change is saved immediately. */
export function TradeSettings() {
  const { t } = useTranslation('user');
  const { showActionSheet } = useActionSheet();
  const { request, preferences, change } = useTradePreferences();

  return (
    <RequestView request={request}>
      {() => (
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.side}>
          <ReloadLine requests={[request]} style={styles.reload} />
          {preferenceRows(t).map((rows, card) => (
            <SettingsWrapper key={card}>
              {rows.map(({ field, title, options }) => (
                <SettingItem
                  key={field}
                  title={title}
                  content={options.find(({ key }) => key === preferences[field])?.name}
                  onPress={() =>
                    showActionSheet({
                      description: t('settings.trade.description'),
                      closeOnClickAction: true,
                      actions: options.map(({ key, name }) => ({
                        key,
                        name,
                        callback: () => void change({ [field]: key }),
                      })),
                    })
                  }
                />
              ))}
            </SettingsWrapper>
          ))}
        </ScrollView>
      )}
    </RequestView>
  );
}

const styles = StyleSheet.create({
  side: { paddingHorizontal: 16 },
  reload: { marginBottom: 8 },
});
