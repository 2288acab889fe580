import { SummonerUtils } from '#config/growth/SummonerUtils';
import { Dictionary } from '#extension/collection/Dictionary';
import { SummonerTab } from '#module/summoner/SummonerMainPanel';
import { SummonerModule } from '#module/summoner/SummonerModule';
import { createSampleHeroes } from '../sampleHeroes';
import type { Samples } from '../views';

/** Sets up the leader. `?level=1&section=0&destiny=0` sets the leader's level, section and destiny. */
function raise(address?: URLSearchParams): void {
  createSampleHeroes();
  const { info } = SummonerModule.Ins;
  const asked = (name: string, usual = 0) => Number(address?.get(name) ?? usual);
  const destiny = asked('destiny', info?.destiny);
  const battleSkills = new Dictionary<number, number>();
  for (const [i, code] of SummonerUtils.getLearntSkills({ destiny }).slice(0, 4).entries())
    battleSkills.add(i + 1, code);
  SummonerModule.Ins.updateSummonerInfo({
    ...info,
    level: asked('level', info?.level),
    sectionLevel: asked('section', info?.sectionLevel),
    destiny,
    battleSkills,
  });
}

const atEndOf =
  (section: number, sectionLevel = section) =>
  () => {
    raise();
    const level = SummonerUtils.getMaxLevel(section);
    SummonerModule.Ins.updateSummonerInfo({ ...SummonerModule.Ins.info, level, sectionLevel });
  };

export default {
  SummonerMainPanel: (address?: URLSearchParams) => {
    raise(address);
    return { tab: Number(address?.get('tab') ?? SummonerTab.Info) };
  },
  SummonerUpLevelSubView: raise,
  SummonerDestinySubView: raise,
  SummonerUpSectionPanel: atEndOf(8),
  SummonerUpSectionSuccessView: atEndOf(8, 9),
  SummonerBattleSkillSetPanel: raise,
  SummonerSkillDetailPanel: (address?: URLSearchParams) => {
    raise(address);
    return { code: Number(address?.get('code') ?? 4) };
  },
} satisfies Samples;
