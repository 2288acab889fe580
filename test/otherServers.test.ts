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
import { type EntityTriple, grant } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { openAllActivities } from '#sandbox/features/activity/runs';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { canyonState } from '#sandbox/features/canyon/run';
import { robotsByStageDistance } from '#sandbox/features/friends/robotsByStageDistance';
import { getGuildForUpdate } from '#sandbox/features/guild/guilds';
import { joinGuild } from '#sandbox/features/guild/membership';
import { heroesOf } from '#sandbox/features/heroes/rosterOf';
import { assignPet } from '#sandbox/features/pets/masters';
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { isDefaultValue, isExtra, omitOptionalFields } from '#test/harness/omitOptionalFields';
import { changeOwnPushes, OwnPushes } from '#test/harness/ownPushes';
import { seedRandom } from '#test/harness/randomSeed';

let harness: FeatureHarness;
afterEach(() => harness.end());

/** Visible texts. Times in them are replaced, because they differ between two runs. */
const readVisibleTexts = <T extends { node: { activeInHierarchy: boolean }; string: string }>(labels: T[]): string[] =>
  labels.filter(({ node }) => node.activeInHierarchy).map(({ string }) => string.replace(/\d+:\d+(:\d+)?|\d+秒/g, '…'));

/** Returns all texts in the open views. Leaves out the campaign behind them, because its texts change all the time. */
function readOpenViews(): string[] {
  const views = UIMgr.Ins.getLayer(UILayerType.View);
  return [
    ...readVisibleTexts(views.getComponentsInChildren(Label)),
    ...readVisibleTexts(views.getComponentsInChildren(RichText)),
  ];
}

const SAMPLE_GEAR: EntityTriple[] = [
  [Entity.EEntityTypeHeroArtifact, 60401, 3],
  [Entity.EEntityTypeRune, 70071, 3],
];

/** Starts a client. Both players have a high stage and are in the same guild. */
function startClient(prepare: (player: Player, other: Player) => void = () => {}): Promise<void> {
  harness = createFeatureHarness((player, other) => {
    for (const each of [player, other]) {
      advanceToStage(each, 160);
      raiseToLevel(each, 40);
      grant(each, [diamonds(5000), ...SAMPLE_GEAR]);
      for (const hero of heroesOf(each)) hero.level = 200;
    }
    for (const each of [player, other]) joinGuild(each, getGuildForUpdate(player.world, 8));
    prepare(player, other);
  });
  BattleMgr.Ins.init(engine.root);
  return harness.waitUntilIdle();
}

async function advanceTime(seconds: number): Promise<void> {
  harness.clock.step(seconds * 1000);
  harness.network.server.tick();
  await harness.waitUntilIdle();
}

const firstRowOf = (list: string): Node => harness.find(list).getComponent(ScrollerListComponent)!.getItemByIndex(0)!;

/** Typical steps of a player in features for which the local server sends more data than other servers do. */
const SCENARIOS = {
  async *canyon() {
    await startClient();
    JumpMgr.Ins.jumpIfUnlocked(Module.Canyon);
    await harness.waitUntilOpen('CanyonMainView');
    yield;
    await harness.tapAndWait('challenge_btn');
    yield;
    harness.tap('enter_btn');
    await harness.waitUntilOpen('CanyonBattleView');
    const scene = BattleMgr.Ins.sceneOf(Fight.EBattleTypeCanyon);
    const fight = async () => {
      await harness.waitUntil('a fight has begun', () => scene.battleUUID !== '');
      const { battleUUID } = scene;
      scene.skip();
      await harness.waitUntil('the fight is over', () => scene.battleUUID !== battleUUID);
    };
    for (let wave = 1; wave <= 3; wave++) {
      await fight();
      yield;
    }
    // Weakens the heroes for a defeat. The fight that has already begun still uses their old strength.
    for (const hero of heroesOf(harness.player)) hero.level = 1;
    canyonState(harness.player).stageId = 90;
    await fight();
    await fight();
    await harness.waitUntilOpen('CanyonBattleResultView');
    yield;
    await harness.tapAndWait('comfirm_btn');
    await harness.waitUntilOpen('CanyonMainView');
    yield;
  },
  async *chat() {
    await startClient();
    const sendMessage = (channelType: Channel, content: string) =>
      harness.otherClient.ask(SendMessage_Chat_C2S, { channelType, content, playerId: harness.player.id });
    JumpMgr.Ins.jumpTo('ChatMainPanel', {
      targetType: Channel.EChatChannelTypePrivate,
      targetPlayerId: harness.otherPlayer.id,
    });
    await harness.waitUntilIdle();
    for (const line of ['你好', '在吗']) {
      sendMessage(Channel.EChatChannelTypeWorld, line);
      sendMessage(Channel.EChatChannelTypePrivate, line);
      const input = harness.find('editBox_input').getComponent(EditBox)!;
      input.focus();
      input.onTyped(`${line}!`);
      input.onReturnKey();
      await harness.waitUntilIdle();
      yield;
    }
  },
  async *guildWar() {
    await startClient();
    JumpMgr.Ins.jumpIfUnlocked(Module.GuildWar);
    await harness.waitUntilOpen('GuildWarMainView');
    yield;
    await harness.tapAndWait('apply_btn');
    yield;
    // Moves the time to shortly after 20:50, when the teams are locked and the duels are decided. The duels are shown
    // from 20:55 on.
    await advanceTime(12 * HOUR + 51 * MINUTE);
    for (let tick = 0; tick < 10; tick++) await advanceTime(1);
    yield;
    for (let minute = 0; minute < 10; minute++) {
      await advanceTime(MINUTE);
      yield;
    }
  },
  async *pets() {
    await startClient((player, other) => {
      for (const pet of [other, robotsByStageDistance(player)[0]]) assignPet(player, pet);
    });
    JumpMgr.Ins.jumpTo('FriendView', FriendViewType.Pet);
    await harness.waitUntilIdle();
    yield;
    await advanceTime(HOUR);
    yield;
    await harness.tapAndWait('oneKeyRewardBtn');
    await harness.tapAndWait('btn_confirm');
    yield;
    UIMgr.Ins.close('CommonRewardView');
    FriendPetProxy.Ins.InteractRequest({ playerId: harness.otherPlayer.id, id: 1 });
    await harness.waitUntilIdle();
    yield;
    await harness.tapAndWait('recordBtn');
    yield;
    await harness.tapAndWait('broadcastBtn');
    yield;
  },
  async *gear() {
    await startClient();
    const [{ uuid: heroUuid }] = heroesOf(harness.player);
    JumpMgr.Ins.jumpTo('ToySelectView', { heroUuid });
    await harness.waitUntilIdle();
    yield;
    await harness.tapAndWait(firstRowOf('toys').find('wearBtn')!);
    JumpMgr.Ins.jumpTo('RuneSelectView', { heroUuid, pos: 1 });
    await harness.waitUntilIdle();
    for (let slot = 1; slot <= 3; slot++) {
      yield;
      await harness.tapAndWait(firstRowOf('runeList').find('operateBtn')!);
    }
    JumpMgr.Ins.jumpIfUnlocked(Module.Equip);
    await harness.waitUntilIdle();
    yield;
  },
  async *activities() {
    await startClient(({ world }) => openAllActivities(world));
    for (const code of ActivityRowsLO.store.getKeys().filter((each) => ActivityModule.Ins.getInfo(each))) {
      ActivityModule.Ins.openViewByCode(code);
      await harness.waitUntilIdle();
      yield;
      UIMgr.Ins.closeAllViewAndPanel();
      await harness.waitUntilIdle();
    }
  },
} satisfies Record<string, () => AsyncGenerator>;

/** Plays the steps of a feature. Returns the texts that the player sees after each step. */
async function playScenario(scenario: () => AsyncGenerator): Promise<string[][]> {
  const textsByStep: string[][] = [];
  seedRandom('road');
  for await (const _ of scenario()) {
    textsByStep.push([...readOpenViews(), ...harness.errors.map(String)]);
    // Loading takes a different number of frames each time. Each step therefore begins at a full minute and with the
    // same random numbers.
    harness.clock.step((MINUTE - ((harness.clock.now() / 1000) % MINUTE)) * 1000);
    seedRandom('road');
  }
  return textsByStep;
}

test.each(Object.entries(SCENARIOS))(
  '%s works with a server that sends only the required data',
  async (_name, scenario) => {
    const expectedTexts = await playScenario(scenario);
    harness.end();
    omitOptionalFields(isDefaultValue);
    changeOwnPushes(OwnPushes.Late);
    expect(await playScenario(scenario)).toEqual(expectedTexts);
    harness.end();
    omitOptionalFields(isExtra);
    changeOwnPushes(OwnPushes.Few);
    const reducedTexts = await playScenario(scenario);
    // Texts that need data from the local server can be missing. No other text must replace them, and at least half of
    // the texts must remain.
    expect(reducedTexts.map((lines, i) => lines.filter((line) => line && !expectedTexts[i].includes(line)))).toEqual(
      expectedTexts.map(() => []),
    );
    expect(reducedTexts.findIndex((lines, i) => lines.length < expectedTexts[i].length / 2)).toBe(-1);
  },
);
