/*
 * Runs the pet feature against a game server kept in memory. Most tests send protocol requests
 * through clients and compare the answers, pushes and food amounts. They share `now` and `server`,
 * which are replaced before each test, and move time on with `passTime`. Two tests play a campaign
 * instead and use the world and clock that come with it, so `passTime` has no effect on them. Hero
 * levels are set far apart to decide who wins a fight, and campaign stages decide the pay and who
 * is near enough to be caught.
 */
import { beforeEach, expect, test } from 'vitest';
import { HOUR } from '#define/Time';
import type { MessageClass, MessageIn, MessageOut } from '#extension/socket/ProtoModule';
import { SBattleInfoP_Battle_S2C } from '#proxy/BattleProto';
import * as Pets from '#proxy/FriendPetProto';
import {
  FriendPetWorkEndReason_Friend_Enum as Reason,
  FriendPetIdentity_Friend_Enum as Role,
} from '#proxy/FriendProto';
import { JoinMailBlackList_Mail_C2S } from '#proxy/MailProto';
import {
  GetPublicPlayerMaster_PlayerInfo_C2S,
  type GetPublicPlayerMasterR_PlayerInfo_S2C,
} from '#proxy/PlayerInfoProto';
import {
  CAPTURE_PROTECTION_TIME,
  calculateWorkEarnings,
  MAX_DAILY_PAID_LIKES,
  MAX_WORK_TIME,
  PET_STAY_TIME,
  petWorkPay,
} from '#rules/friend/petCount';
import { amountOf, grant } from '#sandbox/common/trade';
import { handleSignIn } from '#sandbox/core/playerEvents';
import { MemoryStore } from '#sandbox/core/Store';
import { PetError } from '#sandbox/errors/friendPet';
import { ShopError } from '#sandbox/errors/shop';
import { GameServer } from '#sandbox/GameServer';
import { ProtocolClient } from '#test/harness/ProtocolClient';
import { playCampaign } from '#test/harness/playCampaign';
import { withSeed } from '#test/harness/randomSeed';
import { campaignState } from '../campaign/campaignState';
import { collectPot } from '../campaign/pot';
import { advanceToStage } from '../campaign/stages';
import { befriend } from '../friends/friendships';
import { robotsByStageDistance } from '../friends/robotsByStageDistance';
import { heroesOf } from '../heroes/rosterOf';
import { openAccount } from '../login/login';
import { candidatesOf, drawCandidates } from './candidates';
import { dailyAttemptsOf } from './dailyAttempts';
import { catchPet } from './fights';
import { assignPet, unseenTakenPet } from './masters';
import { masterOf } from './petStays';
import { claimFinishedWork, finishedWorkOf } from './work';

/**
 * `err` is read next to the message's own fields, so accepted and refused requests can be checked
 * in the same way. It is undefined if the request was accepted.
 */
type Answer<C extends MessageClass> = MessageIn<C> & { err?: number };

/**
 * Game time in epoch seconds. The server's clock reads this variable at each call and converts it
 * to milliseconds, so a new value takes effect at once.
 */
let now: number;
let server: GameServer;

beforeEach(() => {
  now = Date.UTC(2026, 0, 5, 1) / 1000;
  server = new GameServer({ store: new MemoryStore(), clock: () => now * 1000, log: () => {} });
});

/**
 * Levels are set after the stage is reached, so they apply to the heroes that the player has by
 * then. Tests that compare pay rely on the default stage of 40, because `workPay` assumes it.
 */
function createClient(name: string, level = 40, stage = 40): ProtocolClient {
  const { world } = server;
  const player = world.transact(() => openAccount(world, 1, name));
  const client = new ProtocolClient(server, player);
  inTransaction(() => advanceToStage(player, stage));
  setHeroLevels(client, level);
  return client;
}

const setHeroLevels = ({ player }: ProtocolClient, level: number) =>
  inTransaction(() => {
    for (const hero of heroesOf(player)) hero.level = level;
  });

/**
 * The clock must move before the tick, so that jobs that have become due, such as the end of a
 * pet's stay, run at the new time. The whole period passes in one jump.
 */
function passTime(seconds: number): void {
  now += seconds;
  server.tick();
}

/**
 * Gives tests direct access to the server's state. Despite the parameter's name, it is used for
 * changes as well as for reading.
 */
const inTransaction = <T>(readRecords: () => T): T => server.world.transact(readRecords);
/**
 * The casts let tests write messages as plain objects. The compiler therefore doesn't check their
 * fields against the request class.
 */
const ask = <R extends MessageClass>(client: ProtocolClient, request: MessageClass, message: object) =>
  client.ask(request, message as MessageOut<MessageClass>) as Answer<R>;
const petInfoOf = (client: ProtocolClient) =>
  ask<typeof Pets.GetFriendPetInfoR_FriendPet_S2C>(client, Pets.GetFriendPetInfo_FriendPet_C2S, {});
const idOf = ({ player }: ProtocolClient) => player.id;
/**
 * Requests to catch `target`. `masterId` is the id of the master that the client expects, by default the actual one.
 */
const requestCatch = (
  client: ProtocolClient,
  target: ProtocolClient,
  masterId = inTransaction(() => masterOf(target.player)?.id),
) =>
  ask<typeof Pets.CatchPetR_FriendPet_S2C>(client, Pets.CatchPet_FriendPet_C2S, { playerId: idOf(target), masterId });
const collectPay = (client: ProtocolClient, pet: ProtocolClient) =>
  ask<typeof Pets.GetCurWorkRewardsR_FriendPet_S2C>(client, Pets.GetCurWorkRewards_FriendPet_C2S, {
    petIds: [idOf(pet)],
  });
const interact = (client: ProtocolClient, partner: ProtocolClient, id: number) =>
  ask<typeof Pets.InteractR_FriendPet_S2C>(client, Pets.Interact_FriendPet_C2S, { playerId: idOf(partner), id });
const fightOwnMaster = (client: ProtocolClient) => ask(client, Pets.Rebel_FriendPet_C2S, {}).err;
/**
 * `petWorkPay(0)` is needed only for the type and code of the food entity. Its amount plays no
 * part.
 */
const foodOf = ({ player }: ProtocolClient) =>
  inTransaction(() => amountOf(player, petWorkPay(0)[0], petWorkPay(0)[1]));
/**
 * Pay for one unbroken period of work that ends now. It fits only pets that were at stage 40 when
 * their master got them, since the stage is fixed at that time.
 */
const workPay = (seconds: number) => calculateWorkEarnings({ stage: 40, lGotRewardDt: now - seconds }, now);

test('a pet works, both players interact, a friend frees the pet, and pet and master each get the same pay once', () => {
  // The levels fix the outcome of the fights: ann (60) beats bob (5), and cid (90) beats ann.
  const [ann, bob, cid] = [createClient('ann', 60), createClient('bob', 5), createClient('cid', 90)];
  expect(requestCatch(ann, bob)).toMatchObject({ powerInfo: { power: 2 }, timesInfo: { catchTimes: 4 } });
  expect(petInfoOf(ann).petInfos).toMatchObject([{ baseInfo: { playerId: idOf(bob) }, stage: 40 }]);
  expect(bob.receivedPushes(Pets.MasterChangeP_FriendPet_S2C)).toMatchObject([
    { master: { baseInfo: { playerId: idOf(ann) } } },
  ]);

  // Ann gives her pet bob a treat, and bob plays a prank on ann. Both players see both events.
  expect([interact(ann, bob, 1).err, interact(bob, ann, 5).err, interact(ann, bob, 5).err]).toEqual([
    undefined,
    undefined,
    PetError.OtherRole,
  ]);
  // Ann's first interaction set `masterPlayedDt` to the current time, and the clock hasn't moved
  // since. Her refused attempt with interaction 5 left no trace.
  expect(interact(ann, bob, 1).err).toBe(PetError.TooEarly);
  for (const client of [ann, bob]) {
    const { records } = ask<typeof Pets.GetRecordsR_FriendPet_S2C>(client, Pets.GetRecords_FriendPet_C2S, {});
    // Newest first: bob's prank, ann's treat, and the earlier catch, which has no interaction id.
    expect(records?.map(({ id }) => id)).toEqual([5, 1, undefined]);
  }

  // Read after the interactions, because their rewards can contain food and would distort the
  // comparison.
  const foodBefore = [ann, bob].map(foodOf);
  passTime(HOUR);
  expect(collectPay(ann, bob).err).toBeUndefined();
  expect(collectPay(ann, bob).err).toBe(PetError.NothingEarned);
  expect(foodOf(ann) - foodBefore[0]).toBe(workPay(HOUR));
  // The hour has just been collected, so nothing is due. The amount shown comes entirely from
  // `given`, which proves that collecting doesn't reset it.
  expect(
    ask<typeof GetPublicPlayerMasterR_PlayerInfo_S2C>(cid, GetPublicPlayerMaster_PlayerInfo_C2S, {
      playerId: idOf(bob),
    }),
  ).toMatchObject({
    identity: Role.Pet,
    gives: [{ num: workPay(HOUR) }],
  });

  // The request is accepted, but bob loses the fight at level 5, so he still has his master
  // afterwards.
  expect(fightOwnMaster(bob)).toBeUndefined();
  expect(petInfoOf(bob).master).toBeDefined();
  const askForHelp = () => ask(bob, Pets.AskForHelp_FriendPet_C2S, { playerId: idOf(cid) }).err;
  expect(askForHelp()).toBe(PetError.NoFriend);
  inTransaction(() => befriend(bob.player, cid.player));
  // This second hour stays uncollected, so that ann still has something to receive when the work
  // ends.
  passTime(HOUR);
  expect(askForHelp()).toBeUndefined();
  // The first result is bob's lost rebellion, the second is the fight that cid wins for him.
  expect(bob.receivedPushes(SBattleInfoP_Battle_S2C).map(({ result }) => result)).toEqual([2, 1]);
  expect([petInfoOf(bob).master, petInfoOf(ann).petInfos]).toEqual([undefined, undefined]);

  const foodAfterPayment = [ann, bob].map((client) => {
    const { workInfos } = petInfoOf(client);
    const { uuid, reason } = workInfos!.get(0)!;
    expect([workInfos!.length, reason]).toEqual([1, Reason.AskHelp]);
    // Claiming removes the finished work, so the second claim with the same uuid finds nothing.
    const collectWorkReward = () => ask(client, Pets.GetWorkRewards_FriendPet_C2S, { uuids: [uuid] }).err;
    expect([collectWorkReward(), collectWorkReward()]).toEqual([undefined, PetError.NoSuchWork]);
    return foodOf(client);
  });
  // Ann got one hour's pay from `collectPay` and one from the finished work. Bob got nothing along
  // the way and receives both hours at the end.
  expect(foodAfterPayment).toEqual([foodBefore[0] + 2 * workPay(HOUR), foodBefore[1] + 2 * workPay(HOUR)]);

  // Bob has just been freed, so he can't be caught for a while. After that time, ann and bob become each other's pets.
  expect(requestCatch(ann, bob).err).toBe(PetError.Resting);
  passTime(CAPTURE_PROTECTION_TIME);
  requestCatch(ann, bob);
  // Raises bob above ann's level 60, so that he can catch his own master. Stays are stored by the
  // pet's id, so the two stays don't overwrite each other.
  setHeroLevels(bob, 99);
  requestCatch(bob, ann);
  expect([petInfoOf(ann), petInfoOf(bob)]).toMatchObject([
    { master: { baseInfo: { playerId: idOf(bob) } }, petInfos: [{ baseInfo: { playerId: idOf(bob) } }] },
    { master: { baseInfo: { playerId: idOf(ann) } }, petInfos: [{ baseInfo: { playerId: idOf(ann) } }] },
  ]);
});

/**
 * Each function runs one hour after ann has caught bob. That is why `WorkEnd` waits an hour less
 * than the full stay. `Release` occurs twice, since blocking the master ends the work for the same
 * reason as being released.
 */
const WAYS_TO_END_WORK: readonly (readonly [
  Reason,
  end: (ann: ProtocolClient, bob: ProtocolClient, cid: ProtocolClient) => unknown,
])[] = [
  [Reason.WorkEnd, () => passTime(PET_STAY_TIME - HOUR)],
  [Reason.Release, (ann, bob) => ask(ann, Pets.ReleasePet_FriendPet_C2S, { playerId: idOf(bob) })],
  [Reason.Release, (ann, bob) => ask(bob, JoinMailBlackList_Mail_C2S, { playerId: idOf(ann) })],
  [
    Reason.Rebel,
    (_ann, bob) => {
      setHeroLevels(bob, 99);
      fightOwnMaster(bob);
    },
  ],
  [Reason.CatchPet, (_ann, bob, cid) => requestCatch(cid, bob)],
];

test.each(WAYS_TO_END_WORK)(
  '%i: master and pet both see why the work ended, and keep what they have earned',
  (reason, endWork) => {
    const [ann, bob, cid] = [createClient('ann', 60), createClient('bob', 5), createClient('cid', 90)];
    requestCatch(ann, bob);
    const start = now;
    passTime(HOUR);
    endWork(ann, bob, cid);
    const isOver = reason !== Reason.CatchPet;
    // Uncollected work is paid for at most `MAX_WORK_TIME`. This matters for `WorkEnd`, where the
    // whole stay has passed; in the other cases one hour is paid.
    const num = workPay(Math.min(MAX_WORK_TIME, now - start));
    expect(petInfoOf(ann).workInfos).toMatchObject([
      { identity: Role.Master, reason, startDt: start, endDt: now, rewards: [{ num }] },
    ]);
    const petWorkInfo = { identity: Role.Pet, reason, rewards: [{ num }] };
    // When cid takes bob over, only ann's part is finished. Bob's own pay keeps growing in
    // `earned`, so he has no finished work yet.
    expect([...(petInfoOf(bob).workInfos ?? [])]).toMatchObject(isOver ? [petWorkInfo] : []);
    expect(requestCatch(cid, bob).err).toBe(isOver ? PetError.Resting : PetError.OwnPet);
    if (isOver) return;

    // A change of master doesn't change when the pet's work ends. At the end, the pet gets the pay for its work for
    // both masters.
    expect(petInfoOf(ann).grabbed).toMatchObject({ baseInfo: { playerId: idOf(cid) }, pet: { playerId: idOf(bob) } });
    // Viewing this list marks the case as seen. Reading the pet info doesn't, as `grabbed` was
    // still there after an earlier `petInfoOf(ann)`.
    expect(ask(ann, Pets.GetRevengeList_FriendPet_C2S, {})).toMatchObject({ revengeInfos: [{ dt: now }] });
    expect(petInfoOf(ann).grabbed).toBeUndefined();
    // The stay is counted from the first catch, so an hour less than the full stay remains under
    // cid.
    passTime(start + PET_STAY_TIME - now);
    const { workInfos } = petInfoOf(bob);
    // One hour for ann plus `MAX_WORK_TIME` for cid: the limit starts afresh with the new master.
    expect(workInfos).toMatchObject([
      { startDt: start, reason: Reason.WorkEnd, rewards: [{ num: num + workPay(MAX_WORK_TIME) }] },
    ]);
  },
);

test('refuses each impossible action with its own error, and without a cost', () => {
  const [ann, bob, cid, dan] = [
    createClient('ann', 60),
    createClient('bob', 5),
    createClient('cid', 5),
    createClient('dan', 90),
  ];
  // Has the same level as bob, who can be caught, so only the distance between stages 90 and 40
  // explains the refusal.
  const distantClient = createClient('far', 5, 90);
  const setAttempts = (client: ProtocolClient, times: Partial<ReturnType<typeof dailyAttemptsOf>>) =>
    inTransaction(() => void Object.assign(dailyAttemptsOf(client.player), times));
  const askForHelp = (friend: ProtocolClient) =>
    ask(bob, Pets.AskForHelp_FriendPet_C2S, { playerId: idOf(friend) }).err;
  const releasePet = (pet: ProtocolClient) => ask(ann, Pets.ReleasePet_FriendPet_C2S, { playerId: idOf(pet) }).err;
  const buyAttempts = (buyTimes: number, done: number) =>
    ask(ann, Pets.BuyCatchTimes_FriendPet_C2S, { buyTimes, done }).err;

  expect([requestCatch(ann, ann).err, requestCatch(ann, distantClient).err]).toEqual([
    PetError.Oneself,
    PetError.TooFar,
  ]);
  expect([releasePet(bob), fightOwnMaster(bob), interact(ann, bob, 1).err]).toEqual([
    PetError.NoPet,
    PetError.NoMaster,
    PetError.NoPet,
  ]);
  requestCatch(ann, bob);
  // Dan's client still expects bob to have no master, so the request is refused. It uses up no attempt.
  expect(requestCatch(dan, bob, 0).err).toBe(PetError.Changed);
  expect(petInfoOf(dan).timesInfo).toMatchObject({ catchTimes: 5 });
  expect([requestCatch(ann, bob).err, requestCatch(ann, cid).err]).toEqual([PetError.OwnPet, PetError.NoKennel]);
  releasePet(bob);
  // Releasing bob frees the place, but the catch used up power. As the first test shows, 2 is
  // left, which is too little for another catch at once.
  expect(requestCatch(ann, cid).err).toBe(PetError.NoPower);
  setAttempts(ann, { catchTimes: 0 });
  // Ann still lacks power here, so this error also shows that attempts are checked before power.
  expect(requestCatch(ann, cid).err).toBe(PetError.NoTry);
  // `done` is the number of attempts that the client believes it has bought today. After the first
  // purchase, 0 is out of date. With the right number, 1, four more would exceed the daily limit.
  expect([buyAttempts(1, 0), buyAttempts(1, 0), buyAttempts(4, 1), petInfoOf(ann).timesInfo?.catchTimes]).toEqual([
    undefined,
    ShopError.Changed,
    ShopError.NoMoreToday,
    1,
  ]);

  // Bob was released above and is protected until this time has passed.
  passTime(CAPTURE_PROTECTION_TIME);
  requestCatch(dan, bob);
  for (const friend of [cid, dan]) inTransaction(() => befriend(bob.player, friend.player));
  // Cid's help is accepted although he loses to dan at level 5. Bob thus remains a pet, and cid
  // counts as a helper who can't be asked again.
  expect([askForHelp(dan), askForHelp(cid), askForHelp(cid)]).toEqual([
    PetError.MasterHelps,
    undefined,
    PetError.HasHelped,
  ]);
  // `helperIds` is emptied so that cid's request fails for lack of attempts and not because he has
  // helped before.
  setAttempts(bob, { rebelTimes: 0, interactTimes: 0, askHelpTimes: 0, helperIds: [] });
  expect([fightOwnMaster(bob), interact(bob, dan, 5).err, askForHelp(cid)]).toEqual([
    PetError.NoRebellion,
    PetError.NoInteraction,
    PetError.NoHelp,
  ]);
});

test("a new player can catch a pet at once; within a day robots catch the player and take the player's pet away", () => {
  const { player } = playCampaign(45);
  const { world } = player;
  const wait = (hours: number) => {
    // Runs the due jobs after each hour, so that robots act in the course of the period and not
    // only at its end.
    for (let hour = 0; hour < hours; hour++) {
      world.transact(() => world.skipTime(HOUR));
      world.jobs.tick();
    }
  };
  world.transact(() => drawCandidates(player));
  const list = world.transact(() => candidatesOf(player));
  expect(new Set(list.map(({ identity }) => identity)).size).toBe(3);
  const [{ playerInfo, masterInfo }] = list;
  const pet = world.findPlayer(playerInfo.playerId);
  // An expected master id of 0 means that the pet has no master.
  expect(world.transact(() => catchPet(player, pet, masterInfo?.playerId ?? 0)).petInfo).toBeDefined();
  wait(12);
  const state = world.transact(() => ({ master: masterOf(player), grab: unseenTakenPet(player), home: masterOf(pet) }));
  expect(state).toMatchObject({ master: { isRobot: true }, grab: { pet: { playerId: pet.id } } });
  expect(state.home).not.toBe(player);
});

test("being a pet for a day never lowers a player's own income", () => {
  const [progressWithoutMaster, pet] = [false, true].map((isPet) => {
    const { player } = playCampaign(40);
    // Both runs use the same seed and differ only in the assigned master, so a difference in food
    // or stage comes from being a pet.
    const { world } = player;
    if (isPet) world.transact(() => assignPet(robotsByStageDistance(player)[0], player));
    // The visits take place 5, 11, 23 and 25 hours after the start. The work is still going on at
    // the third and has ended by the fourth.
    return withSeed('twins', () =>
      [5, 6, 12, 2].map((hours) => {
        world.transact(() => world.skipTime(hours * HOUR));
        world.jobs.tick();
        return world.transact(() => {
          handleSignIn(player);
          const uuids = finishedWorkOf(player).map(({ uuid }) => uuid);
          // There is finished work to claim only after the stay has ended, so earlier visits bring
          // in just the player's own income.
          if (uuids.length) claimFinishedWork(player, uuids);
          grant(player, collectPot(player));
          return [campaignState(player).sectionId, amountOf(player, petWorkPay(0)[0], petWorkPay(0)[1])];
        });
      }),
    );
  });
  // Equal stages and food up to here show that having a master takes nothing from the pot. The
  // final pay then comes on top.
  expect(pet.slice(0, 3)).toEqual(progressWithoutMaster.slice(0, 3));
  expect(pet[3][0]).toBe(progressWithoutMaster[3][0]);
  expect(pet[3][1]).toBeGreaterThan(progressWithoutMaster[3][1]);
});

test('all players can read interactions and like them, and the first likes of a day are paid', () => {
  const [ann, bob, cid] = [createClient('ann', 60), createClient('bob', 5), createClient('cid', 5)];
  requestCatch(ann, bob);
  interact(bob, ann, 5);
  const readRecords = (client: ProtocolClient) =>
    ask<typeof Pets.GetBroadcastRecordsR_FriendPet_S2C>(client, Pets.GetBroadcastRecords_FriendPet_C2S, {});
  const { records, likeCountInfo } = readRecords(cid);
  // Only one interaction was made here, so the others come from robots.
  expect(records!.length).toBeGreaterThan(10);
  expect(likeCountInfo).toEqual({ likedCount: 0, likeRewardCount: 0, canLike: true });
  const { uuid } = records!.get(0)!;
  const like = (client: ProtocolClient, liked = uuid) =>
    ask<typeof Pets.LikeR_FriendPet_S2C>(client, Pets.Like_FriendPet_C2S, { uuid: liked });
  expect(like(cid)).toMatchObject({
    record: { uuid, likeNum: 1, isLiked: true },
    likeCountInfo: { likeRewardCount: 1 },
  });
  // An interaction belongs to the player who started it, here bob. Ann was merely its target, so
  // she may like it.
  expect([like(cid).err, like(bob).err, like(ann).err]).toEqual([PetError.HasLiked, PetError.OwnRecord, undefined]);
  // `likedCount` counts likes received, here from cid and ann, while `likeRewardCount` counts the
  // paid likes that a player has given.
  expect(readRecords(bob).likeCountInfo).toMatchObject({ likedCount: 2 });

  const foodBefore = foodOf(cid);
  // The first record is left out because cid has already liked it. Answers are ignored, as the
  // loop only has to use up the paid likes.
  for (const { uuid } of records!.slice(1)) like(cid, uuid);
  const recordsAfterLikes = readRecords(cid);
  expect(recordsAfterLikes.likeCountInfo).toMatchObject({ likeRewardCount: MAX_DAILY_PAID_LIKES, canLike: false });
  // Likes must not change the order of the records.
  expect(recordsAfterLikes.records?.map(({ uuid }) => uuid)).toEqual(records!.map(({ uuid }) => uuid));
  expect(foodOf(cid) - foodBefore).toBeGreaterThan(0);
});
