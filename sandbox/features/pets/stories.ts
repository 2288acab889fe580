import { FriendPetInteractLO } from '#config/tables/friend';
import { dayOf } from '#define/days';
import { HOUR, MINUTE } from '#define/Time';
import { FriendPetIdentity_Friend_Enum as Role } from '#proxy/FriendProto';
import { DAILY_PAID_LIKES } from '#rules/friend/pets';
import { grant, type Reward } from '#sandbox/common/trade';
import { delayedJob } from '#sandbox/core/JobScheduler';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { robotIds, seededRandom } from '#sandbox/core/robots';
import { playerState, worldState } from '#sandbox/core/State';
import type { World } from '#sandbox/core/World';
import { PetError } from '#sandbox/errors/friendPet';
import { foodOf } from '../campaign/pot';
import { broadcast } from '../chat/broadcast';
import { baseInfoOf } from '../player/baseInfo';
import { profile } from '../player/playerInfo';
import { madePairs } from './robotStays';
import { todayOf } from './today';

/** A published interaction, which all players can read and like. */
interface Story {
  readonly uuid: string;
  readonly dt: number;
  readonly id: number;
  readonly pet: number;
  readonly master: number;
  readonly likers: readonly number[];
}

const KEPT = 50;
/** Maximum number of players who are named for liking an interaction. */
const NAMED = 5;
/** Number of hours for which interactions between robots are shown. There is one each hour. */
const HOURS = 18;
/** Maximum number of robots that like a real player's interaction. */
const MADE_LIKES = 3;

/** Published interactions in which real players are involved, or which they have liked. */
const kept = worldState('petStories', () => ({ list: [] as Story[], last: 0 }));
/** Number of likes for the player's actions, over all time. */
const likes = playerState('petLikes', () => ({ num: 0 }));

const actorOf = ({ id, master, pet }: Story): number =>
  FriendPetInteractLO.get(id)?.type === Role.Master ? master : pet;

/** All published interactions that can be read now, newest first. */
function storiesOf(world: World): Story[] {
  const own = kept(world).list;
  const hour = Math.floor(world.now / HOUR);
  const made = Array.from({ length: HOURS }, (_, i) => madeStory(world, hour - i)).flatMap((story) => story ?? []);
  const others = made.filter(({ uuid, dt }) => dt <= world.now && !own.some((story) => story.uuid === uuid));
  return [...own, ...others].sort((a, b) => b.dt - a.dt).slice(0, KEPT);
}

function madeStory(world: World, hour: number): Story | undefined {
  const luck = seededRandom(0, hour, 'petStory');
  const dt = hour * HOUR + luck.below(HOUR);
  const pairs = madePairs(world, dayOf(dt));
  const rows = FriendPetInteractLO.store.getValues().filter(({ broadcastType }) => broadcastType);
  if (!pairs.length || !rows.length) return undefined;
  const [master, pet] = pairs[luck.below(pairs.length)];
  const likers = Array.from(
    { length: luck.below(NAMED) },
    (_, i) => robotIds[(luck.below(50) + i * 50) % robotIds.length],
  );
  return { uuid: `made${hour}`, dt, id: rows[luck.below(rows.length)].id, master, pet, likers };
}

const put = (world: World, story: Story): void => {
  const all = kept(world);
  all.list = [story, ...all.list.filter(({ uuid }) => uuid !== story.uuid)].sort((a, b) => b.dt - a.dt).slice(0, KEPT);
};

/** Publishes an interaction for all players. Actions of real players are also announced in the chat. */
export function publish(actor: Player, story: Pick<Story, 'id' | 'pet' | 'master'>): void {
  const { world, now } = actor;
  const { broadcastType = 0 } = FriendPetInteractLO.get(story.id) ?? {};
  if (!broadcastType) return;
  const uuid = `${++kept(world).last}`;
  put(world, { ...story, uuid, dt: now, likers: [] });
  if (actor.isRobot) return;
  const partner = world.findPlayer(actor.id === story.pet ? story.master : story.pet);
  broadcast(actor, broadcastType, profile(partner).name);
  robotLikesStory.schedule(world, uuid, now + 5 * MINUTE);
}

/** Lets a random robot like a real player's interaction, and schedules the next like. */
const robotLikesStory = delayedJob('petStoryIsRead', (world, uuid: string) => {
  const story = kept(world).list.find((each) => each.uuid === uuid);
  if (!story) return;
  const luck = seededRandom(story.likers.length, world.now, 'likes');
  const reader = robotIds[luck.below(robotIds.length)];
  if (!story.likers.includes(reader)) addLike(world, story, reader);
  if (story.likers.length + 1 < MADE_LIKES) robotLikesStory.schedule(world, uuid, world.now + luck.below(HOUR));
});

function addLike(world: World, story: Story, playerId: number): Story {
  const liked = { ...story, likers: [...story.likers, playerId] };
  put(world, liked);
  const actor = world.findPlayer(actorOf(story));
  if (!actor.isRobot) likes(actor).num++;
  return liked;
}

const toMessage = ({ world, id }: Player, { likers, pet, master, ...story }: Story) => ({
  ...story,
  pet: baseInfoOf(world.findPlayer(pet)),
  master: baseInfoOf(world.findPlayer(master)),
  likers: likers.slice(0, NAMED).map((liker) => profile(world.findPlayer(liker)).name),
  likeNum: likers.length,
  isLiked: likers.includes(id),
});

export const readStories = (player: Player) => storiesOf(player.world).map((story) => toMessage(player, story));

const mayLike = (player: Player, story: Story): boolean =>
  actorOf(story) !== player.id && !story.likers.includes(player.id);

export function likesOf(player: Player) {
  const { paidLikes } = todayOf(player);
  const canLike = paidLikes < DAILY_PAID_LIKES && storiesOf(player.world).some((story) => mayLike(player, story));
  return { likedCount: likes(player).num, likeRewardCount: paidLikes, canLike };
}

/**
 * Likes a published interaction. The first likes of a day are rewarded with the food that the pot makes in a minute.
 */
export function like(player: Player, uuid: string) {
  const story = storiesOf(player.world).find((each) => each.uuid === uuid);
  if (!story) throw new RequestError(PetError.NoRecord);
  if (actorOf(story) === player.id) throw new RequestError(PetError.OwnRecord);
  if (!mayLike(player, story)) throw new RequestError(PetError.HasLiked);
  const record = toMessage(player, addLike(player.world, story, player.id));
  const today = todayOf(player);
  let clientReward: Reward | undefined;
  if (today.paidLikes < DAILY_PAID_LIKES) {
    today.paidLikes++;
    clientReward = grant(player, foodOf(player, MINUTE));
  }
  return { record, clientReward, likeCountInfo: likesOf(player) };
}
