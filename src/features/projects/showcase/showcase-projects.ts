import type { ApiResult } from '@/core/request/result';
import { fetchStaticFile } from '@/core/static-files';
import { isObject } from '@/core/type-guards';

/** Project of the showcase. Missing parts are not shown. */
export type ShowcaseProject = {
  id: string | number;
  name?: string;
  /** URL, like all images here. */
  icon?: string;
  assetCode?: string;
  /** HTML. */
  intro?: string;
  introExt?: {
    /** An image if `type` is "image", otherwise a video. */
    media?: { type?: string; url?: string; poster?: string } | null;
    summary?: string;
  } | null;
  whitePaper?: { summary?: string; url?: string } | null;
  experiences?: { bannerUrl: string; linkUrl: string }[] | null;
  team?: { id: string | number; avatarUrl?: string; name?: string }[] | null;
};

/** Finds a project by its id. The type must match too: 101 is not "101". Null if there is none. */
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
