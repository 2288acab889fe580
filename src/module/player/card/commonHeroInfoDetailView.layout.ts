import {
  attrRow,
  frame,
  ink,
  label,
  layout,
  list,
  node,
  part,
  sheet,
  skillItem,
  sprite,
  stars,
  tab,
  tabBar,
  window,
} from '#component/kit';

/** What shows of the hero itself: its level, what it is worth in a fight, and its skills. */
const details = node('details', { at: [0, -174] }, [
  sheet({ size: [604, 130], ground: 'biscuit' }, [
    label('lb_level', '', { at: [-230, 2], size: [124, 60], style: { size: 34 } }),
    list('heroAttrs', {
      at: [64, 0],
      size: [460, 108],
      type: 'grid',
      gap: 8,
      item: attrRow('heroAttr', { size: [226, 50] }),
    }),
  ]),
  list('heroSkills', { at: [0, -159], gap: 16, item: skillItem('heroSkill') }),
]);

export default layout(
  'resources/prefabs/view/common/commonHeroInfoDetailView',
  window({ title: '狗将详情', titleName: 'title', size: [680, 950] }, [
    node('shown', {}, [
      node('hero', { at: [0, 27] }, [
        sprite('stage', 'hero/ui/stage', { at: [0, 173] }),
        sprite('podium', 'podium'),
        node('heroDynamicModel', { at: [0, 16], scale: 0.78, parts: [part('RoleSpine')] }),
        frame('name_ground', 'pill/dark', { at: [-178, 352], size: [250, 56] }, [
          sprite('heroQualityItem', '', { at: [-92, 2], scale: 0.86 }),
          label('heroName', '', { at: [-54, 1], align: 'left', size: [168, 44], style: { size: 27 } }),
        ]),
        frame('onFormationGroup', 'pill/green', { at: [236, 352], size: [130, 48] }, [
          label('lb_onFormation', '已上阵', { at: [0, 2], style: { size: 24, color: 0xffffff, outline: 3 } }),
        ]),
        node('starRow', { at: [0, -36], scale: 1.5 }, [stars('heroStarBig')]),
        frame('fight', 'pill/red', { at: [0, -84], size: [300, 56] }, [
          sprite('img_fight', 'attr/attack', { at: [-116, 2] }),
          label('fight_caption', '战力', { at: [-58, 2], style: { size: 26, color: ink.lightSoft } }),
          label('heroFight', '', {
            at: [-22, 2],
            align: 'left',
            size: [150, 44],
            style: { size: 30, color: ink.number },
          }),
        ]),
      ]),
      details,
      node('subViewContent', { at: [0, -240], size: [620, 240], parts: [part('ViewStackComponent')] }),
      tabBar('tabbar', { at: [0, -446], tab: tab(160) }),
    ]),
  ]),
);
