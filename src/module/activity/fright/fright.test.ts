import { afterEach, beforeEach, expect, test } from 'vitest';
import { engine } from '#engine/frame/Engine';
import { Label } from '#engine/text/Label';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { openAllActivities, runOf } from '#sandbox/features/activity/runs';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { heroesOf } from '#sandbox/features/heroes/rosterOf';
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { BattleMgr } from '../../battle/BattleMgr';
import { BattleModule } from '../../battle/BattleModule';
import { ActivityModule } from '../common/ActivityModule';
import { FRIGHT_BATTLE } from './FrightModule';

let game: FeatureHarness;

beforeEach(async () => {
  game = createFeatureHarness((player) => {
    advanceToStage(player, 65);
    raiseToLevel(player, 20);
    openAllActivities(player.world);
    for (const hero of heroesOf(player)) Object.assign(hero, { level: 300, sectionLevel: 15 });
  });
  BattleMgr.Ins.init(engine.root);
  await game.waitUntilIdle();
});
afterEach(() => game.end());

const progressText = (): string => game.find('lb_layers').getComponent(Label)!.string;
const nextBossId = () => (runOf(game.player, Code.HalloweenBattle)!.state as { currentId: number }).currentId;

test('the next boss appears only after the player has seen the end of the fight', async () => {
  ActivityModule.Ins.openViewByCode(Code.HalloweenBattle);
  await game.waitUntilOpen('ActViewPVEBarrier');
  await game.waitUntil('the first boss is shown', () => progressText() === '1/10');
  game.tapTwice('btn_challenge');
  await game.waitUntil('the server has stored the victory', () => nextBossId() === 2);
  await game.waitUntil('the fight has started', () => BattleModule.Ins.getRuntime(FRIGHT_BATTLE).isInBattle);
  expect([progressText(), nextBossId()]).toEqual(['1/10', 2]);
  await game.waitUntil('the result is shown', () => game.isOpen('BattleResultView'));
  game.step(2);
  await game.tapAndWait('black_bg_node');
  await game.waitUntil('the second boss is shown', () => progressText() === '2/10');
  expect(game.errors).toEqual([]);
});
