/*
 * Plays whole fights between a sandbox server and the client, and checks what replays show and
 * when rewards arrive. The sandbox simulates a fight in a transaction and stores or pushes it; the
 * client then plays it through `BattleMgr` while the test steps the time. A listener collects the
 * replays that have closed, and most checks compare that list or the player's possessions before
 * and after. The harness has to exist before `BattleMgr` is initialised and the listener is added,
 * which is why both happen in the setup of each test.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { LoginGameProxy } from '#core/agent/LoginGameProxy';
import type { GameData } from '#core/game/gameData';
import { UIMgr } from '#core/manager/UIMgr';
import { engine } from '#engine/frame/Engine';
import { SBattleInfoP_Battle_S2C, EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import type { BattleVo } from '#rules/battle/BattleVo';
import { grant } from '#sandbox/common/trade';
import { releaseFight, simulatePlayerFight, storeFight } from '#sandbox/features/battle/fights';
import { summonerOf } from '#sandbox/features/heroes/leader';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { BagModule } from '../bag/BagModule';
import { BagProxy } from '../bag/BagProxy';
import { CommonModule } from '../common/CommonModule';
import { WalletModule } from '../wallet/WalletModule';
import { BattleMgr } from './BattleMgr';
import { BattleModule, BattleModuleEventType } from './BattleModule';
import { BattleProxy } from './BattleProxy';

const YARN = 30000110;

let game: FeatureHarness;
let closedReplays: BattleVo[];

beforeEach(() => {
  game = createFeatureHarness();
  closedReplays = [];
  BattleMgr.Ins.init(engine.root);
  // Live fights close through the same event, so the type decides what counts as a replay.
  BattleModule.Ins.addListener(BattleModuleEventType.BattleViewClose, (_, [record]) => {
    if (record.battleType === Type.EBattleTypeBattleBack) closedReplays.push(record);
  });
});
afterEach(() => game.end());

/** Waits until all fights have been played, and closes their results. */
const finishAllFights = async () => {
  // Steps at least once before looking at the runtimes, because a fight that was only just
  // requested may not have begun. The result view is closed in each round, since `BattleMgr`
  // doesn't continue until it has closed.
  const runtimes = [Type.EBattleTypePvP, Type.EBattleTypeBattleBack].map((type) => BattleModule.Ins.getRuntime(type));
  do {
    game.step(0.25);
    if (game.isLoading) await game.waitForLoading();
    UIMgr.Ins.close('BattleResultView');
  } while (runtimes.some(({ isInBattle }) => isInBattle));
};

/** Computes a fight in which the player attacks the other player. */
const simulateDuel = (battleType = Type.EBattleTypePvP) =>
  simulatePlayerFight(game.player, game.otherPlayer, battleType);

const watchReplays = (...uuids: string[]) => {
  BattleProxy.Ins.BattlePlayBackRequest({ uuids });
  return finishAllFights();
};

test('replays a fight any number of times, as long as a list of fights contains it', async () => {
  const { world } = game.player;
  const firstFight = world.transact(() => {
    const record = simulateDuel();
    // The fight is in the lists of both players.
    for (let i = 0; i < 2; i++) storeFight(world, record);
    // Stored twice, the fight survives the first release and is gone after the second.
    return record;
  });
  const releaseFromList = () => world.transact(() => releaseFight(world, firstFight.uuid!));
  releaseFromList();
  // The same id twice in one request gives two replays. Each gets a uuid of its own, so the client
  // can tell them apart.
  await watchReplays(firstFight.uuid!, firstFight.uuid!);
  expect(closedReplays.map(({ result }) => result)).toEqual([firstFight.result, firstFight.result]);
  expect(closedReplays[0].uuid).not.toBe(closedReplays[1].uuid);
  // A request with eleven ids is refused as a whole: the number of closed replays stays at two,
  // and the first message appears. The second message comes from the last request, after no list
  // holds the fight any more.
  await watchReplays(...Array<string>(11).fill(firstFight.uuid!));
  releaseFromList();
  await watchReplays(firstFight.uuid!);
  expect([closedReplays.length, game.shownMessages]).toEqual([2, ['请求无效，请重新登录', '战报已过期']]);
});

// Each case disturbs or ends fight 'a' in another way after two seconds of play. The reconnect and
// the item request fetch fresh data from the server, which already includes the reward, so the
// client must not add it again.
test.each<[how: string, end: (uuid: string) => void]>([
  ['is watched to its end', () => {}],
  ['is left early', () => BattleMgr.Ins.sceneOf(Type.EBattleTypePvP).leaveFight()],
  ['is replayed', (uuid) => BattleMgr.Ins.replayBattle(uuid)],
  [
    'continues after a reconnect',
    () => {
      game.network.breakConnections();
      game.connect();
      LoginGameProxy.Ins.GetLoginGameCommonInfoRequest([(data: GameData) => CommonModule.Ins.updateModuleData(data)]);
    },
  ],
  ['plays while an item expires', () => BagProxy.Ins.GetPlayerItemRequest()],
])('pays the reward of a fight once when the fight %s, and nothing for a replay', async (_, finishFight) => {
  const { EPropertyTypeDevote: code } = Money;
  // Adds both kinds of reward into one number: 30 + 2 = 32. A reward paid twice would show as 64.
  const countOwnedRewards = () => WalletModule.Ins.getCurrency(code) + BagModule.Ins.getItemNumByID(YARN);
  const { player } = game;
  const rewardsBefore = countOwnedRewards();
  const pushFight = (uuid: string, battleType: Type) =>
    player.world.transact(() => {
      // The server books the reward at once, in the same transaction that pushes the fight. The
      // client has to hold it back until the fight ends.
      const clientReward = grant(player, [
        [Entity.EEntityTypeMoney, code, 30],
        [Entity.EEntityTypeItem, YARN, 2],
      ]);
      player.push(SBattleInfoP_Battle_S2C, { ...simulateDuel(battleType), uuid, clientReward });
    });
  pushFight('a', Type.EBattleTypePvP);
  game.step(2);
  expect(countOwnedRewards()).toBe(rewardsBefore);
  finishFight('a');
  await finishAllFights();
  expect(countOwnedRewards()).toBe(rewardsBefore + 32);
  // The replay carries a reward too, but `holdReward` registers no payment for this type, so the
  // total stays at 32 more than before.
  pushFight('b', Type.EBattleTypeBattleBack);
  await finishAllFights();
  expect([countOwnedRewards(), closedReplays.length]).toEqual([rewardsBefore + 32, 1]);
});

test('a friendly fight uses the formation and the leader skills of the other player', () => {
  // Zeros are empty slots. The fight must contain the other skills in their order, hence 5002
  // before 5001 below.
  summonerOf(game.otherPlayer).battleSkills = [0, 5002, 0, 5001];
  let record: BattleVo | undefined;
  BattleModule.Ins.addListener(BattleModuleEventType.ReceiveNewBattle, (_, [uuid]) => {
    record = BattleModule.Ins.getBattleByUUID(uuid);
  });
  BattleProxy.Ins.ChallengePlayerRequest({ playerId: game.otherPlayer.id });
  game.step();
  expect(record?.teams.map(({ baseInfo }) => baseInfo?.playerId)).toEqual([game.player.id, game.otherPlayer.id]);
  expect(record?.rounds.length).toBeGreaterThan(0);
  // A leader is the entity with code 0. The player's own team has none here, which gives
  // `undefined`.
  const leaders = record?.teams.map(({ entities }) => entities.find(({ code }) => code === 0));
  expect(leaders?.map((leader) => leader && [leader.entityId, ...leader.skills])).toEqual([
    undefined,
    [2196, 5002, 5001],
  ]);
});
