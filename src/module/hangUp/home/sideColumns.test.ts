import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { UIMgr } from '#core/manager/UIMgr';
import { engine } from '#engine/frame/Engine';
import { isShown } from '#engine/input/hitTest';
import type { Node } from '#engine/scene/Node';
import type { Rect } from '#engine/scene/Place';
import { GameButton } from '#extension/component/GameButton';
import { UILayerType } from '#extension/view/layers';
import { EBattleSide_Battle_Enum as Side } from '#proxy/BattleProto';
import { BattleUtils } from '#rules/battle/BattleUtils';
import { advance } from '#sandbox/features/campaign/stages';
import { lendModule } from '#test/harness/lendModule';
import { type FeaturePlay, playFeature } from '#test/harness/playFeature';
import { BattleMgr } from '../../battle/BattleMgr';
import { BattleEntityModel } from '../../battle/models/BattleEntityModel';
import { BattleHUD } from '../../battle/scene/BattleHUD';
import { HomeNews } from '../../common/HomeNews';
import { HangUpModule, HangUpModuleEventType } from '../HangUpModule';
import { HangUpView } from '../HangUpView';
import { MainBtnConfig } from './MainBtnConfig';

/** So wide and high is a boss over his feet. */
const BOSS = { width: 248, height: 240 };

let game: FeaturePlay;
const { viewport } = engine;

/** A player before a boss whom he can't beat, with each button that there is. */
beforeEach(async () => {
  vi.spyOn(MainBtnConfig, 'isShown').mockReturnValue(true);
  game = playFeature((player) => advance(player, 60));
  BattleMgr.Ins.init(engine.root);
  UIMgr.Ins.open(HangUpView, UILayerType.FullScreen);
  await game.untilOpen('HangUpView');
});
afterEach(() => {
  engine.resize(viewport);
  vi.restoreAllMocks();
  game.end();
});

const bar = () => game.find('sum_hp');
const untilBoss = () => game.until('a boss fights', () => bar().renderable && boss() !== undefined);
const boss = () =>
  game
    .find('objsLayer')
    .getComponentsInChildren(BattleEntityModel)
    .find((model) => {
      const foe = model.getData();
      return foe?.visible && !foe.isDead && BattleUtils.GetCampByID(foe.entityId) === Side.EBattleSideDefence;
    });

/** What must be seen, in world space. */
function sights(): Record<string, Rect> {
  const { x, y } = boss()!.node.worldRect();
  const seen: Record<string, Rect> = { boss: { x: x - BOSS.width / 2, y, ...BOSS } };
  for (const name of ['trough', 'icon', 'boos_name']) seen[name] = bar().find(name)!.worldRect();
  if (isShown(game.find('band'))) seen.banner = game.find('band').worldRect();
  return seen;
}

const isMeeting = (a: Rect, b: Rect): boolean =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;

/** Those at the sides that can be seen, and not only their last shimmer. */
const buttons = (): Node[] =>
  ['side_left', 'gp_right', 'btn_left', 'btn_right']
    .flatMap((name) => game.find(name).getComponentsInChildren(GameButton))
    .map(({ node }) => node)
    .filter((node) => isShown(node) && node.parent!.opacity > 100);

const callOut = (direction: number) => {
  const [caller] = game.find('objsLayer').getComponentsInChildren(BattleEntityModel);
  const record = Object.create(caller.getData()!, { direction: { value: direction } });
  const { banner, clock } = game.find('battle_scene').getComponent(BattleHUD)!;
  banner!.show(record, 0, 1, clock);
};

test.each([1280, 1540, 1600])('on a screen %i high no button meets a boss, his life or a banner', async (height) => {
  engine.resize({ ...viewport, height });
  await untilBoss();
  game.step(0.5);
  for (const direction of [0, 1, -1]) {
    if (direction) callOut(direction);
    game.step(0.4);
    const met = Object.entries(sights()).flatMap(([name, rect]) =>
      buttons().flatMap((node) => (isMeeting(rect, node.worldRect()) ? `${node.parent!.name} ${name}` : [])),
    );
    expect(met).toEqual([]);
  }
  expect(buttons().length).toBeGreaterThan(1);
  // What is in nobody's way stays within reach.
  expect(['RIGHT', 'RIGHT2'].map((name) => isShown(game.find(name)))).toEqual([height >= 1540, false]);
});

test('a tap on its tab brings a column back for this fight, a lesson both, and what the player folds stays folded', async () => {
  const isSeen = (name: string) => isShown(game.find(name));
  const columns = () => ['side_left', 'gp_right'].map(isSeen);
  const untilNext = async () => {
    const { uuid } = HangUpModule.Ins.fight.battleData;
    await game.until('the next fight begins', () => ![uuid, ''].includes(HangUpModule.Ins.fight.battleData.uuid));
    await untilBoss();
    game.step(0.5);
  };
  await untilBoss();
  game.step(0.5);
  expect(columns()).toEqual([false, false]);
  game.tap('btn_left');
  game.step(0.5);
  expect([...columns(), isSeen('LEFT')]).toEqual([true, false, true]);
  game.tap('btn_left_bottom');
  await untilNext();
  expect(columns()).toEqual([false, false]);
  HomeNews.Ins.keepLesson(true);
  game.step(0.5);
  expect([...columns(), isSeen('LEFT'), isSeen('sl_right')]).toEqual([true, true, false, true]);
});

test('the call to a guild war stays at its button, also on a page of another size', async () => {
  lendModule('GuildWarModule', { canEnrol: true });
  HangUpModule.Ins.dispatchEvent(HangUpModuleEventType.UpdateBtns);
  game.step(1.5);
  const distance = () => {
    const [tip, guild] = ['guild_war_tip', 'Guild'].map((name) => game.find(name).worldRect());
    return [tip.x - guild.x, tip.y - guild.y].map(Math.round);
  };
  const before = distance();
  engine.resize({ ...viewport, height: 1558 });
  game.step(0.1);
  expect([game.find('guild_war_tip').active, distance()]).toEqual([true, before]);
});
