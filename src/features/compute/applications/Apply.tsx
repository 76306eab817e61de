import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { ASSET_CODE_QEL } from '@/core/constants';
import { useRefreshReceiver } from '@/core/events';
import { onlyNumber } from '@/core/formats/numbers';
import { useAction } from '@/core/hooks/use-action';
import { useStillThere } from '@/core/hooks/use-still-there';
import { log } from '@/core/log';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { makeOnce } from '@/core/request/make-once';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import type { FormHandle } from '@/ui/form/Form';
import { FormInput } from '@/ui/form/FormInput';
import { FormSelect } from '@/ui/form/FormSelect';
import { FormTextarea } from '@/ui/form/FormTextarea';
import { formOf } from '@/ui/form/form-of';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { useTheme } from '@/ui/theme/theme';
import { createComputeApplyRequest, type ComputeApplyRecord } from '../api';
import { rateOf } from '../shared/rate';
import { ApplyConfirmPopup, type Order } from './ApplyConfirmPopup';
import { ApplySuccessful } from './ApplySuccessful';
import { ExchangeInfo } from './ExchangeInfo';
import { totalOf } from './terms';

type Values = Pick<Order, 'enterpriseId' | 'enterpriseName' | 'applyAmount' | 'remark'>;

const FIELDS = ['enterpriseId', 'applyAmount', 'remark'] as const;

const { Form, FormField } = formOf<Values>();

/** Application form for QEL from a company, at its exchange rate. */
export function Apply() {
  const { t } = useTranslation('compute');
  const { bg } = useTheme();
  const { push, replace, isOnTop } = useStack();
  const { ToastSuccess } = useToast();
  const params = useRouteParams<'Apply'>();
  const form = useRef<FormHandle<Values>>(null);
  const [first, setFirst] = useState<Values>({
    enterpriseId: params.enterpriseId ?? '',
    enterpriseName: params.enterpriseName ?? '',
    applyAmount: '',
    remark: '',
  });
  const [rate, setRate] = useState(rateOf(params.exchangeRate));
  const [quantity, setQuantity] = useState('');
  /** Application as shown in the confirmation popup. Sent exactly like that. */
  const [order, setOrder] = useState<Order>();
  const [showsConfirm, setShowsConfirm] = useState(false);
  const [done, setDone] = useState<{ order: Order; record: ComputeApplyRecord }>();

  useRefreshReceiver('APPLY_ENTERPRISE_SELECTED', ({ id, name, exchangeRate }) => {
    form.current?.setValues({ enterpriseId: id, enterpriseName: name });
    form.current?.clearValidate(['enterpriseId']);
    setRate(rateOf(exchangeRate));
  });

  const submit = () => {
    Keyboard.dismiss();
    const checked = form.current?.validate();
    if (!checked?.valid) return log('校验未通过:', checked?.errors);
    const { applyAmount } = checked.values;
    setOrder({ ...checked.values, rate, total: totalOf(applyAmount, rate) });
    setShowsConfirm(true);
  };

  const isWanted = useStillThere(showsConfirm);
  const send = useAction(async () => {
    if (!order) return;
    const { enterpriseId, enterpriseName, remark, rate, total } = order;
    const applyAmount = Number(order.applyAmount);
    const [failure, record] = await makeOnce({
      kind: 'application',
      summary: [enterpriseName, `${applyAmount} ${ASSET_CODE_QEL}`, remark],
      isWanted: () => isWanted() && isOnTop(),
      send: quiet =>
        createComputeApplyRequest(
          {
            enterpriseId,
            applyAmount,
            remark,
            exchangeRate: rate ?? 0,
            applyTotalAmount: total ?? 0,
          },
          quiet,
        ),
    });
    if (failure) return;
    ToastSuccess(t('apply.submitSuccess'));
    // the user may have closed the sheet and begun another application
    const entered = form.current?.getValues();
    if (FIELDS.some(name => entered?.[name] !== order[name])) return;
    setShowsConfirm(false);
    setDone({ order, record });
  });

  const applyAgain = () => {
    if (order) setFirst({ ...order, applyAmount: '', remark: '' });
    setQuantity('');
    setDone(undefined);
  };

  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('apply.title') }}>
      <KeyboardScrollView bottomOffset={60} contentContainerStyle={styles.page}>
        {done ? (
          <ApplySuccessful
            {...done}
            onContinue={applyAgain}
            onRecords={() => replace('ApplyRecords')}
          />
        ) : (
          <>
            <View style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
              <Form
                ref={form}
                initialValues={first}
                onValuesChange={(_, { applyAmount }) => setQuantity(applyAmount)}
              >
                <FormField
                  name="enterpriseId"
                  label={t('apply.enterprise')}
                  required
                  message={t('apply.enterpriseRequired')}
                >
                  <FormSelect
                    placeholder={t('apply.enterprisePlaceholder')}
                    onPress={() => push('ApplyEnterpriseList', { from: 'Apply' })}
                  />
                </FormField>
                <FormField
                  name="applyAmount"
                  label={t('apply.amount')}
                  required
                  message={t('apply.amountRequired')}
                  rules={{
                    validator: typed => !typed?.endsWith('.') || t('apply.amountInvalid'),
                  }}
                >
                  <FormInput
                    keyboardType="decimal-pad"
                    placeholder={t('apply.amountPlaceholder')}
                    formatter={onlyNumber}
                  />
                </FormField>
                <ExchangeInfo rate={rate} total={totalOf(quantity, rate)} />
                <FormField name="remark" label={t('apply.remark')} style={styles.last}>
                  <FormTextarea placeholder={t('apply.remarkPlaceholder')} />
                </FormField>
              </Form>
            </View>
            <Button fill size="large" rounded onPress={submit} containerStyle={styles.submit}>
              {t('apply.confirm')}
            </Button>
          </>
        )}
      </KeyboardScrollView>
      {order && (
        <ApplyConfirmPopup
          visible={showsConfirm}
          order={order}
          loading={send.busy}
          onClose={() => setShowsConfirm(false)}
          onConfirm={() => void send.run()}
        />
      )}
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16 },
  card: { padding: 16, borderRadius: 16 },
  last: { marginBottom: 0 },
  submit: { marginTop: 24 },
});
