import { afterEach, beforeEach, expect, test } from 'vitest';
import { engine } from '#engine/frame/Engine';
import { Label } from '#engine/text/Label';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { openAllActivities, runOf } from '#sandbox/features/activity/runs';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { heroesOf } from '#sandbox/features/heroes/roster';
import { raiseToLevel } from '#sandbox/features/player/playerInfo';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { BattleMgr } from '../../battle/BattleMgr';
import { BattleModule } from '../../battle/BattleModule';
import { ActivityModule } from '../common/ActivityModule';
import { FRIGHT_BATTLE } from './FrightModule';

let play: FeatureHarness;

beforeEach(async () => {
  play = createFeatureHarness((player) => {
    advanceToStage(player, 65);
    raiseToLevel(player, 20);
    openAllActivities(player.world);
    for (const hero of heroesOf(player)) Object.assign(hero, { level: 300, sectionLevel: 15 });
  });
  BattleMgr.Ins.init(engine.root);
  await play.waitUntilIdle();
});
afterEach(() => play.end());

const floor = (): string => play.find('lb_layers').getComponent(Label)!.string;
const reached = () => (runOf(play.player, Code.HalloweenBattle)!.state as { currentId: number }).currentId;

test('the next boss appears only after the player has seen the end of the fight', async () => {
  ActivityModule.Ins.openViewByCode(Code.HalloweenBattle);
  await play.untilOpen('ActViewPVEBarrier');
  await play.until('the first boss is shown', () => floor() === '1/10');
  play.tapTwice('btn_challenge');
  await play.until('the server has stored the victory', () => reached() === 2);
  await play.until('the fight has started', () => BattleModule.Ins.getRuntime(FRIGHT_BATTLE).isInBattle);
  expect([floor(), reached()]).toEqual(['1/10', 2]);
  await play.until('the result is shown', () => play.isOpen('BattleResultView'));
  play.step(2);
  await play.tapAndWait('black_bg_node');
  await play.until('the second boss is shown', () => floor() === '2/10');
  expect(play.errors).toEqual([]);
});
