import { balancingPupCard, column, component, layout, screen, withComponents } from '#component/kit';
import { awakeSkillInfo } from './starElements';

const frame = column('frame', { background: 'panel/sheet', gap: 12, padding: [28, 28] }, awakeSkillInfo());

export default layout(
  'hero/prefabs/heroSkillAwakeDetail',
  screen([balancingPupCard('card', withComponents(frame, component('BlockInput')))]),
);
