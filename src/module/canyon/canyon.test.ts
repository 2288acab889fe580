import { afterEach, expect, test } from 'vitest';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { engine } from '#engine/frame/Engine';
import { CanyonStatusType_Canyon_Enum as Status } from '#proxy/CanyonProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { advance } from '#sandbox/features/campaign/stages';
import { canyon } from '#sandbox/features/canyon/run';
import { heroesOf } from '#sandbox/features/heroes/roster';
import type { Player } from '#sandbox/Player';
import { type FeaturePlay, playFeature } from '#test/harness/playFeature';
import { BattleMgr } from '../battle/BattleMgr';
import { BattleModule } from '../battle/BattleModule';
import { CanyonModule } from './CanyonModule';

let game: FeaturePlay;
afterEach(() => game.end());

/** Strong enough for the first waves. */
function prepare(player: Player): void {
  advance(player, 60);
  for (const hero of heroesOf(player)) hero.level = 90;
}

const status = () => CanyonModule.Ins.stageInfo?.status;
const wave = () => CanyonModule.Ins.stageInfo?.stageId ?? 0;

test('a run', async () => {
  game = playFeature(prepare);
  BattleMgr.Ins.init(engine.root);
  await game.untilOpen('HangUpView');
  JumpMgr.Ins.enter(Module.Canyon);
  await game.untilOpen('CanyonMainView');
  game.tap('challenge_btn');
  await game.untilOpen('CanyonConfirmFormationView');
  game.tap('enter_btn');
  await game.untilOpen('CanyonBattleView');
  console.log(status(), wave(), canyon(game.player).run);
  game.step(2); await game.settle(); game.step(0.1);
  const t0 = game.clock.now(); let last = 1;
  const rec = BattleModule.Ins.getBattleByUUID(BattleModule.Ins.getRuntime(28).uuid)!;
  console.log('ROUNDS', rec?.rounds.length, rec?.rounds.map((r) => r.actions.length).join(' '), rec?.result);
  for (let i = 0; i < 2400 && wave() < 4; i++) { game.step(0.1); await game.rest(); if (wave() !== last) { last = wave(); console.log('WAVE', last, (game.clock.now() - t0) / 1000); } }
  console.log(status(), wave(), canyon(game.player).run);
  await game.until('talent', () => game.isOpen('CanyonSelectBuffView') );
  console.log(status(), wave(), canyon(game.player).run);
  expect(game.errors).toEqual([]);
});
