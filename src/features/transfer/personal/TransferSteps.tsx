import { CheckIcon, DocumentIcon, PersonIcon, TimelineItem } from './TimelineItem';

const ICONS = [PersonIcon, DocumentIcon, CheckIcon] as const;

type Step = { title: string; desc: string; status?: string };

type Props = {
  /** Texts for the recipient's reply, the upload of vouchers and the sender's confirmation. */
  steps: readonly [Step, Step, Step];
  /** Number of steps reached. */
  reached: number;
};

/** Timeline of a transfer. */
export function TransferSteps({ steps, reached }: Props) {
  return ICONS.map((Icon, place) => (
    <TimelineItem
      key={place}
      {...(steps[place] as Step)}
      icon={<Icon />}
      active={place < reached}
      isLast={place === ICONS.length - 1}
    />
  ));
}
