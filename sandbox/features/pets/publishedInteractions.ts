import { FriendPetInteractLO } from '#config/tables/friend';
import { dayOf } from '#define/days';
import { HOUR, MINUTE } from '#define/Time';
import { FriendPetIdentity_Friend_Enum as Role } from '#proxy/FriendProto';
import { MAX_DAILY_PAID_LIKES } from '#rules/friend/petCount';
import { grant, type Reward } from '#sandbox/common/trade';
import { delayedJob } from '#sandbox/core/JobScheduler';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { robotIds, seededRandom } from '#sandbox/core/robots';
import { playerState, worldState } from '#sandbox/core/State';
import type { World } from '#sandbox/core/World';
import { PetError } from '#sandbox/errors/friendPet';
import { foodIncomeOf } from '../campaign/pot';
import { broadcast } from '../chat/broadcast';
import { baseInfoOf } from '../player/baseInfo';
import { profileOf } from '../player/toPlayerInfo';
import { dailyAttemptsOf } from './dailyAttempts';
import { getRobotPairsOn } from './robotPairs';

/** A published interaction, which all players can read and like. */
interface PublishedInteraction {
  readonly uuid: string;
  readonly dt: number;
  readonly id: number;
  readonly pet: number;
  readonly master: number;
  readonly likers: readonly number[];
}

const MAX_INTERACTIONS = 50;
/** Maximum number of players who are named for liking an interaction. */
const MAX_NAMED_LIKERS = 5;
/** Number of hours for which interactions between robots are shown. There is one each hour. */
const ROBOT_INTERACTION_HOURS = 18;
/** Maximum number of robots that like a real player's interaction. */
const MAX_ROBOT_LIKES = 3;

/**
 * Published interactions that are stored. Those between two robots are stored only after a real player has liked them.
 */
const interactionState = worldState('petStories', () => ({ list: [] as PublishedInteraction[], last: 0 }));
/** Total number of likes that the player's interactions have ever got. */
const likeState = playerState('petLikes', () => ({ num: 0 }));

const actorOf = ({ id, master, pet }: PublishedInteraction): number =>
  FriendPetInteractLO.get(id)?.type === Role.Master ? master : pet;

/** All published interactions that can be read now, newest first. */
function allInteractions(world: World): PublishedInteraction[] {
  const savedInteractions = interactionState(world).list;
  const hour = Math.floor(world.now / HOUR);
  const robotInteractions = Array.from({ length: ROBOT_INTERACTION_HOURS }, (_, i) =>
    robotInteractionAt(world, hour - i),
  ).flatMap((interaction) => interaction ?? []);
  const unsavedInteractions = robotInteractions.filter(
    ({ uuid, dt }) => dt <= world.now && !savedInteractions.some((interaction) => interaction.uuid === uuid),
  );
  return [...savedInteractions, ...unsavedInteractions].sort((a, b) => b.dt - a.dt).slice(0, MAX_INTERACTIONS);
}

function robotInteractionAt(world: World, hour: number): PublishedInteraction | undefined {
  const random = seededRandom(0, hour, 'petStory');
  const dt = hour * HOUR + random.nextInt(HOUR);
  const pairs = getRobotPairsOn(world, dayOf(dt));
  const rows = FriendPetInteractLO.store.getValues().filter(({ broadcastType }) => broadcastType);
  if (!pairs.length || !rows.length) return undefined;
  const [master, pet] = pairs[random.nextInt(pairs.length)];
  const likers = Array.from(
    { length: random.nextInt(MAX_NAMED_LIKERS) },
    (_, i) => robotIds[(random.nextInt(50) + i * 50) % robotIds.length],
  );
  return { uuid: `made${hour}`, dt, id: rows[random.nextInt(rows.length)].id, master, pet, likers };
}

const saveInteraction = (world: World, interaction: PublishedInteraction): void => {
  const ownState = interactionState(world);
  ownState.list = [interaction, ...ownState.list.filter(({ uuid }) => uuid !== interaction.uuid)]
    .sort((a, b) => b.dt - a.dt)
    .slice(0, MAX_INTERACTIONS);
};

/**
 * Publishes an interaction for all players. If a real player started the interaction, it is also announced in the chat.
 */
export function publishInteraction(
  actor: Player,
  interaction: Pick<PublishedInteraction, 'id' | 'pet' | 'master'>,
): void {
  const { world, now } = actor;
  const { broadcastType = 0 } = FriendPetInteractLO.get(interaction.id) ?? {};
  if (!broadcastType) return;
  const uuid = `${++interactionState(world).last}`;
  saveInteraction(world, { ...interaction, uuid, dt: now, likers: [] });
  if (actor.isRobot) return;
  const partner = world.findPlayer(actor.id === interaction.pet ? interaction.master : interaction.pet);
  broadcast(actor, broadcastType, profileOf(partner).name);
  robotLikeJob.schedule(world, uuid, now + 5 * MINUTE);
}

/** Lets a random robot like a real player's interaction, and schedules the next like. */
const robotLikeJob = delayedJob('petStoryIsRead', (world, uuid: string) => {
  const interaction = interactionState(world).list.find((each) => each.uuid === uuid);
  if (!interaction) return;
  const random = seededRandom(interaction.likers.length, world.now, 'likes');
  const reader = robotIds[random.nextInt(robotIds.length)];
  if (!interaction.likers.includes(reader)) addLike(world, interaction, reader);
  if (interaction.likers.length + 1 < MAX_ROBOT_LIKES)
    robotLikeJob.schedule(world, uuid, world.now + random.nextInt(HOUR));
});

function addLike(world: World, interaction: PublishedInteraction, playerId: number): PublishedInteraction {
  const likedInteraction = { ...interaction, likers: [...interaction.likers, playerId] };
  saveInteraction(world, likedInteraction);
  const actor = world.findPlayer(actorOf(interaction));
  if (!actor.isRobot) likeState(actor).num++;
  return likedInteraction;
}

const toBroadcastRecord = ({ world, id }: Player, { likers, pet, master, ...interaction }: PublishedInteraction) => ({
  ...interaction,
  pet: baseInfoOf(world.findPlayer(pet)),
  master: baseInfoOf(world.findPlayer(master)),
  likers: likers.slice(0, MAX_NAMED_LIKERS).map((liker) => profileOf(world.findPlayer(liker)).name),
  likeNum: likers.length,
  isLiked: likers.includes(id),
});

export const broadcastRecordsFor = (player: Player) =>
  allInteractions(player.world).map((interaction) => toBroadcastRecord(player, interaction));

const canLikeInteraction = (player: Player, interaction: PublishedInteraction): boolean =>
  actorOf(interaction) !== player.id && !interaction.likers.includes(player.id);

export function likeInfoOf(player: Player) {
  const { paidLikes } = dailyAttemptsOf(player);
  const canLike =
    paidLikes < MAX_DAILY_PAID_LIKES &&
    allInteractions(player.world).some((interaction) => canLikeInteraction(player, interaction));
  return { likedCount: likeState(player).num, likeRewardCount: paidLikes, canLike };
}

/**
 * Likes a published interaction. The first likes of a day are rewarded with the food that the pot makes in a minute.
 */
export function likeInteraction(player: Player, uuid: string) {
  const interaction = allInteractions(player.world).find((each) => each.uuid === uuid);
  if (!interaction) throw new RequestError(PetError.NoRecord);
  if (actorOf(interaction) === player.id) throw new RequestError(PetError.OwnRecord);
  if (!canLikeInteraction(player, interaction)) throw new RequestError(PetError.HasLiked);
  const record = toBroadcastRecord(player, addLike(player.world, interaction, player.id));
  const attemptsToday = dailyAttemptsOf(player);
  let clientReward: Reward | undefined;
  if (attemptsToday.paidLikes < MAX_DAILY_PAID_LIKES) {
    attemptsToday.paidLikes++;
    clientReward = grant(player, foodIncomeOf(player, MINUTE));
  }
  return { record, clientReward, likeCountInfo: likeInfoOf(player) };
}
