import { columnWindow, layout } from '#component/kit';
import { awakeSkillInfo } from './starParts';

export default layout('hero/prefabs/heroAwakeView', columnWindow({ title: '技能觉醒', width: 600 }, awakeSkillInfo()));
