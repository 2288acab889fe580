/*
 * Shows the rune views with runes from `equipSampleRunes`. That call comes first in each sample
 * that is a function, and the hero id it returns goes to the views that need one.
 */
import { BagModule } from '#module/bag/BagModule';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { setUpTeam } from '../sampleHeroes';
import { equipSampleRunes } from '../sampleRunes';
import type { Samples } from '../views';

const RUNE_BAG = 30000222;

/**
 * Delays the setup until the sample is opened. The same `uuid` is passed beside the rune data and
 * inside it.
 */
const runeData = (uuid: string, code: number) => () => {
  equipSampleRunes();
  return { uuid, data: { type: Entity.EEntityTypeRune, code, uuid } };
};

export default {
  HeroRuneSubView: () => ({ myHeroUuid: equipSampleRunes() }),
  RuneSelectView: () => {
    const heroUuid = equipSampleRunes();
    BagModule.Ins.updateItemInfo([{ code: RUNE_BAG, num: 8 }]);
    return { heroUuid, pos: 2 };
  },
  BattleFormationRuneSelectView: () => {
    const heroUuid = equipSampleRunes();
    setUpTeam(1, [{ pos: 1, uuid: heroUuid }]);
    return { teamId: 1, heroUuid, pos: 19 };
  },
  RuneHandBookView: undefined,
  // `void` drops the hero id, so the view receives no data instead of a string.
  RuneAllReSolveView: () => void equipSampleRunes(),
  RuneReSolveView: runeData('free-70033', 70033),
  RuneDetailView: runeData('free-70033', 70033),
} satisfies Samples;
