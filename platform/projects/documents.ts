import type { ShowcaseProject } from '@/features/projects/showcase/showcase-projects';
import { PICTURES } from '../files/files';
import { SAMPLE_VIDEO } from '../files/topic';
import type { World } from '../base/world';
import { scenery } from '../files/sceneries';
import type { Project } from './seeds';

/** The pictures that projects show of themselves. */
const bannerOf = ({ files, address }: World, { code }: Project, place: number) => {
  const path = `${PICTURES}/projects/${code}-banner.png`;
  files.put(path, () => scenery(place, 640, 360));
  return address + path;
};

/** `list.json`: the products that the home and the markets show. */
export const productList = ({ projects }: World, isEnglish: boolean) =>
  projects.map(({ id, code, name, icon, intro }) => ({
    id,
    name: name[isEnglish ? 1 : 0],
    icon,
    projectIntro: intro[isEnglish ? 1 : 0],
    assetCode: code,
  }));

/** What the drawer of a project's page tells. */
const introduction = ({ code, name, intro }: Project, banner: string) => `
  <h2>${name[0]}</h2>
  <p>${intro[0] || '项目正在筹备中，详情将在发布前公布。'}</p>
  <img src="${banner}" alt="${name[0]}">
  <h3>如何参与</h3>
  <ul>
    <li>持有 <code>${code}</code>，按份额获得每日收益；</li>
    <li>向项目的 <b>QEL池</b> 充值，支持正在运行的任务；</li>
    <li>在路线图中投票，决定下一阶段的方向。</li>
  </ul>
  <h3>运行方式</h3>
  <ol>
    <li>任务提交后，所需的 QEL 先从池中预扣；</li>
    <li>任务完成并验收后，按实际用量核销。</li>
  </ol>`;

/** `projects.json`: what the pages of the same projects tell. Every other one shows a film. */
export const showcase = (world: World): { list: ShowcaseProject[] } => ({
  list: world.projects.map((project, place) => {
    const { id, code, name, icon, intro, memberIds } = project;
    const banner = bannerOf(world, project, place);
    const summary = intro[0] || `${name[0]}正在筹备中。`;
    const page = (kind: string) => `${world.address}/ex-h5/#/${kind}?id=${id}`;
    return {
      id,
      name: name[0],
      icon,
      assetCode: code,
      intro: introduction(project, banner),
      introExt: {
        media:
          place % 2
            ? { type: 'image', url: banner, poster: banner }
            : { type: 'video', url: world.address + SAMPLE_VIDEO, poster: banner },
        summary,
      },
      whitePaper: {
        summary: `${name[0]}的技术路线、算力来源与收益分配。`,
        url: page('white-paper'),
      },
      experiences: [{ bannerUrl: banner, linkUrl: page('experience') }],
      team: memberIds.flatMap(memberId => {
        const member = world.accounts.byId(memberId);
        return member ? [{ id: member.id, avatarUrl: member.avatar, name: member.nickname }] : [];
      }),
    };
  }),
});
