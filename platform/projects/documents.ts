import { PICTURES } from '../files/files';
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

/** `projects.json`: what the pages of the same projects tell. */
export const showcase = (world: World) => ({
  list: world.projects.map((project, place) => {
    const { id, code, name, icon, intro, memberIds } = project;
    const banner = bannerOf(world, project, place);
    const summary = intro[0] || `${name[0]}正在筹备中。`;
    return {
      id,
      name: name[0],
      icon,
      assetCode: code,
      intro: `<h3>${name[0]}</h3><p>${summary}</p>`,
      introExt: { media: { type: 'image', url: banner, poster: banner }, summary },
      whitePaper: {
        summary: `${name[0]}的技术路线、算力来源与收益分配。`,
        url: `${world.address}/ex-h5/#/user-agreement`,
      },
      experiences: [{ bannerUrl: banner, linkUrl: `${world.address}/ex-h5/#/user-agreement` }],
      team: memberIds.flatMap(memberId => {
        const member = world.accounts.byId(memberId);
        return member ? [{ id: member.id, avatarUrl: member.avatar, name: member.nickname }] : [];
      }),
    };
  }),
});
