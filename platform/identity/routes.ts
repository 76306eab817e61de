/*
 * Serves the steps of identity verification, from location check and card reading to the submitted
 * certificate. Card readings are derived from the account by `personOf`, and failed four-factor
 * checks count against the daily limit in `world.refusedChecks`. Saving a certificate moves the
 * account to state 2, which `finishReview` ends, called either by the timer set here or by the
 * review control.
 */
import type {
  CertificateOrganization,
  IdCardReading,
  InviteCodeOwner,
  LocationCheck,
  UserCertificateForm,
} from '@/features/identity/api';
import { organisationOf } from '../accounts/organisations';
import { userRecord } from '../accounts/user-record';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { refuse } from '../http/refusal';
import { confirmationRoutes } from './confirmation';
import { faceRoutes } from './faces';
import { checkFourFactors } from './four-factors';
import { personOf } from './person';
import { finishReview } from './review';

/** Time after which submissions are approved automatically. */
const REVIEW_MS = 2 * 60_000;

/** Rough bounding box of mainland China. */
const isMainland = (latitude: number, longitude: number) =>
  latitude > 18 && latitude < 54 && longitude > 73 && longitude < 135;

/** Simulated OCR: every image is read as the document of the account's owner. */
const readCard = async <Reading>({ context, account }: Call, read: Reader<Reading>) => {
  const { file } = await context.req.parseBody();
  // A missing field or plain text is refused. Beyond that the upload does not matter, as its
  // content is not read.
  if (!(file instanceof File)) return refuse('badRequest', 'file');
  return read(personOf(account));
};

type Reader<Reading> = (person: ReturnType<typeof personOf>) => Reading;

export const identityRoutes = (api: Api) => {
  const { get, post } = api;

  post<LocationCheck>('/system/location/verify', call => {
    const pass = isMainland(call.number('latitude'), call.number('longitude'));
    // The reported place comes from the account, not from the coordinates, so the two can differ.
    const { province } = call.account;
    return { pass, code: pass ? undefined : 'A', ipLocation: province, checkDuratioin: 84 };
  });

  post('/system/user/certificate/preCheck', ({ world, account }) => {
    const { organizationId, organizationName } = userRecord(world, account);
    return { organizationId, organizationName };
  });
  // The id in the path is not used: the count belongs to the calling account. After two failed
  // checks today it is 5 - 2 = 3, and it stays at 0 once the limit is passed.
  get<number>('/system/user/certificate/check/remainingCount/:id', ({ world, account }) =>
    world.refusedChecks.left(account),
  );
  // Returns nothing on success. A mismatch is refused and uses up one of the day's checks, while a
  // call beyond the limit is refused without being counted.
  post('/system/user/certificate/check', checkFourFactors);

  get<CertificateOrganization[]>('/system/organization/list/user/certificate', ({ world }) =>
    world.organisations.filter(({ isUnlisted }) => !isUnlisted),
  );
  get<InviteCodeOwner>('/system/organization/invite/code/v2/:code', call => {
    const organization = organisationOf(call.world, call.param('code'));
    // If no organisation is found, the answer says so with `passed: false` instead of a refusal.
    return { passed: organization !== undefined, organization };
  });

  post<IdCardReading>('/cardocr/idcard', call =>
    readCard(call, ({ idCardNumber: id, name, sex, birth, address }) => ({
      id,
      name,
      sex,
      birth,
      address,
    })),
  );
  post<{ cardNumber: string }>('/cardocr/bankcard', call =>
    readCard(call, ({ bankAccountNumber: cardNumber }) => ({ cardNumber })),
  );

  faceRoutes(api);

  post('/app/user/certificate/save', ({ world, account, fields }) => {
    const form = fields as unknown as UserCertificateForm;
    const chosen = world.organisations.find(({ id }) => id === form.organizationId);
    // An unknown organisation id leaves the account's present organisation unchanged.
    if (chosen) account.organisationId = chosen.id;
    account.isCertified = 2;
    const certificate = {
      realName: form.name,
      idCardNumber: form.idCardNumber,
      bankAccountNumber: form.bankAccountNumber,
      photos: form.userCertificateAttachmentVOList,
    };
    account.certificate = certificate;
    world.due.after(REVIEW_MS, () => {
      // Compares object identity, so each timer approves only the submission it was started for.
      // If a user saves at minute 0 and again at minute 1, the first timer finds another
      // certificate at minute 2 and does nothing; the second approves at minute 3. A review
      // finished by hand has already left state 2, which prevents a second message.
      const isOpen = account.certificate === certificate && account.isCertified === 2;
      if (isOpen) finishReview(world, account, true);
    });
  });

  confirmationRoutes(api);
};
