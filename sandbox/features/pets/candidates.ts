import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { FriendPetIdentity_Friend_Enum as Role } from '#proxy/FriendProto';
import { isOnline } from '#sandbox/common/presence';
import type { Player } from '#sandbox/core/Player';
import { playerState } from '#sandbox/core/State';
import { robotsNear } from '../friends/robotsNear';
import { strengthOfTeam } from '../heroes/strength';
import { baseInfoOf } from '../player/baseInfo';
import { fightersFor } from '../teams/fighters';
import { guestTroubleOf } from './fights';
import { masterOf, petsOf, roleOf } from './stays';

/** Maximum number of real players in the list. */
const REAL = 3;
/**
 * Strengths of the robots in the list, relative to the player's. The first is easily beaten, the last is stronger than
 * the player.
 */
const SHARES = [0.7, 0.77, 0.85, 0.95, 1.15];
/** Penalty for a robot with another role than wanted, as a difference in relative strength. */
const OTHER_ROLE = 0.15;
const ROLES = [Role.Tourist, Role.Pet, Role.Master];
/** Number of robots at a similar stage from which the list is drawn. */
const NEAR = 60;
/** Number of draws after which the same robots can appear again. */
const PAGES = 3;

const state = playerState('petCandidates', () => ({ page: 0, ids: [] as number[] }));

/** Strength of the player's team for catching pets. */
export const strengthForPets = (player: Player): number => strengthOfTeam(fightersFor(player, Module.FriendPet));

/**
 * Strength that the player has to beat to catch `target`, relative to the player's own. A pet is defended by its
 * master.
 */
const shareOf = (player: Player, guest: Player): number =>
  strengthForPets(masterOf(guest) ?? guest) / strengthForPets(player);

/**
 * Draws a new list of players who can be caught: real players first, then robots of all roles. It differs from the last
 * list if possible.
 */
export function drawCandidates(player: Player): void {
  const { page } = state(player);
  const real = turn(realOnes(player), page * REAL).slice(0, REAL);
  const guests = robotsNear(player)
    .slice(0, NEAR)
    .filter((guest) => !guestTroubleOf(player, guest))
    .map((guest) => ({ guest, role: roleOf(guest), share: shareOf(player, guest) }));
  const ids = real.map(({ id }) => id);
  for (const [place, wanted] of SHARES.entries()) {
    // Each real player replaces a robot, but never the weakest one.
    if (place > 0 && place <= real.length) continue;
    const role = ROLES[(place + page) % ROLES.length];
    const distance = (each: (typeof guests)[number]) =>
      Math.abs(each.share - wanted) + (each.role === role ? 0 : OTHER_ROLE);
    const pool = guests.filter(({ guest }) => !ids.includes(guest.id)).sort((a, b) => distance(a) - distance(b));
    const choice = pool[page % PAGES] ?? pool[0];
    if (choice) ids.push(choice.guest.id);
  }
  Object.assign(state(player), { page: page + 1, ids });
}

function realOnes(player: Player): Player[] {
  const { world } = player;
  const others = world.accounts.playerIds.map((id) => world.findPlayer(id));
  const guests = others.filter((guest) => !guestTroubleOf(player, guest));
  return [...guests.filter(isOnline), ...guests.filter((guest) => !isOnline(guest))];
}

const turn = <T>(list: readonly T[], by: number): T[] => {
  const first = list.length ? by % list.length : 0;
  return [...list.slice(first), ...list.slice(0, first)];
};

/** The players in the current list, with their present data. */
export function candidatesOf(player: Player) {
  return state(player).ids.map((id) => {
    const guest = player.world.findPlayer(id);
    const master = masterOf(guest);
    return {
      playerInfo: baseInfoOf(guest, Module.FriendPet),
      identity: roleOf(guest),
      masterInfo: master && baseInfoOf(master, Module.FriendPet),
      petNum: petsOf(guest).length,
    };
  });
}
