import { label, layout, list, type NodeSpec, node, sprite, window } from '#component/kit';
import { growthButton, valueChangeRow } from '../growth/growthElements';
import { summonerScene } from './summonerSceneElements';

/** Large seal of a rank, with the rank's number. */
const largeSectionSeal = (name: string, x: number): NodeSpec =>
  node(`${name}_seal`, { at: [x, 70] }, [
    sprite(`${name}_img`, 'summoner/ui/seal', { scale: 2 }),
    label(name, '', { size: [90, 60], style: { size: 40, color: 0xffffff, outline: 4, outlineColor: 0x4a2089 } }),
  ]);

export default layout(
  'summoner/prefabs/summonerUpSectionPanel',
  window({ title: '主人升阶', titleName: 'title', size: [680, 1010] }, [
    node('scene', { at: [0, -25] }, summonerScene()),
    largeSectionSeal('nowSection', -236),
    largeSectionSeal('nextSection', 236),
    list('attrs', { type: 'vertical', gap: 8, at: [0, -160], item: valueChangeRow('attr') }),
    growthButton('upSectionButton', { at: [0, -388], skin: 'purple' }),
  ]),
);
