import { heroGridWindow } from './heroCells';

export default heroGridWindow('hero/prefabs/heroSelectView', '选择狗将');
