import { expect, test } from 'vitest';
import { ItemLO } from '#config/tables/item';
import { diamonds, food } from '#content/tables/things';
import { GameMgr } from '#core/game/GameMgr';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { nextDay } from '#define/days';
import { Label } from '#engine/text/Label';
import { UILayerType } from '#extension/view/layers';
import { PlayerModule } from '#module/player/PlayerModule';
import { PlayerModuleEventType } from '#module/player/PlayerModuleEventType';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { grant, type Triple } from '#sandbox/common/trade';
import { advance } from '#sandbox/features/campaign/stages';
import { openGuild } from '#sandbox/features/guild/guilds';
import { enter } from '#sandbox/features/guild/membership';
import { raise } from '#sandbox/features/player/playerInfo';
import { type FeaturePlay, playFeature } from './harness/playFeature';

/** These request lists as they open, or lead to another window as the war goes on. */
const OTHERS: readonly Module[] = [Module.Ranking, Module.Canyon, Module.Mail, Module.PersonalMail, Module.GuildWar];

const modules = Object.values(Module).filter((id) => typeof id === 'number' && !OTHERS.includes(id)) as Module[];

const LAYERS = [UILayerType.FullScreen, UILayerType.View];

/** All texts that don't tell a time. */
const shownTexts = (): string[] =>
  LAYERS.flatMap((layer) => UIMgr.Ins.getLayer(layer).getComponentsInChildren(Label))
    .filter(({ node, string }) => node.activeInHierarchy && !/\d:\d\d/.test(string))
    .map(({ node, string }) => `${node.name}: ${string}`)
    .sort();

async function reopen(game: FeaturePlay, module: Module): Promise<void> {
  for (const layer of LAYERS) UIMgr.Ins.closeByLayerType(layer);
  await game.calm();
  JumpMgr.Ins.jumpTo(module);
  await game.calm();
  game.step(1);
  await game.calm();
}

test('after midnight, and after changes of what the player has, open screens show what they would show if opened anew', async () => {
  const game = playFeature((player) => {
    advance(player, 241);
    raise(player, 50);
    enter(player, openGuild(player.world, 8));
  });
  GameMgr.Ins.gameStrat();
  GameMgr.Ins.listen(PlayerModule.Ins, PlayerModuleEventType.OnNewDayPush, GameMgr.Ins._onPassDay);
  await game.calm();
  const { player, clock } = game;
  const items = Array.from(ItemLO.store.getValues().slice(0, 60), ({ id }): Triple => [3, id, 7]);
  let stage = 241;
  for (const module of modules.filter((id) => JumpMgr.Ins.hasTarget(id))) {
    await reopen(game, module);
    clock.step(nextDay(clock.now() / 1000) * 1000 - clock.now());
    stage += 2;
    await game.until('the new day is there', () => !GameMgr.Ins.isDayChanging);
    player.world.transact(() => {
      advance(player, stage);
      grant(player, [diamonds(1234), food(5_000_000), ...items]);
    });
    // What the player gains counts up.
    for (let i = 0; i < 4; i++) game.step(1);
    await game.calm();
    const open = shownTexts();
    await reopen(game, module);
    expect(open, Module[module]).toEqual(shownTexts());
  }
  expect(game.errors).toEqual([]);
  game.end();
});
