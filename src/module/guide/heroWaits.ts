import { HeroModule } from '../hero/HeroModule';

/** Somebody is idle although the team has room. */
export const heroWaits = (): boolean =>
  HeroModule.Ins.uuidListOnPos.includes('') && HeroModule.Ins.heroList.some(({ pos }) => !pos);
