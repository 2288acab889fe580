/*
 * Works out each hero's equipment when it's asked for instead of storing pieces. equipsOf builds
 * one piece per row of the equipment table and merges in its levels, which come from the stored
 * upgrades or, for a robot, from the hero's level. findEquip searches that same list, while
 * changeEquip and swapEquips write the stored levels first and then push the affected heroes'
 * equipment.
 */
import { HeroEquipUtils } from '#config/growth/gear/HeroEquipUtils';
import { EquipLO } from '#config/tables/equip';
import { EquipListP_Equip_S2C } from '#proxy/EquipProto';
import { batchedPush } from '#sandbox/common/batchedPush';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { playerState } from '#sandbox/core/State';
import { findHero, type Hero, heroesOf } from '../heroes/rosterOf';

export interface Equip {
  uuid: string;
  code: number;
  level: number;
  sectionLevel: number;
  heroUuid: string;
}

type EquipLevels = Pick<Equip, 'level' | 'sectionLevel'>;

/**
 * Levels of upgraded equipment, by hero and equipment code. Equipment that was never upgraded isn't stored, because
 * every hero has the same four pieces from the start.
 */
const upgradedLevels = playerState('equipGrowth', (): Record<string, Record<number, EquipLevels>> => ({}));

const INITIAL_LEVELS: EquipLevels = { level: 1, sectionLevel: 0 };

/**
 * The uuid joins the hero's uuid and the code with a slash. findEquip splits it there to find the
 * hero, so both must keep the same format.
 */
export const equipsOf = (player: Player, hero: Hero): Equip[] =>
  EquipLO.store.getValues().map(({ code }) => ({
    uuid: `${hero.uuid}/${code}`,
    code,
    heroUuid: hero.uuid,
    ...(player.isRobot
      ? robotEquipLevels(code, hero.level)
      : (upgradedLevels(player)[hero.uuid]?.[code] ?? INITIAL_LEVELS)),
  }));

export function findEquip(player: Player, uuid = ''): Equip {
  const hero = findHero(player, uuid.split('/')[0]);
  const equip = equipsOf(player, hero).find((each) => each.uuid === uuid);
  if (!equip) throw new RequestError(ErrorCode.NoSuchGear);
  return equip;
}

export function changeEquip(player: Player, { heroUuid, code }: Equip, levels: EquipLevels): void {
  const heroLevels = upgradedLevels(player)[heroUuid] ?? {};
  // Copies the hero's other entries, so changing one code leaves the rest as they were.
  upgradedLevels(player)[heroUuid] = { ...heroLevels, [code]: levels };
  pushEquips(player, heroUuid);
}

/** Swaps the equipment levels of two heroes. */
export function swapEquips(player: Player, a: Hero, b: Hero): void {
  const allLevels = upgradedLevels(player);
  // Both old values are read before either is replaced. A hero without upgrades passes on an empty
  // record, which equipsOf reads as the initial levels.
  [allLevels[a.uuid], allLevels[b.uuid]] = [allLevels[b.uuid] ?? {}, allLevels[a.uuid] ?? {}];
  pushEquips(player, a.uuid, b.uuid);
}

const pushChangedEquips = batchedPush((player, heroUuids) => {
  const heroes = heroesOf(player).filter(({ uuid }) => heroUuids.includes(uuid));
  player.client?.push(EquipListP_Equip_S2C, { equipList: heroes.flatMap((hero) => equipsOf(player, hero)) });
});

export const pushEquips = (player: Player, ...heroUuids: string[]): void => pushChangedEquips(player, heroUuids);

/** Returns the equipment level of a robot's hero, which depends on the hero's level. */
function robotEquipLevels(code: number, level: number): EquipLevels {
  let sectionLevel = 0;
  // Climbs one section at a time. If sections 0 and 1 can be left at this level but section 2
  // can't, the result is 2.
  while (HeroEquipUtils.isUpSectionLevel({ code, level, sectionLevel })) sectionLevel++;
  return { level, sectionLevel };
}
