/*
 * Builds two pages about a single project, a white paper and a price calculator. Both first load
 * the project list and pick the entry whose id is in the address, then append one article to the
 * body. As loading takes time, the body has already been emptied by the router when the article
 * arrives. An unknown project leads to an article with just a heading.
 */
import type { ShowcaseProject } from '@/features/projects/showcase/showcase-projects';
import { element } from './element';

/** Project from the page's address: "#/white-paper?id=101". */
const readProject = async () => {
  const id = new URLSearchParams(location.hash.split('?')[1]).get('id');
  const response = await fetch('/app-permissions/projects.json');
  const { list } = (await response.json()) as { list: ShowcaseProject[] };
  // The id from the address is text, so the project's id is converted before the comparison.
  // Without an id in the address the value is null, which equals no text, and the result is
  // undefined.
  return list.find(project => String(project.id) === id);
};

/**
 * Appends instead of replacing, so a second call would add another article below the first.
 */
const show = (title: string, ...content: Node[]) => {
  document.title = title;
  document.body.append(element('article', {}, element('h1', {}, title), ...content));
};

const section = (heading: string, ...paragraphs: string[]) =>
  element(
    'section',
    {},
    element('h2', {}, heading),
    ...paragraphs.map(paragraph => element('p', {}, paragraph)),
  );

export const showWhitePaper = async () => {
  const project = await readProject();
  if (!project) return show('白皮书不存在');
  // The defaults keep the word "undefined" out of the title and the paragraphs when a field is
  // absent.
  const { name = '', assetCode = '', introExt } = project;
  show(
    `${name}白皮书`,
    element('p', {}, introExt?.summary ?? ''),
    section(
      '一、算力来源',
      '算力由签约机房提供。每个节点接入前要通过连续七十二小时的稳定性测试，运行中每十分钟上报一次负载。',
    ),
    section(
      '二、QEL池',
      '任务开始时从项目的QEL池中预扣，完成后核销上链。核销从充值队列的队首开始，余量低于阈值时暂停接收新任务。',
    ),
    section(
      '三、收益分配',
      `每日净收益的七成按持有的${assetCode}分配，两成留作扩容，一成归项目团队。`,
    ),
    section('四、风险提示', '算力价格与任务量会波动，过往收益不代表将来。充入QEL池的QEL不可退回。'),
    element('footer', {}, '开发环境的示例文本'),
  );
};

/** Price in QEL for one hour on one chip. */
const HOURLY_PRICE = 0.42;

/** Price calculator for a task, as a demo of the project. */
export const showExperience = async () => {
  const project = await readProject();
  if (!project) return show('项目不存在');
  const hours = element('input', { type: 'range', min: '1', max: '240', value: '24' });
  hours.ariaLabel = '任务时长';
  const cost = element('p', {});
  // At the initial 24 hours the price is 24 × 0.42 = 10.08 QEL; at the maximum of 240 it is
  // 100.80, as two decimals are kept.
  const updatePrice = () => {
    const price = (Number(hours.value) * HOURLY_PRICE).toFixed(2);
    cost.textContent = `运行 ${hours.value} 小时，约需 ${price} QEL`;
  };
  hours.addEventListener('input', updatePrice);
  // Fills the paragraph for the initial value, since the input event fires only when the user
  // moves the slider.
  updatePrice();
  show(
    `${project.name ?? ''}体验`,
    element('p', {}, '拖动滑块，估算一块推理芯片的任务费用。'),
    hours,
    cost,
    element('footer', {}, '开发环境的示例页面'),
  );
};
