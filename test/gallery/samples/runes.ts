import { BagModule } from '#module/bag/BagModule';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { wearRunes } from '../runes';
import { setUpTeam } from '../sampleHeroes';
import type { Samples } from '../views';

const RUNE_BAG = 30000222;

const rune = (uuid: string, code: number) => () => {
  wearRunes();
  return { uuid, data: { type: Entity.EEntityTypeRune, code, uuid } };
};

export default {
  HeroRuneSubView: () => ({ myHeroUuid: wearRunes() }),
  RuneSelectView: () => {
    const heroUuid = wearRunes();
    BagModule.Ins.updateItemInfo([{ code: RUNE_BAG, num: 8 }]);
    return { heroUuid, pos: 2 };
  },
  BattleFormationRuneSelectView: () => {
    const heroUuid = wearRunes();
    setUpTeam(1, [{ pos: 1, uuid: heroUuid }]);
    return { teamId: 1, heroUuid, pos: 19 };
  },
  RuneHandBookView: undefined,
  RuneAllReSolveView: () => void wearRunes(),
  RuneReSolveView: rune('free-70033', 70033),
  RuneDetailView: rune('free-70033', 70033),
} satisfies Samples;
