import { dayOf } from '#define/days';
import { HOUR, MINUTE } from '#define/Time';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { FriendPetIdentity_Friend_Enum as Role } from '#proxy/FriendProto';
import { delayedJob } from '#sandbox/core/JobScheduler';
import type { Player } from '#sandbox/core/Player';
import { onPlayerEvent } from '#sandbox/core/playerEvents';
import { seededRandom } from '#sandbox/core/robots';
import { playerState } from '#sandbox/core/State';
import type { World } from '#sandbox/core/World';
import { robotsNear } from '../friends/robotsNear';
import { sizeMadeTeams } from '../teams/fighters';
import { strengthForPets } from './candidates';
import { fightFor, guestTroubleOf } from './fights';
import { onEmployment } from './masters';
import { playByItself } from './plays';
import { masterOf, petsOf } from './stays';

/** Robots use three to five heroes here, so that some of them are easy to beat. */
sizeMadeTeams(Module.FriendPet, ({ id }) => 3 + seededRandom(id, 0, 'petTeam').below(3));

const state = playerState('petRaids', () => ({ hasHadPets: false, day: 0 }));

/**
 * Schedules two attacks by robots per day on players who have had a pet: one tries to catch the player, the other to
 * take a pet away.
 */
function planDay(player: Player): void {
  const own = state(player);
  const { world, id, now } = player;
  const day = dayOf(now);
  if (player.isRobot || !own.hasHadPets || own.day === day) return;
  own.day = day;
  const luck = seededRandom(id, day, 'petRaids');
  catches.schedule(world, id, now + HOUR + luck.below(2 * HOUR));
  lures.schedule(world, id, now + 4 * HOUR + luck.below(4 * HOUR));
}

onPlayerEvent('dayStart', planDay);

/** Strength of attacking robots, relative to the defender's. */
const STRENGTH = 1.25;

function raiderFor(guest: Player, defender: Player): Player | undefined {
  const wanted = strengthForPets(defender) * STRENGTH;
  const distance = (raider: Player) => Math.abs(Math.log(strengthForPets(raider) / wanted));
  return robotsNear(defender)
    .slice(0, 60)
    .filter((raider) => raider !== guest && raider !== masterOf(defender) && !guestTroubleOf(raider, guest))
    .sort((a, b) => distance(a) - distance(b))[0];
}

const catches = delayedJob('petIsWanted', (world, playerId: number) => {
  const player = world.findPlayer(playerId);
  const raider = masterOf(player) ? undefined : raiderFor(player, player);
  if (raider) fightFor(player, raider);
});

/** Only pets that are robots are taken away, not real players. */
const lures = delayedJob('petsAreWanted', (world, playerId: number) => {
  const master = world.findPlayer(playerId);
  const pet = petsOf(master).find(({ isRobot }) => isRobot);
  const raider = pet && raiderFor(pet, master);
  if (raider) fightFor(pet, raider);
});

/** Schedules the next interaction of a robot with the real player who is its pet or master. */
function planPlay(world: World, petId: number, wait: number): void {
  const luck = seededRandom(petId, world.now, 'petPlays');
  plays.schedule(world, petId, world.now + wait + luck.below(wait));
}

const plays = delayedJob('petPlays', (world, petId: number) => {
  const pet = world.findPlayer(petId);
  const master = masterOf(pet);
  if (!master || master.isRobot === pet.isRobot) return;
  const luck = seededRandom(petId, world.now, 'petPlay').next();
  if (pet.isRobot) playByItself(pet, master, Role.Pet, luck);
  else playByItself(master, pet, Role.Master, luck);
  planPlay(world, petId, 5 * HOUR);
});

onEmployment((master, pet) => {
  state(master).hasHadPets ||= !master.isRobot;
  planDay(master);
  if (master.isRobot !== pet.isRobot) planPlay(pet.world, pet.id, 20 * MINUTE);
});
