import { heroGrid } from './heroCells';

export default heroGrid('hero/prefabs/heroSelectView', '选择狗将');
