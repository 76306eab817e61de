import type { ProjectRecord } from '@/features/trading/api';
import { findAccount } from '../accounts/find-account';
import { topic } from '../base/topic';
import type { World } from '../base/world';
import { refuse } from '../http/refusal';
import { productOf } from '../market/pairs';
import { productList, showcase } from './documents';
import { ask, proposalRoutes, type Proposal } from './proposals';
import { seedProjects, type Project } from './seeds';
import { shareRoutes } from './shares';
import { unlockRoutes, type Unlocks } from './unlocks';

declare module '../base/world' {
  interface World {
    projects: Project[];
    /** Questions to members of projects. */
    proposals: Proposal[];
    /** Unlocked projects by account id. Accounts without QEL Plus have no entry. */
    unlocks: Map<string, Unlocks>;
  }
}

const ISSUED = 5;

/** Supply of a project's product. */
const supplyOf = ({ pairs }: World, { code }: Project) => {
  const pair = pairs.find(({ name }) => productOf(name) === code);
  if (!pair) return {};
  const { maximum, share } = pair.supply;
  return { hold: maximum, total: maximum, liquid: Math.round(maximum * share) };
};

/** Projects, whose products can be held and traded. */
export const projects = topic({
  create: () => ({ projects: [], proposals: [], unlocks: new Map() }),
  seed: world => {
    seedProjects(world);
    const [first] = world.accounts.all;
    if (first) world.unlocks.set(first.id, { maximum: 2, projectIds: new Set() });
  },
  routes: api => {
    const { get, bare } = api;
    bare.get('/app-permissions/list.json', ({ world, isEnglish }) =>
      Response.json(productList(world, isEnglish)),
    );
    bare.get('/app-permissions/projects.json', ({ world }) => Response.json(showcase(world)));

    get<ProjectRecord>('/system/project/detail/:id', call => {
      const project = call.world.projects.find(({ id }) => id === call.param('id'));
      if (!project) return refuse('notFound');
      const { id, code, icon, intro } = project;
      return {
        id,
        code,
        icon,
        status: ISSUED,
        intro: intro[call.isEnglish ? 1 : 0],
        ...supplyOf(call.world, project),
      };
    });
    unlockRoutes(api);
    proposalRoutes(api);
    shareRoutes(api);
  },
  controls: world => ({
    /**
     * Asks an account to join a project, or to vote on the issuance of its product or the debt of
     * its pool.
     */
    askMember: (kind: Proposal['kind'], name?: string, projectId = '104') =>
      ask(world, findAccount(world, name).id, { kind, projectId, pow: 60, price: 120 }),
  }),
});
