import type { ProjectRecord } from '@/features/trading/api';
import { topic } from '../base/topic';
import { refuse } from '../http/refusal';
import { productList, showcase } from './documents';
import { seedProjects, type Project } from './seeds';

declare module '../base/world' {
  interface World {
    projects: Project[];
  }
}

const ISSUED = 5;

/** The projects whose products are held and traded. */
export const projects = topic({
  create: () => ({ projects: [] }),
  seed: seedProjects,
  routes: ({ get, bare }) => {
    bare.get('/app-permissions/list.json', ({ world }) => Response.json(productList(world)));
    bare.get('/app-permissions/projects.json', ({ world }) => Response.json(showcase(world)));

    get<ProjectRecord>('/system/project/detail/:id', call => {
      const project = call.world.projects.find(({ id }) => id === call.param('id'));
      if (!project) return refuse('notFound');
      const { id, code, icon, intro } = project;
      return { id, code, icon, status: ISSUED, intro: intro[call.isEnglish ? 1 : 0] };
    });
  },
});
