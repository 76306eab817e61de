import type { ApiResult } from '@/core/request/result';
import { fetchStaticFile } from '@/core/static-files';
import { isObject } from '@/core/type-guards';

/** A project as the platform presents it. Whatever is missing is not shown. */
export type ShowcaseProject = {
  id: string | number;
  name?: string;
  /** Address of a picture, as all pictures here. */
  icon?: string;
  assetCode?: string;
  /** HTML. */
  intro?: string;
  introExt?: {
    /** A picture for the type "image", else a film. */
    media?: { type?: string; url?: string; poster?: string } | null;
    summary?: string;
  } | null;
  whitePaper?: { summary?: string; url?: string } | null;
  experiences?: { bannerUrl: string; linkUrl: string }[] | null;
  team?: { id: string | number; avatarUrl?: string; name?: string }[] | null;
};

/** The one with exactly this id: a number is never its own text. Nothing when there is none. */
export const getShowcaseProject = async (
  id: string | number,
): Promise<ApiResult<ShowcaseProject | null>> => {
  try {
    const file = await fetchStaticFile('/app-permissions/projects.json');
    const list = isObject(file) && 'list' in file && Array.isArray(file.list) ? file.list : [];
    const projects = list.filter(isObject) as ShowcaseProject[];
    return [null, projects.find(project => project.id === id) ?? null];
  } catch (problem) {
    return [{ message: String(problem) }, undefined];
  }
};
