/*
 * Adds a titled section for a newly unlocked skill to the shared success screen; the view hides
 * `skills` when there is none.
 */
import { label, layout, node, skillItem, TEXT_COLORS } from '#component/kit';
import { successScreen } from '../../growth/growthElements';

export default layout(
  'hero/prefabs/heroUpSectionSuccessView',
  successScreen('ui_shengjiechenggong', [
    node('skills', { size: [520, 176] }, [
      label('skills_title', '解锁新技能', { at: [-130, 0], style: { size: 30, color: TEXT_COLORS.light, outline: 4 } }),
      skillItem('skillItem', { at: [80, 0] }),
    ]),
  ]),
);
