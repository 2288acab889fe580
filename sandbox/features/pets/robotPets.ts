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
import { robotsByStageDistance } from '../friends/robotsByStageDistance';
import { limitRobotTeams } from '../teams/fighters';
import { petTeamStrengthOf } from './candidates';
import { fightForPet, findTargetObstacle } from './fights';
import { simulateInteraction } from './interactions';
import { onPetAssigned } from './masters';
import { masterOf, petsOf } from './petStays';

/** Limits the teams of robots to three to five heroes in fights for pets, so that some robots are easy to beat. */
limitRobotTeams(Module.FriendPet, ({ id }) => 3 + seededRandom(id, 0, 'petTeam').nextInt(3));

const attackState = playerState('petRaids', () => ({ hasHadPets: false, day: 0 }));

/**
 * Schedules two attacks by robots per day on players who have had a pet: one tries to catch the player, the other to
 * take a pet away.
 */
function scheduleDailyAttacks(player: Player): void {
  const ownState = attackState(player);
  const { world, id, now } = player;
  const day = dayOf(now);
  if (player.isRobot || !ownState.hasHadPets || ownState.day === day) return;
  ownState.day = day;
  const random = seededRandom(id, day, 'petRaids');
  catchPlayerJob.schedule(world, id, now + HOUR + random.nextInt(2 * HOUR));
  takePetJob.schedule(world, id, now + 4 * HOUR + random.nextInt(4 * HOUR));
}

onPlayerEvent('dayStart', scheduleDailyAttacks);

/** Strength of attacking robots, relative to the defender's. */
const ATTACKER_STRENGTH_RATIO = 1.25;

function findAttacker(target: Player, defender: Player): Player | undefined {
  const targetStrength = petTeamStrengthOf(defender) * ATTACKER_STRENGTH_RATIO;
  const strengthDifference = (attacker: Player) => Math.abs(Math.log(petTeamStrengthOf(attacker) / targetStrength));
  return robotsByStageDistance(defender)
    .slice(0, 60)
    .filter(
      (attacker) => attacker !== target && attacker !== masterOf(defender) && !findTargetObstacle(attacker, target),
    )
    .sort((a, b) => strengthDifference(a) - strengthDifference(b))[0];
}

const catchPlayerJob = delayedJob('petIsWanted', (world, playerId: number) => {
  const player = world.findPlayer(playerId);
  const attacker = masterOf(player) ? undefined : findAttacker(player, player);
  if (attacker) fightForPet(player, attacker);
});

/** Lets a robot take one of the player's pets away. Only pets that are robots can be taken, never real players. */
const takePetJob = delayedJob('petsAreWanted', (world, playerId: number) => {
  const master = world.findPlayer(playerId);
  const pet = petsOf(master).find(({ isRobot }) => isRobot);
  const attacker = pet && findAttacker(pet, master);
  if (attacker) fightForPet(pet, attacker);
});

/** Schedules the next interaction of a robot with the real player who is its pet or master. */
function scheduleInteraction(world: World, petId: number, minDelay: number): void {
  const random = seededRandom(petId, world.now, 'petPlays');
  interactionJob.schedule(world, petId, world.now + minDelay + random.nextInt(minDelay));
}

const interactionJob = delayedJob('petPlays', (world, petId: number) => {
  const pet = world.findPlayer(petId);
  const master = masterOf(pet);
  if (!master || master.isRobot === pet.isRobot) return;
  const random = seededRandom(petId, world.now, 'petPlay').next();
  if (pet.isRobot) simulateInteraction(pet, master, Role.Pet, random);
  else simulateInteraction(master, pet, Role.Master, random);
  scheduleInteraction(world, petId, 5 * HOUR);
});

onPetAssigned((master, pet) => {
  attackState(master).hasHadPets ||= !master.isRobot;
  scheduleDailyAttacks(master);
  if (master.isRobot !== pet.isRobot) scheduleInteraction(pet.world, pet.id, 20 * MINUTE);
});
