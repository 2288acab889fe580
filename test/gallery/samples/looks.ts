import { getHeroSkinCfgsByCode } from '#module/hero/derma/HeroDermaModule';
import { HeroModule } from '#module/hero/HeroModule';
import { raisePack } from '../pack';
import type { Samples } from '../views';

/** `&hero=41002901` or `&skin=100002` shows another hero or skin. */
export default {
  HeroSkinPanel: () => {
    raisePack();
    const hasSkins = ({ code }: { code?: number }) => getHeroSkinCfgsByCode(code).length > 0;
    return { heroUuid: HeroModule.Ins.heroList.find(hasSkins)!.uuid };
  },
  SummonerSkinSubView: () => raisePack(),
  NewHeroGetView: (address: URLSearchParams) => {
    raisePack();
    return { type: 4, code: Number(address.get('hero') ?? 41000801), num: 1 };
  },
  NewHeroSkinGetPanel: () => {
    raisePack();
    return { heroCode: 41003001, avatarCode: 130001 };
  },
  NewSummonerSkinGetView: (address: URLSearchParams) => {
    raisePack();
    return { skinCode: Number(address.get('skin') ?? 100002) };
  },
} satisfies Samples;
