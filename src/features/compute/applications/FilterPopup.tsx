import { Fragment, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useStillThere } from '@/core/hooks/use-still-there';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { halves } from '@/ui/buttons/halves';
import { Touchable } from '@/ui/buttons/Touchable';
import { Calendar } from '@/ui/calendar/Calendar';
import { FillArrow } from '@/ui/decorations/FillArrow';
import { TextField } from '@/ui/inputs/TextField';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { BasePopup } from '@/ui/overlays/BasePopup';
import { SheetScrollView } from '@/ui/overlays/SheetScrollView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { getComputeApplyEnterpriseList, type ComputeApplyFilters } from '../api';
import { useComputeApplyStatus } from './application-status';
import { useEnterprises, validEnterprises } from './use-enterprises';

const HALVES = halves({ gap: 12 });

type Filters = Pick<ComputeApplyFilters, 'status'> & Required<Omit<ComputeApplyFilters, 'status'>>;

export const NO_FILTERS: Filters = {
  status: undefined,
  id: '',
  enterpriseId: '',
  enterpriseName: '',
  startTime: '',
  endTime: '',
};

type FormProps = {
  visible: boolean;
  filters: Filters;
  onApply: (filters: Filters) => void;
  onClose: () => void;
};

/** Filters of the application list. Changes take effect when the user applies them. */
export function FilterPopup(props: FormProps) {
  const { t } = useTranslation('compute');
  // loaded in advance, so that they are usually there when the popup opens
  const { enterprises } = useEnterprises();
  return (
    <BasePopup
      visible={props.visible}
      title={t('applyRecords.filter.title')}
      closeOnClickModal={false}
      onClose={props.onClose}
    >
      <FilterForm {...props} enterprises={enterprises} />
    </BasePopup>
  );
}

const dayOf = (text: string) => (text ? new Date(`${text}T00:00:00`) : undefined);

type Enterprises = ReturnType<typeof useEnterprises>['enterprises'];

function FilterForm({
  visible,
  filters,
  enterprises,
  onApply,
  onClose,
}: FormProps & { enterprises: Enterprises }) {
  const { t } = useTranslation('compute');
  const { bg } = useTheme();
  const { showSelectSheet } = useActionSheet();
  const { showLoading, hideLoading } = useToast();
  const isStillThere = useStillThere(visible);
  const { statusList } = useComputeApplyStatus();
  const [draft, setDraft] = useState(filters);
  const [showsDays, setShowsDays] = useState(false);
  const change = (part: Partial<Filters>) => setDraft(old => ({ ...old, ...part }));
  const finish = (chosen: Filters) => {
    Keyboard.dismiss();
    onApply(chosen);
    onClose();
  };
  const loadEnterprises = async () => {
    showLoading(t('common:loading.loading'));
    const [failure, loaded] = await getComputeApplyEnterpriseList();
    hideLoading();
    return failure ? undefined : validEnterprises(loaded);
  };
  const chooseEnterprise = useAction(async () => {
    Keyboard.dismiss();
    const known = enterprises.length ? enterprises : await loadEnterprises();
    if (!known || !isStillThere()) return;
    showSelectSheet({
      title: t('applyRecords.filter.selectEnterprise'),
      options: known.map(({ id, name = '' }) => ({ key: id, name })),
      onSelect: ({ key, name }) =>
        change({ enterpriseId: String(key), enterpriseName: String(name) }),
    });
  });
  const box = [styles.box, { backgroundColor: bg.bgColorSecondary }];
  const days = [
    [draft.startTime, t('applyRecords.filter.startDate')],
    [draft.endTime, t('applyRecords.filter.endDate')],
  ] as const;
  return (
    <>
      <SheetScrollView style={styles.scroll} contentContainerStyle={styles.body}>
        <Title>{t('applyRecords.filter.status')}</Title>
        <View style={styles.grid} role="radiogroup">
          {statusList.map(({ label, value }) => {
            const chosen = value === draft.status;
            return (
              <View key={label} style={styles.quarter}>
                <Touchable
                  accessibilityRole="radio"
                  aria-checked={chosen}
                  onPress={() => change({ status: value })}
                  style={[
                    styles.choice,
                    { backgroundColor: chosen ? bg.bgColorTertiary : bg.bgColorSecondary },
                  ]}
                >
                  <ThemeAppText
                    fontSize={12}
                    bold={chosen}
                    tone={chosen ? 'primary' : 'secondary'}
                    numberOfLines={1}
                    adjustsFontSizeToFit
                  >
                    {label}
                  </ThemeAppText>
                </Touchable>
              </View>
            );
          })}
        </View>
        <Title>{t('applyRecords.filter.id')}</Title>
        <TextField
          value={draft.id}
          onChangeText={id => change({ id })}
          placeholder={t('applyRecords.filter.idPlaceholder')}
        />
        <Title>{t('applyRecords.filter.enterprise')}</Title>
        <Touchable onPress={chooseEnterprise.run} style={box}>
          <ThemeAppText
            tone={draft.enterpriseName ? 'primary' : 'tertiary'}
            numberOfLines={1}
            style={styles.fill}
          >
            {draft.enterpriseName || t('applyRecords.filter.selectEnterprise')}
          </ThemeAppText>
          <FillArrow direction="down" size={10} />
        </Touchable>
        <Title>{t('applyRecords.filter.date')}</Title>
        <View style={styles.days}>
          {days.map(([day, placeholder], place) => (
            <Fragment key={placeholder}>
              {place > 0 && <View style={styles.dash} />}
              <Touchable onPress={() => setShowsDays(true)} style={[box, styles.fill]}>
                <ThemeAppText tone={day ? 'primary' : 'tertiary'} style={styles.centred}>
                  {day || placeholder}
                </ThemeAppText>
              </Touchable>
            </Fragment>
          ))}
        </View>
      </SheetScrollView>
      <View style={[HALVES.row, styles.buttons]}>
        <Button
          type="default"
          size="large"
          rounded
          onPress={() => finish(NO_FILTERS)}
          containerStyle={HALVES.half}
        >
          {t('applyRecords.filter.reset')}
        </Button>
        <Button size="large" rounded onPress={() => finish(draft)} containerStyle={HALVES.half}>
          {t('applyRecords.filter.search')}
        </Button>
      </View>
      <Calendar
        type="range"
        format="YYYY-MM-DD"
        show={showsDays}
        defaultDate={[dayOf(draft.startTime), dayOf(draft.endTime)]}
        onClose={() => setShowsDays(false)}
        onConfirm={chosen => change({ startTime: chosen?.[0] ?? '', endTime: chosen?.[1] ?? '' })}
      />
    </>
  );
}

function Title({ children }: { children: string }) {
  return (
    <ThemeAppText bold style={styles.title}>
      {children}
    </ThemeAppText>
  );
}

const styles = StyleSheet.create({
  scroll: { maxHeight: 600 },
  body: { paddingHorizontal: 16, paddingBottom: 8 },
  title: { marginTop: 16, marginBottom: 10 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -4 },
  quarter: { width: '25%', padding: 4 },
  choice: {
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 16,
  },
  box: {
    height: 42,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    borderRadius: 21,
  },
  fill: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
  centred: { flex: 1, textAlign: 'center' },
  days: { flexDirection: 'row', alignItems: 'center' },
  dash: { width: 12, height: 1, marginHorizontal: 8, backgroundColor: '#6A6A6A' },
  buttons: { padding: 16 },
});
