/*
 * Lays out the hero panel that `HandBookHeroDetailView` fills. From top to bottom come the poster
 * with the figure, the strength beside the level tabs, the attribute sheet and the row of skills.
 * The view looks nodes up by name, so a renamed node has to be renamed there too. Most texts and
 * pictures are empty here, because they depend on the hero.
 */
import {
  attrRow,
  fightCap,
  frame,
  heroModel,
  label,
  layout,
  list,
  node,
  pillMarker,
  plainTab,
  qualityBadge,
  row,
  sheet,
  sprite,
  stars,
  TEXT_COLORS,
  tabBar,
  window,
} from '#component/kit';
import { awakeSkill } from '../../hero/star/starElements';

const uiPath = (name: string) => `handBook/ui/${name}`;
const OUTLINED_TEXT = { size: 24, color: TEXT_COLORS.lightSoft, outline: 3 };

/** Large stamp of the hero, whose figure extends beyond it. */
const heroPoster = node('poster_place', { at: [0, 224] }, [
  sprite('poster', uiPath('poster')),
  sprite('poster_ground', uiPath('poster_ground')),
  sprite('postmark', uiPath('postmark'), { at: [186, 116] }),
  sprite('plate', uiPath('poster_plate'), { at: [0, -145] }),
  label('heroName', '', { at: [0, -143], style: { size: 32 } }),
  label('lb_level', '', { at: [250, -143], align: 'right', style: { size: 26, color: TEXT_COLORS.light } }),
  sprite('shadow', 'shadow', { at: [0, -74], scale: 1.3 }),
  heroModel('heroDynamicModel', { at: [0, -78], scale: 0.6 }),
  stars('heroStarBig', { at: [0, -101], scale: 1.5 }),
  qualityBadge('heroQualityItem', { at: [-230, 134] }),
  row('profession', { at: [-266, 78], anchor: [0, 0.5], gap: 6, padding: [12, 0], background: 'pill/dark' }, [
    sprite('professionIcon', '', { size: [36, 40] }),
    label('professionName', '', { style: OUTLINED_TEXT }),
  ]),
]);

/**
 * The path has to equal the `skinName` of the view. All content sits inside `shown`, so the view
 * can hide it with one switch when a code has no table row.
 */
export default layout(
  'handBook/prefabs/handBookHeroDetailView',
  window({ title: '英雄详情', size: [680, 968] }, [
    node('shown', { at: [0, -10] }, [
      heroPoster,
      fightCap('heroFight', { at: [-142, -2] }),
      frame('levels_ground', 'pill/biscuit', { at: [158, -2], size: [262, 60] }, [
        tabBar('levels', { tab: plainTab([122, 50]), marker: pillMarker() }),
      ]),
      sheet({ at: [0, -142], size: [594, 200], background: 'biscuit' }, [
        list('attrs', { type: 'vertical', item: attrRow('attr', { size: [566, 46] }) }),
      ]),
      list('skills', { at: [0, -322], gap: 22, item: awakeSkill('skill', { width: 98, hasKindMark: true }) }),
    ]),
  ]),
);
