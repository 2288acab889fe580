/*
 * Brings the leader into a chosen state for the summoner views. `setUpLeader` merges the address
 * parameters into the current info and fills the battle skills to match. `atMaxLevel` builds on it
 * for the views about reaching a new section.
 */
import { SummonerUtils } from '#config/growth/SummonerUtils';
import { Dictionary } from '#extension/collection/Dictionary';
import { SummonerTab } from '#module/summoner/SummonerMainPanel';
import { SummonerModule } from '#module/summoner/SummonerModule';
import { createSampleHeroes } from '../sampleHeroes';
import type { Samples } from '../views';

/**
 * Sets up the leader. `?level=1&section=0&destiny=0` sets the leader's level, section (a range of levels) and progress
 * on the destiny path.
 */
function setUpLeader(urlParams?: URLSearchParams): void {
  createSampleHeroes();
  const { info } = SummonerModule.Ins;
  const readNumber = (name: string, defaultValue = 0) => Number(urlParams?.get(name) ?? defaultValue);
  // Without the parameter the current value stays, and 0 is used if there is no info yet.
  const destiny = readNumber('destiny', info?.destiny);
  const battleSkills = new Dictionary<number, number>();
  // Slots count from 1, and at most four are filled. The skills depend on `destiny`, so it has to
  // be read first.
  for (const [i, code] of SummonerUtils.getLearntSkills({ destiny }).slice(0, 4).entries())
    battleSkills.add(i + 1, code);
  SummonerModule.Ins.updateSummonerInfo({
    ...info,
    level: readNumber('level', info?.level),
    sectionLevel: readNumber('section', info?.sectionLevel),
    destiny,
    battleSkills,
  });
}

/**
 * A different `sectionLevel` shows the moment after the step: `atMaxLevel(8, 9)` keeps the highest
 * level of section 8 but is already in section 9.
 */
const atMaxLevel =
  (section: number, sectionLevel = section) =>
  () => {
    setUpLeader();
    const level = SummonerUtils.getMaxLevel(section);
    // Reads the info again after `setUpLeader`, so that its destiny and battle skills are kept.
    SummonerModule.Ins.updateSummonerInfo({ ...SummonerModule.Ins.info, level, sectionLevel });
  };

export default {
  SummonerMainPanel: (urlParams?: URLSearchParams) => {
    setUpLeader(urlParams);
    return { tab: Number(urlParams?.get('tab') ?? SummonerTab.Info) };
  },
  SummonerUpLevelSubView: setUpLeader,
  SummonerDestinySubView: setUpLeader,
  SummonerUpSectionPanel: atMaxLevel(8),
  SummonerUpSectionSuccessView: atMaxLevel(8, 9),
  SummonerBattleSkillSetPanel: setUpLeader,
  SummonerSkillDetailPanel: (urlParams?: URLSearchParams) => {
    setUpLeader(urlParams);
    return { code: Number(urlParams?.get('code') ?? 4) };
  },
} satisfies Samples;
