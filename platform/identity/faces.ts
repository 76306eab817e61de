/*
 * Simulates face checks: one route stores the reported result in `world.faceChecks` under a new
 * id, and the other two look it up by that id. Both lookups go through `verdictOf`, and the one
 * for overseas users adds a picture of the document.
 */
import type { EkycVerdict, FaceVerdict } from '@/features/identity/api';
import { PICTURES } from '../files/files';
import { portrait } from '../files/portraits';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { refuse } from '../http/refusal';

const verdictOf = (call: Call): FaceVerdict => {
  const check = call.world.faceChecks.get(call.text('certifyId'));
  // An unknown id and a check of another account get the same refusal, because a missing check has
  // no `accountId` that could match.
  if (check?.accountId !== call.account.id) return refuse('notFound');
  return { passed: check.passed ? 'T' : 'F' };
};

export const faceRoutes = ({ post }: Api) => {
  /** Called by the face check pages, which report their result and get the id of the check. */
  post<string>('/alicloud/verify/finishFaceVerify', ({ world, account, fields }) => {
    const certifyId = world.ids.next();
    // Just the boolean true passes; a missing field or the text "true" counts as a failed check.
    world.faceChecks.set(certifyId, { accountId: account.id, passed: fields.passed === true });
    return certifyId;
  });
  post<FaceVerdict>('/alicloud/verify/describeFaceVerify', verdictOf);

  /** Overseas users also scan their document. */
  post<EkycVerdict>('/alicloud/verify/hmtDescribeFaceVerify', call => {
    const { world } = call;
    // Comes first so that a refused id stores no picture.
    const verdict = verdictOf(call);
    const path = `${PICTURES}/documents/${call.text('certifyId')}.png`;
    world.files.put(path, () => portrait(0));
    return { ...verdict, idImage: world.address + path };
  });
};
