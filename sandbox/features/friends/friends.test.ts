/*
 * Tests friends, cans and power through the protocol, from the request of a client to its answer
 * and the pushes that others receive. Each test gets a new server with an empty memory store, and
 * time passes only through passTime, so that delays and robot jobs can be tested without waiting.
 * State that no answer shows is read or changed directly, inside a transaction.
 */
import { beforeEach, expect, test } from 'vitest';
import { MINUTE } from '#define/Time';
import type { MessageIn } from '#extension/socket/ProtoModule';
import { SBattleInfoP_Battle_S2C } from '#proxy/BattleProto';
import * as Friend from '#proxy/FriendProto';
import { getCanDuration } from '#rules/friend/cans';
import type { Player } from '#sandbox/core/Player';
import { handleSignIn } from '#sandbox/core/playerEvents';
import { MemoryStore } from '#sandbox/core/Store';
import { FriendError } from '#sandbox/errors/friend';
import { ShopError } from '#sandbox/errors/shop';
import { GameServer } from '#sandbox/GameServer';
import { ProtocolClient } from '#test/harness/ProtocolClient';
import { advanceToStage } from '../campaign/stages';
import { formationOf, heroesOf } from '../heroes/rosterOf';
import { openAccount } from '../login/login';
import { petCanOf } from './cans';
import { powerOf } from './power';

let now: number;
let server: GameServer;

beforeEach(() => {
  now = Date.UTC(2026, 0, 5, 1) / 1000;
  // The server's clock is in milliseconds, but `now` is in seconds. The function reads `now` on
  // each call, so changing the variable is enough to move the time.
  server = new GameServer({ store: new MemoryStore(), clock: () => now * 1000, log: () => {} });
});

/**
 * Opens an account and brings it to a stage. The default stage is far enough for cans, while stage
 * 10 is still too early. `level` applies to all heroes and decides who wins a fight.
 */
function createClient(name: string, stage = 21, level = 1): ProtocolClient {
  const { world } = server;
  const player = world.transact(() => openAccount(world, 1, name));
  const client = new ProtocolClient(server, player);
  world.transact(() => {
    handleSignIn(player);
    advanceToStage(player, stage);
    for (const hero of heroesOf(player)) hero.level = level;
  });
  return client;
}

/**
 * Moves the clock before the tick, so that jobs that have become due by the new time can run.
 */
function passTime(seconds: number): void {
  now += seconds;
  server.tick();
}

/**
 * Reads need a transaction too, because functions such as petCanOf and powerOf may update the
 * stored state.
 */
const inTransaction = <T>(read: () => T): T => server.world.transact(read);
const errorOf = (answer: object | undefined) => (answer as { err?: number }).err;
const slotsOf = (player: Player) => inTransaction(() => formationOf(player).map(({ uuid, pos }) => ({ uuid, pos })));

/**
 * Attacks with the client's current formation. `occupierId` is the holder that the client believes
 * in, by default none.
 */
const takeCan = (client: ProtocolClient, owner: Player, occupierId = 0) =>
  client.ask(Friend.CaptureCan_Friend_C2S, {
    playerId: owner.id,
    occupierId,
    slots: slotsOf(client.player),
  }) as MessageIn<typeof Friend.CaptureCanR_Friend_S2C>;
const openCan = (client: ProtocolClient, owner: Player, isQuick = false) =>
  errorOf(client.ask(Friend.OpenCan_Friend_C2S, { playerId: owner.id, isQuick }));
const holderOf = (owner: Player) => inTransaction(() => petCanOf(owner).playerId);

/**
 * The second request meets the first one and accepts it, so no separate AgreeRequest is needed.
 */
function befriend(one: ProtocolClient, other: ProtocolClient): void {
  one.ask(Friend.AddFriend_Friend_C2S, { friendId: other.player.id });
  other.ask(Friend.AddFriend_Friend_C2S, { friendId: one.player.id });
}

test('restarts the time of a can for each new holder, and pays only the last holder, once', () => {
  const [ann, bob, cid] = [createClient('ann', 21, 60), createClient('bob'), createClient('cid')];
  befriend(ann, bob);
  befriend(bob, cid);
  expect(takeCan(cid, bob.player)).toMatchObject({ powerInfo: { power: 4 }, capCans: [{ playerId: bob.player.id }] });
  passTime(MINUTE);
  // Ann's client still shows the can as free. She must not attack a player whom her client hasn't shown.
  expect(errorOf(takeCan(ann, bob.player))).toBe(FriendError.Changed);
  expect(ann.receivedPushes(Friend.PetCanInfoP_Friend_S2C).at(-1)?.changedCans?.get(0)?.canInfo?.playerId).toBe(
    cid.player.id,
  );
  // The refused attack hasn't cost any power, whereas Cid's successful one took him from 5 to 4.
  expect(inTransaction(() => powerOf(ann.player).power)).toBe(5);

  takeCan(ann, bob.player, cid.player.id);
  const [{ uuid: battleUuid, result }] = ann.receivedPushes(SBattleInfoP_Battle_S2C);
  expect(result).toBe(1);
  expect(holderOf(bob.player)).toBe(ann.player.id);
  // Both players get the same record, so Cid sees the result 1 of Ann's victory although he lost.
  expect(cid.receivedPushes(Friend.NewCanRecordP_Friend_S2C).at(-1)?.newRecords).toMatchObject([
    { battleUuid, result: 1 },
  ]);

  // One second is missing since Ann took the can. Counted from Cid's capture a minute earlier, it
  // would already be ripe.
  passTime(getCanDuration(1) - 1);
  expect(openCan(ann, bob.player)).toBe(FriendError.Unripe);
  passTime(1);
  // From the second in which the can is ripe, nobody can take it from its holder anymore.
  expect(errorOf(takeCan(cid, bob.player, ann.player.id))).toBe(FriendError.Ripe);
  // The first call collects the can and replaces it, so the second finds a can that Ann doesn't
  // hold.
  expect([openCan(ann, bob.player), openCan(ann, bob.player)]).toEqual([undefined, FriendError.Changed]);
  // The new can exists, but can't be taken until its refresh time has passed.
  expect(errorOf(takeCan(cid, bob.player))).toBe(FriendError.NoCan);
  passTime(10 * MINUTE);
  expect(errorOf(takeCan(cid, bob.player))).toBeUndefined();
});

test('refuses invalid requests with different errors', () => {
  const [ann, bob, cid] = [createClient('ann'), createClient('bob'), createClient('cid', 10)];
  const addFriend = (client: ProtocolClient, friendId: number) =>
    errorOf(client.ask(Friend.AddFriend_Friend_C2S, { friendId }));
  expect(addFriend(ann, ann.player.id)).toBe(FriendError.Oneself);
  expect(addFriend(ann, 77)).toBeDefined();
  expect([addFriend(ann, bob.player.id), addFriend(ann, bob.player.id)]).toEqual([undefined, FriendError.Asked]);
  // Ann's request is still pending, so her repeated one fails unnoticed and Bob's request
  // completes the friendship.
  befriend(ann, bob);
  expect(addFriend(ann, bob.player.id)).toBe(FriendError.Friends);
  // Cid's stage matters in both directions: he has no can to take, and he can't take those of
  // others.
  expect(errorOf(takeCan(ann, cid.player))).toBe(FriendError.NoCan);
  expect(errorOf(takeCan(cid, ann.player))).toBe(FriendError.ClosedLevel);

  expect(errorOf(takeCan(ann, ann.player))).toBeUndefined();
  expect(errorOf(takeCan(ann, bob.player))).toBe(FriendError.SameLevel);
  const emptyTeamRequest = { playerId: bob.player.id, slots: [] };
  expect(errorOf(bob.ask(Friend.CaptureCan_Friend_C2S, emptyTeamRequest))).toBeDefined();
  expect(holderOf(bob.player)).toBeFalsy();
  inTransaction(() => {
    powerOf(bob.player).power = 0;
  });
  expect(errorOf(takeCan(bob, bob.player))).toBe(FriendError.NoPower);
  // Both purchases claim that nothing has been bought today. That is wrong for the second one,
  // which must be refused, so the power rises from 0 to 1 only.
  const buyPower = () => errorOf(bob.ask(Friend.BuyPower_Friend_C2S, { buyTimes: 1, done: 0 }));
  expect([buyPower(), buyPower(), inTransaction(() => powerOf(bob.player).power)]).toEqual([
    undefined,
    ShopError.Changed,
    1,
  ]);
});

test('has a robot accept a friend request within seconds, and another one attack a can within a day', () => {
  const ann = createClient('ann');
  const answer = ann.ask(Friend.GetRecommendList_Friend_C2S, {}) as MessageIn<
    typeof Friend.GetRecommendListR_Friend_S2C
  >;
  // Ann has the only account, so the recommended player must be a robot.
  const [{ baseInfo }] = answer.players!;
  ann.ask(Friend.AddFriend_Friend_C2S, { friendId: baseInfo?.playerId });
  passTime(20);
  expect(ann.ask(Friend.GetFriendList_Friend_C2S, {})).toMatchObject({
    friends: [{ baseInfo: { playerId: baseInfo?.playerId } }],
  });

  for (let can = 0; can < 2; can++) {
    expect(errorOf(takeCan(ann, ann.player))).toBeUndefined();
    // Robots attack only Ann's second can, because they spare players who have never collected a can.
    passTime(getCanDuration(1) - 1);
    // The tick one second earlier lets a robot attack while the can isn't ripe yet. A single jump
    // to the end would leave no such moment.
    passTime(1);
    // The answer isn't checked, because a robot may hold the second can by now.
    openCan(ann, ann.player);
    passTime(10 * MINUTE);
  }
  expect(ann.receivedPushes(Friend.NewCanRecordP_Friend_S2C)).toHaveLength(1);
  const countUnseenRecords = () => {
    const info = ann.ask(Friend.GetFriendPetCanInfo_Friend_C2S, {}) as Friend.GetFriendPetCanInfoR_Friend_S2C;
    return info.newRecords?.length;
  };
  expect(countUnseenRecords()).toBe(1);
  ann.ask(Friend.GetCanRecords_Friend_C2S, {});
  // An empty list arrives as undefined.
  expect(countUnseenRecords()).toBeUndefined();
});
