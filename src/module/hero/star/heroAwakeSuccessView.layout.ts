import { label, layout, node, TEXT_COLORS } from '#component/kit';
import { successScreen } from '../../growth/growthElements';
import { awakeSkill } from './starElements';

export default layout(
  'hero/prefabs/heroAwakeSuccessView',
  successScreen('ui_juexingchenggong', [
    node('skills', { size: [520, 176] }, [
      label('skills_title', '觉醒新技能', { at: [-130, 0], style: { size: 30, color: TEXT_COLORS.light, outline: 4 } }),
      awakeSkill('skillItem', { at: [80, 16] }),
    ]),
  ]),
);
