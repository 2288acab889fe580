import { columnWindow, layout, node } from '#component/kit';
import { awakeSkillInfo } from './starElements';

export default layout(
  'hero/prefabs/heroAwakeView',
  columnWindow({ title: '技能觉醒', width: 600, gap: 20 }, [node('rise', { size: [10, 44] }), ...awakeSkillInfo()]),
);
