import { runeTypeOfSlot } from '#config/growth/gear/runes';
import { RuneLO, RuneUnlockLO } from '#config/tables/magical';
import { RuneModule } from '#module/gear/RuneModule';
import { HangUpModule } from '#module/hangUp/HangUpModule';
import { HeroModule } from '#module/hero/HeroModule';
import '#module/rune/HeroRuneSubView';
import { createSampleHeroes } from './sampleHeroes';

const REACHED_STAGE = 88;

/** Puts runes into most open slots of a hero and more runes into the bag. Returns the hero's id. */
export function equipSampleRunes(): string {
  createSampleHeroes();
  HangUpModule.Ins.updateChallengeInfo({ sectionId: REACHED_STAGE, round: 1 });
  const [heroUuid, otherHeroUuid] = HeroModule.Ins.uuidListOnPos;
  const rows = RuneLO.store.getValues();
  const openSlots = RuneUnlockLO.store.getValues().filter(({ condition }) => condition < REACHED_STAGE);
  const equippedRunes = openSlots.flatMap(({ pos }, i) => {
    const { code } = rows.filter(({ type, level }) => type === runeTypeOfSlot(pos) && level === 1 + (i % 4))[i % 3];
    return i % 5 === 4 ? [] : [{ uuid: `worn-${pos}`, code, num: 1, heroUuid: i % 7 ? heroUuid : otherHeroUuid, pos }];
  });
  const bagRunes = rows.map(({ code, level }) => ({ uuid: `free-${code}`, code, num: 6 - level }));
  RuneModule.Ins.updateRunes([...equippedRunes, ...bagRunes], true);
  return heroUuid;
}
