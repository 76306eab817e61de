import type { IdType } from '../record/lists';
import { InformationForm, type InformationProps } from './InformationForm';
import { hasLength, RecordField } from './RecordField';
import { MAINLAND } from './variants';

type Props = InformationProps<IdType> & {
  onReadIdCard?: () => void;
  onReadBankCard: () => void;
  hasMailingAddress?: boolean;
};

/** Personal data for the mainland verification, partly filled from the photographed document. */
export function UserInfoFormStep({ hasMailingAddress, ...props }: Props) {
  const { updateByField } = props;
  return (
    <InformationForm
      {...props}
      variant={MAINLAND}
      name={
        <RecordField
          field="name"
          label="user:startingAuth.form.name"
          required
          maxLength={20}
          updateByField={updateByField}
        />
      }
    >
      <RecordField
        field="nativePlace"
        label="user:startingAuth.form.nativePlace"
        rule={{ isValid: hasLength(2, 50), error: 'user:startingAuth.tips.nativePlaceLength' }}
        maxLength={50}
        updateByField={updateByField}
      />
      {hasMailingAddress && (
        <RecordField
          field="mailingAddress"
          label="user:startingAuth.form.mailingAddress"
          rule={{
            isValid: hasLength(5, 200),
            error: 'user:startingAuth.tips.mailingAddressLength',
          }}
          maxLength={200}
          updateByField={updateByField}
        />
      )}
    </InformationForm>
  );
}
