/*
 * Stacks the rank preview in a column: the hero on a stair, the list of value changes, the new
 * skill and the upgrade button. `HeroUpSectionView` fills the nodes by name and hides `skills` if
 * the next rank brings none.
 */
import {
  columnWindow,
  frame,
  heroModel,
  label,
  layout,
  list,
  type NodeSpec,
  node,
  skillItem,
  sprite,
  TEXT_COLORS,
} from '#component/kit';
import { growthButton, valueChangeRow } from '../../growth/growthElements';

/** Number of a rank, written on the front of a stair. */
const rankLabel = (name: string, x: number, y: number, color: number): NodeSpec =>
  label(name, '', { at: [x, y], style: { size: 34, color, outline: 4.5, outlineColor: 0x6e3a1e } });

/**
 * The hero and `lb_rank` share x = -180, which puts the hero on the stair of the current rank.
 * `lb_nextRank` sits further right and 22 pixels higher.
 */
export default layout(
  'hero/prefabs/heroUpSectionView',
  columnWindow({ title: '狗将升阶', width: 648 }, [
    node('stair', { size: [560, 224] }, [
      sprite('img_stair', 'hero/ui/stair'),
      heroModel('heroDynamicModel', { at: [-180, -62], scale: 0.36 }),
      rankLabel('lb_rank', -180, -86, 0xffffff),
      rankLabel('lb_nextRank', 10, -64, 0xfff2a6),
    ]),
    list('attrs', { type: 'vertical', gap: 8, item: valueChangeRow('attr', { size: [560, 52] }) }),
    frame('skills', 'panel/biscuit', { size: [560, 190] }, [
      label('skills_title', '解锁新技能', { at: [-110, 0], style: { size: 32, color: TEXT_COLORS.stress } }),
      skillItem('skillItem', { at: [110, 0] }),
    ]),
    growthButton('upSectionBtn', { size: [340, 114] }),
  ]),
);
