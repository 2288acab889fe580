import { common, frame, ink, label, sprite } from '#component/kit/basics';
import { stars } from '#component/kit/cells';
import { window } from '#component/kit/frames';
import { tab, tabBar } from '#component/kit/tabs';
import { layout, node, part, type Tree } from '#engine/layout/kit';

const left = { horizontalAlign: 'left', wrap: false } as const;
const column = -302;

const attribute = (type: number, icon: string, name: string, at: [x: number, y: number]): Tree =>
  frame(`attr${type}`, 'panel/value', { at, size: [196, 52] }, [
    sprite(`img_attr${type}`, `${common}attr/${icon}`, { at: [-76, 0], size: [36, 36] }),
    label(`name_attr${type}`, name, { at: [-52, 0], anchor: [0, 0.5], style: { size: 23, color: ink.soft } }),
    label(`lb_attr${type}`, '', {
      at: [88, 0],
      anchor: [1, 0.5],
      size: [88, 36],
      style: { size: 24, horizontalAlign: 'right', wrap: false },
    }),
  ]);

const skill = (slot: number): Tree =>
  node(`skill${slot}`, { at: [-216 + 144 * slot, -114] }, [
    sprite(`frame_skill${slot}`, `${common}item_frame/common_img_wppzk_4`, { size: [92, 92] }),
    sprite(`img_skill${slot}`, '', { size: [66, 66] }),
    label(`lb_skill${slot}`, '', { at: [0, -64], size: [136, 32], style: { size: 22 } }),
  ]);

/** What shows of the hero itself: its level, what it is worth in a fight, and its skills. */
const details = node('details', { at: [0, -222] }, [
  frame('attrs', 'panel/biscuit', { at: [0, 0], size: [604, 130] }, [
    label('lb_level', '', { at: [-200, 2], size: [170, 60], style: { size: 38 } }),
    attribute(1, 'attack', '攻击', [-8, 30]),
    attribute(2, 'life', '生命', [194, 30]),
    attribute(3, 'defence', '防御', [-8, -30]),
    attribute(4, 'speed', '速度', [194, -30]),
  ]),
  ...[0, 1, 2, 3].map(skill),
]);

export default layout(
  'resources/prefabs/view/common/commonHeroInfoDetailView',
  window({ title: '狗将详情', titleName: 'title', size: [680, 900] }, [
    sprite('stage', 'hero/ui/stage', { at: [0, 173] }),
    sprite('podium', `${common}podium`, { at: [0, 0] }),
    node('heroDynamicModel', { at: [0, 16], scale: 0.78, parts: [part('RoleSpine')] }),
    frame('name_ground', 'pill/dark', { at: [column + 124, 352], size: [250, 56] }, [
      sprite('heroQualityItem', '', { at: [-92, 2], scale: 0.86 }),
      label('heroName', '', { at: [-54, 1], anchor: [0, 0.5], size: [168, 44], style: { ...left, size: 27 } }),
    ]),
    frame('onFormationGroup', 'pill/green', { at: [236, 352], size: [130, 48] }, [
      label('lb_onFormation', '已上阵', { at: [0, 2], style: { size: 24, color: 0xffffff, outline: 3 } }),
    ]),
    node('starRow', { at: [0, -36], scale: 1.5 }, [stars('heroStarBig')]),
    frame('fight', 'pill/red', { at: [0, -84], size: [300, 56] }, [
      sprite('img_fight', `${common}attr/attack`, { at: [-116, 2] }),
      label('fight_caption', '战力', { at: [-58, 2], style: { size: 26, color: ink.lightSoft } }),
      label('heroFight', '', {
        at: [-22, 2],
        anchor: [0, 0.5],
        size: [150, 44],
        style: { ...left, size: 30, color: ink.number },
      }),
    ]),
    details,
    node('subViewContent', { at: [0, -222], size: [620, 240], parts: [part('ViewStackComponent')] }),
    tabBar('tabbar', { at: [0, -420], tab: tab(160) }),
  ]),
);
