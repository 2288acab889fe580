import { heroGrid } from './heroCells';

export default heroGrid('hero/prefabs/heroBagView', '宠 物 库');
