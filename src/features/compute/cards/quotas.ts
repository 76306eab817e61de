import { i18n } from '@/localisation/i18n';
import type { CardProject } from '@/core/navigation/routes';
import type { CardPurposeQuota } from '../api';

/** The projects of a purpose that have an id and a name. */
export const projectsOf = ({
  relateProjects,
}: Pick<CardPurposeQuota, 'relateProjects'>): CardProject[] =>
  (relateProjects ?? []).flatMap(({ projectId, projectName, projectIcon }) =>
    projectId && projectName
      ? [{ id: String(projectId), name: projectName, projectIcon: projectIcon ?? undefined }]
      : [],
  );

const MONTHS = 'Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec'.split(' ');

const monthNameOf = (time: string) => {
  const [year = '', month = ''] = time.split('-');
  return i18n.language === 'zh'
    ? `${year}年${Number(month)}月`
    : `${MONTHS[Number(month) - 1] ?? ''} ${year}`;
};

/** Month heading above a record, unless the previous record is from the same month. */
export const monthHeading = (time: string | null, previous: string | null | undefined) =>
  time && previous?.slice(0, 7) !== time.slice(0, 7) ? monthNameOf(time) : undefined;
