import { useTranslation } from '@/localisation/i18n';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { ID_TYPE_LIST, type IdType } from '../record/lists';

/** Translated document types, and a function that opens an action sheet to choose one. */
export function useIdTypeChoice(onSelect: (type: IdType) => void) {
  const { t } = useTranslation('user');
  const { showActionSheet } = useActionSheet();
  const types = ID_TYPE_LIST.map(({ value, label }) => ({ value, label: t(label) }));
  const choose = () =>
    showActionSheet({
      description: t('startingAuth.form.idTypeSelectTitle'),
      actions: types.map(({ value, label }) => ({
        key: value,
        name: label,
        callback: () => onSelect(value),
      })),
      closeOnClickAction: true,
    });
  return { types, choose };
}
