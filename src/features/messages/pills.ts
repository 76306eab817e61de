import type { LabelKey } from '@/localisation/i18n';
import { COLORS } from '@/ui/theme/tokens';
import type { StatusType } from '@/ui/widgets/StatusTag';

/** Status tag of a message. */
export type Pill = { label: LabelKey; type: StatusType; color?: string };

/** Names of the texts in a group, such as `status`. */
export type TextIn<Group extends string> = LabelKey extends infer Key
  ? Key extends `message:messageCenter.${Group}.${infer Name}`
    ? Name
    : never
  : never;

export const pill =
  (type: StatusType, color?: string) =>
  (name: TextIn<'status'>): Pill => ({
    label: `message:messageCenter.status.${name}`,
    type,
    color,
  });

export const pending = pill('wait');
export const succeeded = pill('success');
export const failed = pill('failed');
export const expired = pill('failed', COLORS.textSecondary);
export const rejected = pill('reject', '#FA9C28');

export const STANDARD = [
  pending('standard.wait'),
  succeeded('standard.success'),
  failed('standard.fail'),
  expired('standard.invalid'),
];
export const APPROVAL = [
  pending('approval.pending'),
  succeeded('approval.approved'),
  failed('approval.rejected'),
  expired('approval.invalid'),
];
export const VOTE = [
  pending('vote.pending'),
  succeeded('vote.agreed'),
  failed('vote.rejected'),
  expired('vote.invalid'),
];
export const SIMPLE_VOTE = [pending('vote.notVoted'), succeeded('vote.voted')];
export const SIMPLE_SETTING = [pending('setting.notSet'), succeeded('setting.set')];

export const UNKNOWN = expired('unknown');
