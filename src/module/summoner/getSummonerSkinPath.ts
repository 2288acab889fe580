import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { SummonerSkinModule } from './SummonerSkinModule';

/** Path of the leader's character in the skin that is worn. */
export const getSummonerSkinPath = (): string =>
  ResPathUtils.getCharacterPath(SummonerSkinModule.Ins.getSummonCurWearSkin());
