import { afterEach, beforeEach, expect, test } from 'vitest';
import { UIMgr } from '#core/manager/UIMgr';
import { engine } from '#engine/frame/Engine';
import { EBattleSide_Battle_Enum as Side, EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import type { BattleVo } from '#rules/battle/BattleVo';
import { fight } from '#sandbox/features/battle/fights';
import { teamOf } from '#sandbox/features/battle/teams';
import { summonerOf } from '#sandbox/features/heroes/leader';
import { type FeaturePlay, playFeature } from '#test/harness/playFeature';
import { BattleMgr } from './BattleMgr';
import { BattleModule, BattleModuleEventType } from './BattleModule';
import { BattleProxy } from './BattleProxy';

let game: FeaturePlay;
let seen: BattleVo[];

beforeEach(() => {
  game = playFeature();
  seen = [];
  BattleMgr.Ins.init(engine.root);
  BattleModule.Ins.addListener(BattleModuleEventType.BattleViewClose, (_, [record]) => {
    if (record.battleType === Type.EBattleTypeBattleBack) seen.push(record);
  });
});
afterEach(() => game.end());

/** Sees the fights and closes their results. */
const watch = async (...uuids: string[]) => {
  BattleProxy.Ins.BattlePlayBackRequest({ uuids });
  for (let i = 0; i < 800; i++) {
    game.step(0.25);
    if (game.isLoading) await game.settle();
    UIMgr.Ins.close('BattleResultView');
  }
};

test('the newest hundred fights can be watched again, each as often as one likes', async () => {
  const { player, other } = game;
  const { world } = player;
  const decide = () =>
    world.transact(() =>
      fight(world, Type.EBattleTypePvP, [teamOf(player), teamOf(other, undefined, Side.EBattleSideDefence)]),
    );
  const first = decide();
  await watch(first.uuid!, first.uuid!);
  expect(seen.map(({ result }) => result)).toEqual([first.result, first.result]);
  expect(seen[0].uuid).not.toBe(seen[1].uuid);
  for (let i = 0; i < 100; i++) decide();
  await watch(first.uuid!);
  expect([seen.length, game.told]).toEqual([2, ['战报已过期']]);
});

test('a fight for fun goes against the formation of the other player, and a leader who has learnt something', () => {
  summonerOf(game.other).battleSkills = [0, 5002, 0, 5001];
  let record: BattleVo | undefined;
  BattleModule.Ins.addListener(BattleModuleEventType.ReceiveNewBattle, (_, [uuid]) => {
    record = BattleModule.Ins.getBattleByUUID(uuid);
  });
  BattleProxy.Ins.ChallengePlayerRequest({ playerId: game.other.id });
  game.step();
  expect(record?.teams.map(({ baseInfo }) => baseInfo?.playerId)).toEqual([game.player.id, game.other.id]);
  expect(record?.rounds.length).toBeGreaterThan(0);
  const leaders = record?.teams.map(({ entities }) => entities.find(({ code }) => code === 0));
  expect(leaders?.map((leader) => leader && [leader.entityId, ...leader.skills])).toEqual([
    undefined,
    [2196, 5002, 5001],
  ]);
});
