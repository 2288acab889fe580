import { circusCard, column, layout, part, screen, withParts } from '#component/kit';
import { awakeSkillInfo } from './starParts';

const frame = column('frame', { ground: 'panel/sheet', gap: 12, padding: [28, 28] }, awakeSkillInfo());

export default layout(
  'hero/prefabs/heroSkillAwakeDetail',
  screen([circusCard('card', withParts(frame, part('BlockInput')))]),
);
