import { afterEach, expect, test } from 'vitest';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { ActivityRowsLO } from '#config/tables/server';
import { diamonds } from '#content/tables/items';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { HOUR, MINUTE } from '#define/Time';
import { EditBox } from '#engine/form/EditBox';
import { engine } from '#engine/frame/Engine';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { RichText } from '#engine/text/RichText';
import { UILayerType } from '#extension/view/layers';
import { ActivityModule } from '#module/activity/common/ActivityModule';
import { BattleMgr } from '#module/battle/BattleMgr';
import { FriendViewType } from '#module/social/friend/FriendViewType';
import { FriendPetProxy } from '#module/social/friendPet/FriendPetProxy';
import { EBattleType_Battle_Enum as Fight } from '#proxy/BattleProto';
import { EChatChannelType_Chat_Enum as Channel, SendMessage_Chat_C2S } from '#proxy/ChatProto';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { grant, type Triple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { openAllActivities } from '#sandbox/features/activity/runs';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { canyon } from '#sandbox/features/canyon/run';
import { robotsNear } from '#sandbox/features/friends/robotsNear';
import { guildForUpdate } from '#sandbox/features/guild/guilds';
import { enter } from '#sandbox/features/guild/membership';
import { heroesOf } from '#sandbox/features/heroes/roster';
import { assignPet } from '#sandbox/features/pets/masters';
import { raiseToLevel } from '#sandbox/features/player/playerInfo';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { isDefaultValue, isExtra, omitOptionalFields } from '#test/harness/omitOptionalFields';
import { OwnPushes, sendOwnPushes } from '#test/harness/ownPushes';
import { seedRandom } from '#test/harness/randomSeed';

let play: FeatureHarness;
afterEach(() => play.end());

/** Visible texts. Times in them are replaced, because they differ between two runs. */
const lines = <T extends { node: { activeInHierarchy: boolean }; string: string }>(words: T[]): string[] =>
  words.filter(({ node }) => node.activeInHierarchy).map(({ string }) => string.replace(/\d+:\d+(:\d+)?|\d+秒/g, '…'));

/** All texts in the open views. The campaign behind them is left out, because it goes on. */
function look(): string[] {
  const views = UIMgr.Ins.getLayer(UILayerType.View);
  return [...lines(views.getComponentsInChildren(Label)), ...lines(views.getComponentsInChildren(RichText))];
}

const gear: Triple[] = [
  [Entity.EEntityTypeHeroArtifact, 60401, 3],
  [Entity.EEntityTypeRune, 70071, 3],
];

/** Starts a client. Both players have a high stage and are in the same guild. */
function begin(prepare: (player: Player, other: Player) => void = () => {}): Promise<void> {
  play = createFeatureHarness((player, other) => {
    for (const each of [player, other]) {
      advanceToStage(each, 160);
      raiseToLevel(each, 40);
      grant(each, [diamonds(5000), ...gear]);
      for (const hero of heroesOf(each)) hero.level = 200;
    }
    for (const each of [player, other]) enter(each, guildForUpdate(player.world, 8));
    prepare(player, other);
  });
  BattleMgr.Ins.init(engine.root);
  return play.waitUntilIdle();
}

async function pass(seconds: number): Promise<void> {
  play.clock.step(seconds * 1000);
  play.network.server.tick();
  await play.waitUntilIdle();
}

/** First row of a list. */
const rowOf = (list: string): Node => play.find(list).getComponent(ScrollerListComponent)!.getItemByIndex(0)!;

/** Typical steps in each feature for which our server sends more than it must. */
const ROADS = {
  async *canyon() {
    await begin();
    JumpMgr.Ins.enter(Module.Canyon);
    await play.untilOpen('CanyonMainView');
    yield;
    await play.tapAndWait('challenge_btn');
    yield;
    play.tap('enter_btn');
    await play.untilOpen('CanyonBattleView');
    const scene = BattleMgr.Ins.sceneOf(Fight.EBattleTypeCanyon);
    const fight = async () => {
      await play.until('a fight has begun', () => scene.battleUUID !== '');
      const { battleUUID } = scene;
      scene.skip();
      await play.until('the fight is over', () => scene.battleUUID !== battleUUID);
    };
    for (let wave = 1; wave <= 3; wave++) {
      await fight();
      yield;
    }
    // Weakens the heroes for a defeat. The fight that has already begun still uses their old strength.
    for (const hero of heroesOf(play.player)) hero.level = 1;
    canyon(play.player).stageId = 90;
    await fight();
    await fight();
    await play.untilOpen('CanyonBattleResultView');
    yield;
    await play.tapAndWait('comfirm_btn');
    await play.untilOpen('CanyonMainView');
    yield;
  },
  async *chat() {
    await begin();
    const say = (channelType: Channel, content: string) =>
      play.otherClient.ask(SendMessage_Chat_C2S, { channelType, content, playerId: play.player.id });
    JumpMgr.Ins.jumpTo('ChatMainPanel', {
      targetType: Channel.EChatChannelTypePrivate,
      targetPlayerId: play.other.id,
    });
    await play.waitUntilIdle();
    for (const line of ['你好', '在吗']) {
      say(Channel.EChatChannelTypeWorld, line);
      say(Channel.EChatChannelTypePrivate, line);
      const input = play.find('editBox_input').getComponent(EditBox)!;
      input.focus();
      input.type(`${line}!`);
      input.submit();
      await play.waitUntilIdle();
      yield;
    }
  },
  async *guildWar() {
    await begin();
    JumpMgr.Ins.enter(Module.GuildWar);
    await play.untilOpen('GuildWarMainView');
    yield;
    await play.tapAndWait('apply_btn');
    yield;
    // The duels are decided from 20:50 on, while the teams are locked, and shown from 20:55 on.
    await pass(12 * HOUR + 51 * MINUTE);
    for (let tick = 0; tick < 10; tick++) await pass(1);
    yield;
    for (let minute = 0; minute < 10; minute++) {
      await pass(MINUTE);
      yield;
    }
  },
  async *pets() {
    await begin((player, other) => {
      for (const pet of [other, robotsNear(player)[0]]) assignPet(player, pet);
    });
    JumpMgr.Ins.jumpTo('FriendView', FriendViewType.Pet);
    await play.waitUntilIdle();
    yield;
    await pass(HOUR);
    yield;
    await play.tapAndWait('oneKeyRewardBtn');
    await play.tapAndWait('btn_confirm');
    yield;
    UIMgr.Ins.close('CommonRewardView');
    FriendPetProxy.Ins.InteractRequest({ playerId: play.other.id, id: 1 });
    await play.waitUntilIdle();
    yield;
    await play.tapAndWait('recordBtn');
    yield;
    await play.tapAndWait('broadcastBtn');
    yield;
  },
  async *gear() {
    await begin();
    const [{ uuid: heroUuid }] = heroesOf(play.player);
    JumpMgr.Ins.jumpTo('ToySelectView', { heroUuid });
    await play.waitUntilIdle();
    yield;
    await play.tapAndWait(rowOf('toys').find('wearBtn')!);
    JumpMgr.Ins.jumpTo('RuneSelectView', { heroUuid, pos: 1 });
    await play.waitUntilIdle();
    for (let slot = 1; slot <= 3; slot++) {
      yield;
      await play.tapAndWait(rowOf('runeList').find('operateBtn')!);
    }
    JumpMgr.Ins.enter(Module.Equip);
    await play.waitUntilIdle();
    yield;
  },
  async *activities() {
    await begin(({ world }) => openAllActivities(world));
    for (const code of ActivityRowsLO.store.getKeys().filter((each) => ActivityModule.Ins.getInfo(each))) {
      ActivityModule.Ins.openViewByCode(code);
      await play.waitUntilIdle();
      yield;
      UIMgr.Ins.closeAllViewAndPanel();
      await play.waitUntilIdle();
    }
  },
} satisfies Record<string, () => AsyncGenerator>;

/** Plays the steps of a feature. Returns the texts that the player sees after each step. */
async function go(road: () => AsyncGenerator): Promise<string[][]> {
  const read: string[][] = [];
  seedRandom('road');
  for await (const _ of road()) {
    read.push([...look(), ...play.errors.map(String)]);
    // Loading takes a different number of frames each time. Each step therefore begins at a full minute and with the
    // same random numbers.
    play.clock.step((MINUTE - ((play.clock.now() / 1000) % MINUTE)) * 1000);
    seedRandom('road');
  }
  return read;
}

test.each(Object.entries(ROADS))('%s works with a server that sends only what it must', async (_name, road) => {
  const usual = await go(road);
  play.end();
  omitOptionalFields(isDefaultValue);
  sendOwnPushes(OwnPushes.Late);
  expect(await go(road)).toEqual(usual);
  play.end();
  omitOptionalFields(isExtra);
  sendOwnPushes(OwnPushes.Few);
  const less = await go(road);
  // Texts that need the extras of our server may be missing. No other text may replace them, and no view may be almost
  // empty.
  expect(less.map((lines, i) => lines.filter((line) => line && !usual[i].includes(line)))).toEqual(usual.map(() => []));
  expect(less.findIndex((lines, i) => lines.length < usual[i].length / 2)).toBe(-1);
});
