/*
 * Lays out the level page from top to bottom: a sheet with level and attributes, a row with skills
 * and side buttons, and the upgrade button. `HeroUpLevelSubView` finds these nodes by name, so a
 * renamed node must be renamed there too.
 */
import {
  attrRow,
  button,
  column,
  frame,
  hidden,
  label,
  layout,
  list,
  node,
  progressBar,
  row,
  sheet,
  TEXT_COLORS,
} from '#component/kit';
import { growthButton } from '../../growth/growthElements';
import { awakeSkill } from '../star/starElements';

/**
 * The attribute grid holds two columns and two rows: 2 × 212 + 8 = 432 of 434 pixels across, and 2
 * × 50 + 8 = 108 down. `upLevelBtn` and `maxLevelTips` share a position because the view shows at
 * most one of them.
 */
export default layout(
  'hero/prefabs/heroUpLevelSubView',
  node('heroUpLevelSubView', {}, [
    sheet({ at: [0, -116], size: [604, 132], background: 'biscuit' }, [
      label('lb_level', '', { at: [-220, 30], size: [150, 50], style: { size: 37 } }),
      progressBar('levelBar', { at: [-220, -12], size: [138, 24], fill: 'gold' }),
      label('lb_cap', '', { at: [-220, -42], style: { size: 21, color: TEXT_COLORS.soft } }),
      list('heroAttrs', {
        at: [75, 0],
        size: [434, 108],
        type: 'grid',
        gap: 8,
        item: attrRow('heroAttr', { size: [212, 50] }),
      }),
    ]),
    row('skill_line', { at: [0, -262], gap: 10 }, [
      list('heroSkills', { item: awakeSkill('heroSkill', { width: 98, hasKindMark: true }) }),
      column('more', { gap: 14 }, [
        button('skinBtn', '衣柜', { size: [148, 58], skin: 'blue' }),
        button('heroAllAttrBtn', '全部属性', { size: [148, 58], skin: 'green' }),
      ]),
    ]),
    growthButton('upLevelBtn', { at: [0, -413], size: [340, 114] }),
    hidden(
      frame('maxLevelTips', 'pill/dark', { at: [0, -413], size: [300, 60] }, [
        label('lb_maxLevel', '狗将已满级', { style: { size: 28, color: TEXT_COLORS.light } }),
      ]),
    ),
  ]),
);
