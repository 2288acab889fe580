import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { SummonerSkinModule } from './SummonerSkinModule';

/** The character that he is in the skin that he wears. */
export const getSummonerSkinPath = (): string =>
  ResPathUtils.getCharacterPath(SummonerSkinModule.Ins.getSummonCurWearSkin());
