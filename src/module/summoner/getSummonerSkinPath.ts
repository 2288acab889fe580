import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { SummonerSkinModule } from './SummonerSkinModule';

/** Returns the path of the leader's model in the skin that is in use. */
export const getSummonerSkinPath = (): string =>
  ResPathUtils.getCharacterPath(SummonerSkinModule.Ins.getSummonCurWearSkin());
