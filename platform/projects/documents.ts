import type { ShowcaseProject } from '@/features/projects/showcase/showcase-projects';
import { PICTURES } from '../files/files';
import { SAMPLE_VIDEO } from '../files/topic';
import type { World } from '../base/world';
import { scenery } from '../files/sceneries';
import type { Project } from './seeds';

/** Banner image of a project. */
const bannerOf = ({ files, address }: World, { code }: Project, index: number) => {
  const path = `${PICTURES}/projects/${code}-banner.png`;
  files.put(path, () => scenery(index, 640, 360));
  return address + path;
};

/** Content of `list.json`: products for the home page and the markets. */
export const productList = ({ projects }: World, isEnglish: boolean) =>
  projects.map(({ id, code, name, icon, intro }) => ({
    id,
    name: name[isEnglish ? 1 : 0],
    icon,
    projectIntro: intro[isEnglish ? 1 : 0],
    assetCode: code,
  }));

/** Introduction in the drawer of a project page. */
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

/** Content of `projects.json`: details for the project pages. Every second project has a video. */
export const showcase = (world: World): { list: ShowcaseProject[] } => ({
  list: world.projects.map((project, index) => {
    const { id, code, name, icon, intro, memberIds } = project;
    const banner = bannerOf(world, project, index);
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
          index % 2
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
