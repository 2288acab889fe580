import { expect, test } from 'vitest';
import { ItemLO } from '#config/tables/item';
import { diamonds, food } from '#content/tables/items';
import { GameMgr } from '#core/game/GameMgr';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { nextDay } from '#define/days';
import { Label } from '#engine/text/Label';
import { BufferUtils } from '#extension/socket/BufferUtils';
import { UILayerType } from '#extension/view/layers';
import { ActivityModule } from '#module/activity/common/ActivityModule';
import { EntityDataParser } from '#module/entity/EntityDataParser';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { SClientReward_GameDef_S2C } from '#proxy/GameDefProto';
import { type EntityTriple, grant } from '#sandbox/common/trade';
import { openAllActivities } from '#sandbox/features/activity/runs';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { getGuildForUpdate } from '#sandbox/features/guild/guilds';
import { joinGuild } from '#sandbox/features/guild/membership';
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { createFeatureHarness, type FeatureHarness } from './harness/createFeatureHarness';

/**
 * Modules that the test skips, because they request lists when they open, or open another view in each phase of the
 * guild war.
 */
const SKIPPED_MODULES: readonly Module[] = [
  Module.Ranking,
  Module.Canyon,
  Module.Mail,
  Module.PersonalMail,
  Module.GuildWar,
];

/** The test skips this activity, because its live stream shows something different each time. */
const { LiveRefreshShop } = Code;
const codes = Object.values(Code).filter((code) => typeof code === 'number' && code !== LiveRefreshShop) as Code[];
const modules = Object.values(Module).filter(
  (id) => typeof id === 'number' && !SKIPPED_MODULES.includes(id),
) as Module[];

const LAYERS = [UILayerType.FullScreen, UILayerType.View];

/** All texts on the screen, except those that contain a time. */
const readShownTexts = (): string[] =>
  LAYERS.flatMap((layer) => UIMgr.Ins.getLayer(layer).getComponentsInChildren(Label))
    .filter(({ node, string }) => node.activeInHierarchy && !/\d:\d\d/.test(string))
    .map(({ node, string }) => `${node.name}: ${string}`)
    .sort();

async function reopen(game: FeatureHarness, open: () => unknown): Promise<void> {
  for (const layer of LAYERS) UIMgr.Ins.closeByLayerType(layer);
  await game.waitUntilIdle();
  open();
  await game.waitUntilIdle();
  game.step(1);
  await game.waitUntilIdle();
}

const SCREENS: Readonly<Record<string, () => (readonly [name: string, open: () => unknown])[]>> = {
  'screens of features': () =>
    modules.filter((id) => JumpMgr.Ins.hasTarget(id)).map((id) => [Module[id], () => JumpMgr.Ins.jumpTo(id)]),
  'pages of activities': () =>
    codes
      .filter((code) => ActivityModule.Ins.isOpen(code))
      .map((code) => [Code[code], () => ActivityModule.Ins.openViewByCode(code)]),
};

test.each(Object.entries(SCREENS))(
  'after midnight and other changes, open %s show the same as when they are opened again',
  async (_, screens) => {
    const game = createFeatureHarness((player) => {
      advanceToStage(player, 241);
      raiseToLevel(player, 50);
      openAllActivities(player.world);
      joinGuild(player, getGuildForUpdate(player.world, 8));
    });
    game.watchDayChange();
    await game.waitUntilIdle();
    const { player, clock } = game;
    const items = Array.from(ItemLO.store.getValues().slice(0, 60), ({ id }): EntityTriple => [3, id, 7]);
    let stage = 241;
    for (const [name, open] of screens()) {
      openAllActivities(player.world);
      await reopen(game, open);
      clock.step(nextDay(clock.now() / 1000) * 1000 - clock.now());
      stage += 2;
      await game.waitUntil('the new day has started', () => !GameMgr.Ins.isDayChanging);
      const reward = player.world.transact(() => {
        advanceToStage(player, stage);
        return grant(player, [diamonds(1234), food(5_000_000), ...items]);
      });
      const bytes = BufferUtils.encode(SClientReward_GameDef_S2C, reward);
      EntityDataParser.Ins.applyReward(BufferUtils.decode(SClientReward_GameDef_S2C, bytes));
      // Waits until the displayed amounts have counted up.
      for (let i = 0; i < 4; i++) game.step(1);
      await game.waitUntilIdle();
      const textsBefore = readShownTexts();
      await reopen(game, open);
      expect(textsBefore, name).toEqual(readShownTexts());
    }
    expect(game.errors).toEqual([]);
    game.end();
  },
);
