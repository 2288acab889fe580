import { strengthOf, toDisplayedAttributes } from '#config/growth/attributes';
import { HeroUtils } from '#config/growth/HeroUtils';
import { EquipLO } from '#config/tables/equip';
import { HeroLO } from '#config/tables/hero';
import { Dictionary } from '#extension/collection/Dictionary';
import { toList } from '#extension/collection/List';
import { BagModule } from '#module/bag/BagModule';
import { BattleFormationModule } from '#module/formation/teams/BattleFormationModule';
import { HeroEquipModule } from '#module/gear/HeroEquipModule';
import { HeroModule } from '#module/hero/HeroModule';
import { SummonerModule } from '#module/summoner/SummonerModule';
import { SummonerSkinModule } from '#module/summoner/SummonerSkinModule';
import { WalletModule } from '#module/wallet/WalletModule';
import type { TeamSlot_BattleFormation_S2C } from '#proxy/BattleFormationProto';
import type { Hero_GameDef_S2C } from '#proxy/GameDefProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';

/** Creates a hero as the server would send it. `heroNumber` is the hero's position in `PLAYER_HEROES`, from 1. */
export function createSampleHero(
  heroNumber: number,
  overrides: Partial<Hero_GameDef_S2C> & { star?: number } = {},
): Hero_GameDef_S2C {
  const { star = 1, ...fields } = overrides;
  const code = (410000 + heroNumber) * 100 + star;
  const heroFields = { code, level: 1, sectionLevel: 0, awakeLevel: 0, ...fields };
  const attributes = HeroUtils.getAttributes(heroFields);
  const attr = new Dictionary<number, number>();
  for (const [type, value] of Object.entries(toDisplayedAttributes(attributes))) attr.add(Number(type), value);
  return {
    uuid: `hero-${heroNumber}`,
    starLevel: HeroLO.get(code)?.initStar,
    attr,
    fightCap: strengthOf(attributes),
    ...heroFields,
  };
}

const FORMATION: readonly [kind: number, star: number, level: number, rank: number][] = [
  [30, 8, 136, 8],
  [29, 9, 131, 8],
  [27, 7, 120, 7],
  [19, 10, 112, 7],
  [12, 6, 80, 5],
];

/** Fills the client with sample heroes: five in the formation and others outside it. */
export function createSampleHeroes(): void {
  const fighters = FORMATION.map(([heroNumber, star, level, sectionLevel], i) =>
    createSampleHero(heroNumber, { star, level, sectionLevel, pos: i + 1, awakeLevel: i % 2 }),
  );
  const others = [1, 2, 3, 5, 8, 13, 18, 21, 22, 23, 24, 25, 26, 28, 31, 32].map((heroNumber) =>
    createSampleHero(heroNumber, { star: 1 + (heroNumber % 5), level: 2 * heroNumber, sectionLevel: heroNumber >> 3 }),
  );
  HeroModule.Ins.onGetHeroInfoRequestR({ heroList: [...fighters, ...others] });
  HeroModule.Ins.onGetHeroCommonInfoR({
    info: { dermaList: toList([{ code: 130001 }]), historyList: toList(fighters.map(({ code }) => ({ code }))) },
  });
  const battleSkills = new Dictionary<number, number>();
  for (const [slot, code] of [5001, 5002, 5003].entries()) battleSkills.add(slot + 1, code);
  SummonerSkinModule.Ins.updateSkins([{ code: 100002 }]);
  SummonerModule.Ins.updateSummonerInfo({ level: 128, sectionLevel: 8, destiny: 13, dermaCode: 0, battleSkills });
  WalletModule.Ins.setCurrency(Money.EPropertyTypeGold, 3_864_000);
  WalletModule.Ins.setCurrency(Money.EPropertyTypeDiamond, 3260);
  BagModule.Ins.updateItemInfo([
    ...[101, 102, 103, 104, 105, 106].map((code) => ({ code: 30000000 + code, num: 36 * (code - 100) })),
    ...[201, 202, 203, 204, 205, 206].map((code) => ({ code: 30000000 + code, num: 25 })),
    ...[12, 19, 27, 29, 30].map((heroNumber) => ({ code: 31000000 + heroNumber, num: 86 })),
  ]);
}

/** Sets up a battle team of sample heroes, as the server would send it. */
export function setUpTeam(teamId: number, slots: readonly TeamSlot_BattleFormation_S2C[]): void {
  const heroes = slots.map(({ pos, uuid, partnerUuid }) => {
    const hero = HeroModule.Ins.getHero(uuid)!;
    const { level, sectionLevel } = HeroModule.Ins.getHero(partnerUuid) ?? hero;
    return { ...hero, pos, level, sectionLevel };
  });
  BattleFormationModule.Ins.updateTeam({ teamId, slots: toList(slots), heroes: toList(heroes) });
}

/** Level and section (a range of levels) of each piece of equipment, for heroes in the formation. */
const EQUIP_LEVELS = [
  [102, 5],
  [100, 4],
  [100, 4],
  [98, 4],
];

/** Equips the sample heroes. Returns the id of the first hero in the formation. */
export function equipSampleHeroes(equipLevels: readonly number[][] = EQUIP_LEVELS): string {
  if (!HeroModule.Ins.getHeroInfoRequestDone) createSampleHeroes();
  const equips = HeroModule.Ins.heroList.flatMap(({ uuid: heroUuid, pos }) =>
    EquipLO.store.getKeys().map((code, i) => {
      const [level, sectionLevel] = pos ? equipLevels[i] : [1, 0];
      return { uuid: `${heroUuid}/${code}`, code, heroUuid, level, sectionLevel };
    }),
  );
  HeroEquipModule.Ins.addEquipList(equips);
  return HeroModule.Ins.uuidListOnPos[0];
}
