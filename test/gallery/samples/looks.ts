/*
 * Supplies opening data for the skin panels and the views that present a new hero or skin. Each
 * entry creates the sample heroes before it returns, and two read a code from the URL.
 */
import { getHeroSkinCfgsByCode } from '#module/hero/derma/HeroDermaModule';
import { HeroModule } from '#module/hero/HeroModule';
import { createSampleHeroes } from '../sampleHeroes';
import type { Samples } from '../views';

/** `&hero=41002901` or `&skin=100002` shows another hero or skin. */
export default {
  HeroSkinPanel: () => {
    createSampleHeroes();
    const hasSkins = ({ code }: { code?: number }) => getHeroSkinCfgsByCode(code).length > 0;
    // Picks the first hero with at least one skin. If no sample hero had any, reading `uuid` would
    // throw.
    return { heroUuid: HeroModule.Ins.heroList.find(hasSkins)!.uuid };
  },
  SummonerSkinSubView: () => createSampleHeroes(),
  NewHeroGetView: (urlParams: URLSearchParams) => {
    createSampleHeroes();
    return { type: 4, code: Number(urlParams.get('hero') ?? 41000801), num: 1 };
  },
  NewHeroSkinGetPanel: () => {
    createSampleHeroes();
    return { heroCode: 41003001, avatarCode: 130001 };
  },
  NewSummonerSkinGetView: (urlParams: URLSearchParams) => {
    createSampleHeroes();
    return { skinCode: Number(urlParams.get('skin') ?? 100002) };
  },
} satisfies Samples;
