import { type RaisedSummoner, SUMMONER_SKILLS, SummonerUtils } from '#config/growth/SummonerUtils';
import { HeroSectionLO } from '#config/tables/hero';
import { SummonerDermaLO } from '#config/tables/summoner';
import { Json } from '#extension/collection/Json';
import type { Player } from '#sandbox/core/Player';
import { statePart } from '#sandbox/core/State';
import { onVisit } from '#sandbox/core/visits';
import { formation, heroesOf } from './roster';
import { strengthen, tellHeroes } from './strength';

interface Summoner extends Required<RaisedSummoner> {
  dermaCode: number;
  /** The skins beside the first one. */
  dermas: number[];
  /** Codes by slot, 0 for an empty one. */
  battleSkills: number[];
}

/** About so often does the campaign pay a point of destiny. */
const STAGES_A_POINT = 10;

/** The player's leader. */
export const summonerOf = statePart('summoner', ({ origin }): Summoner => {
  const battleSkills = Array.from({ length: SUMMONER_SKILLS }, () => 0);
  const destiny = Math.min(SummonerUtils.getDestinyPath().length, Math.floor(origin.stage / STAGES_A_POINT));
  const start = { level: origin.stage, sectionLevel: 0, destiny, dermaCode: 0, dermas: [], battleSkills };
  learn(battleSkills, SummonerUtils.getLearntSkills(start));
  // Who has come that far has raised him, too.
  while (start.level > SummonerUtils.getMaxLevel(start.sectionLevel) && SummonerUtils.isUpSectionLevel(start))
    start.sectionLevel++;
  return { ...start, level: Math.min(start.level, SummonerUtils.getMaxLevel(start.sectionLevel)) };
});

/** Once there were more ranks: whoever stood above the last one stands on it now. */
onVisit('arrears', (player) => {
  for (const raised of [summonerOf(player), ...heroesOf(player)])
    raised.sectionLevel = Math.min(raised.sectionLevel, HeroSectionLO.store.length - 1);
});

/** What he has, his pack has, too: whatever he wears, all his skins count. */
strengthen((player) => {
  const summoner = summonerOf(player);
  const skins = summoner.dermas.map((code) => Json.parse(SummonerDermaLO.get(code)?.attr) ?? []);
  return { attributes: [...SummonerUtils.getAttributes(summoner), ...skins] };
});

/** Neither heroes nor their equipment come further than his section. */
export const leaderLimit = (player: Player): number => SummonerUtils.getMaxLevel(summonerOf(player).sectionLevel);

/** New skills take the first free slots. */
export function learn(battleSkills: number[], codes: readonly number[]): void {
  for (const code of codes) {
    const free = battleSkills.indexOf(0);
    if (free >= 0) battleSkills[free] = code;
  }
}

/** As the client gets him. */
export function leaderRecord(player: Player) {
  const { level, sectionLevel, destiny, dermaCode, battleSkills } = summonerOf(player);
  const slots = battleSkills.map((code, i): [number, number] => [i + 1, code]);
  return { level, sectionLevel, destiny, dermaCode, battleSkills: slots };
}

/** Called when he has become stronger, or wears something else. */
export const tellPack = (player: Player): void => tellHeroes(player, formation(player));
