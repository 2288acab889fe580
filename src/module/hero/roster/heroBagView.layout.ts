import { heroGridWindow } from './heroCells';

export default heroGridWindow('hero/prefabs/heroBagView', '宠 物 库');
