/*
 * Runs the client against a sandbox player to test names, portraits, costumes, fights, level-ups
 * and player cards. A new harness is made before each test; most steps tap nodes by name or open
 * views directly, then wait for the game to settle before reading labels, views and modules. Some
 * tests change the sandbox player behind the client's back and then start the game anew, which
 * shows what was really stored. Others stall the network to look at the time between a request and
 * its response.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ListView } from '#component/list/ListView';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { getTotalExpForLevel } from '#config/playerLevel';
import type { IEntityDataLoader } from '#config/schema/entities';
import { AvatarLO } from '#config/tables/item';
import { SummonerDermaLO } from '#config/tables/summoner';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { getAvatarFrameSource, getAvatarSource } from '#core/utils/getAvatarSource';
import { EditBox } from '#engine/form/EditBox';
import { pointer } from '#engine/input/Pointer';
import { Label } from '#engine/text/Label';
import { GameButton } from '#extension/component/GameButton';
import { GameSprite } from '#extension/component/GameSprite';
import { GrayEffect } from '#extension/effect/GrayEffect';
import { UILayerType } from '#extension/view/layers';
import type { BaseInfo_GameDef_S2C as BaseInfo } from '#proxy/GameDefProto';
import { LevelUpRewardP_PlayerInfo_S2C } from '#proxy/PlayerInfoProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { type EntityTriple, grant } from '#sandbox/common/trade';
import { summonerOf } from '#sandbox/features/heroes/leader';
import { baseInfoOf } from '#sandbox/features/player/baseInfo';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { BagProxy } from '../bag/BagProxy';
import { BattleModule, BattleModuleEventType } from '../battle/BattleModule';
import { SummonerDermaProxy } from '../summoner/SummonerDermaProxy';
import { WalletModule } from '../wallet/WalletModule';
import { getPlayerFigure } from './head/getPlayerFigure';
import { AvatarTabType, type CandidateEntry } from './looks/avatarCandidates';
import { PlayerInfoProxy } from './PlayerInfoProxy';
import { PlayerModule } from './PlayerModule';

/**
 * Item codes. In the triples for `grant` the code stands between the entity type 3 and the amount,
 * and a negative amount takes the item away.
 */
const SUN_FACE = 30000181;
const GOLD_FRAME = 30000191;
const NAME_CARD = 30000121;
const HOURGLASS = 30000162;

let game: FeatureHarness;

// The tests of portraits and frames need one owned entry beyond the ordinary ones on the special
// tab and on the frame tab.
beforeEach(async () => {
  game = createFeatureHarness((player) =>
    grant(player, [
      [3, SUN_FACE, 1],
      [3, GOLD_FRAME, 1],
    ]),
  );
  await game.waitUntilIdle();
});

afterEach(() => game.end());

/**
 * Reads the module anew at each call, so a check after a request or a new start doesn't see an old
 * object.
 */
const info = () => PlayerModule.Ins.playerInfo!;
/**
 * Changes the sandbox player without a tap or request of the client. The tests call `returnHome`
 * afterwards, so that the client starts with the changed items.
 */
const grantToPlayer = (...triples: EntityTriple[]) => grant(game.player, triples);
/** Text of a label. A label in an open view takes precedence over one on the home screen. */
const textOf = (name: string) =>
  (UIMgr.Ins.getLayer(UILayerType.View).find(name) ?? game.find(name)).getComponent(Label)!.string;

/**
 * Enters the game again with the same sandbox player. What is still there afterwards was stored
 * outside the client's views.
 */
async function returnHome(): Promise<void> {
  game.enter();
  await game.waitUntilIdle();
}

/**
 * Pass `opened` if the tap opens a view. The wait for loading comes after that, because the new
 * view may start loads of its own.
 */
async function tap(name: string, opened?: string): Promise<void> {
  game.tap(name);
  if (opened) await game.waitUntilOpen(opened);
  await game.waitForLoading();
  game.step(0.5);
}

/**
 * `button` selects how the name is paid for: the tests confirm the free first name with
 * `btn_comfirm2` and later ones with `btn_comfirm`.
 */
async function rename(name: string, button: string): Promise<void> {
  await tap('btn_changeName', 'ChangeRoleNamePanel');
  game.find('ed_input').getComponent(EditBox)!.string = name;
  await tap(button);
}

const diamonds = () => WalletModule.Ins.getCurrency(Money.EPropertyTypeDiamond);

// Diamonds go from 1000 to 1000 for the free name, then to 800 for the second. The third name uses
// up a name card instead, so 800 remain.
test('the first name is free, later ones have a price, and the name is kept after a new start', async () => {
  await tap('playerHead', 'PlayerInfoPanel');
  for (const [name, errorMessage] of [
    ['', '请输入角色名字'],
    ['<b>阿福', '不能包含特殊字符'],
    [info().name!, '该名称已存在'],
  ]) {
    await rename(name, 'btn_comfirm2');
    // `splice(0)` empties the list while reading it, so the next check sees only messages that
    // came later.
    expect(game.shownMessages.splice(0)).toEqual([errorMessage]);
    await tap('btn_cancel');
  }
  await rename('奔跑的柯基', 'btn_comfirm2');
  expect(game.shownMessages.splice(0), 'another player already has this name').toEqual(['该名称已存在']);
  await rename('阿福', 'btn_comfirm2');
  expect([textOf('lb_name'), textOf('playerName'), diamonds()]).toEqual(['阿福', '阿福', 1000]);

  await rename('闪电般的小奶狗', 'btn_comfirm');
  expect([textOf('lb_name'), diamonds()]).toEqual(['闪电般的小奶狗', 800]);
  // Must come before `returnHome`, which is how the client learns of the card.
  grantToPlayer([3, NAME_CARD, 1]);
  await returnHome();
  expect([textOf('playerName'), diamonds()]).toEqual(['闪电般的小奶狗', 800]);
  await tap('playerHead', 'PlayerInfoPanel');
  await rename('阿福', 'btn_comfirm');
  expect([textOf('playerName'), diamonds()]).toEqual(['阿福', 800]);
  expect(game.errors).toEqual([]);
});

const avatarList = () => game.find('list_heads').getComponent(ScrollerListComponent)!;

/** Puts on the first portrait or frame of a tab for which `isMatch` returns true. */
async function putOnFirst(tab: AvatarTabType, isMatch: (entry: CandidateEntry) => boolean): Promise<void> {
  // The tab comes first, since it decides which entries the list holds. Scrolling and the second
  // wait then give the entry an item that can be tapped. `isMatch` must fit at least one entry, as
  // there is no item for the index -1.
  game.find('tabbar').getComponent(TabBarComponent)!.setIndex(tab);
  await game.waitForLoading();
  const entries = avatarList().dataProvider as CandidateEntry[];
  const index = entries.findIndex(isMatch);
  avatarList().scrollToIndex(index);
  await game.waitForLoading();
  game.tap(avatarList().getItemByIndex(index)!);
  // Doesn't wait for the response. Callers wait themselves, or stall the network beforehand to
  // examine the button while the request is pending.
  game.tap('btn_ope');
}

/**
 * Being owned is not enough: entries with an `iconSource` are left out.
 */
const canPutOn = ({ vo, iconSource }: CandidateEntry) => vo.baseInfo.isGet && !iconSource;

test('puts on owned portraits and frames, and keeps them after a new start', async () => {
  await tap('playerHead', 'PlayerInfoPanel');
  await tap('btn_changeAvatar', 'ModifyAvatarPanel');
  await putOnFirst(AvatarTabType.Normal, canPutOn);
  await game.waitForLoading();
  const portrait = info().avatar;
  // Any text will do as the portrait, because the first match depends on the tables. The button
  // turns gray once the selected portrait is in use.
  expect([portrait, game.find('btn_ope').getComponent(GrayEffect)!.enabled]).toEqual([
    expect.stringMatching(/./),
    true,
  ]);
  await putOnFirst(AvatarTabType.Special, canPutOn);
  await game.waitForLoading();
  expect(info().avatar).toContain('sun');
  await putOnFirst(AvatarTabType.Frame, canPutOn);
  await game.waitForLoading();
  // Kept for the comparison after the new start, when `info()` returns newly loaded data.
  const { avatar, frame } = info();
  expect(frame).toContain('gold');

  await returnHome();
  expect(info()).toMatchObject({ avatar, frame });
  const head = game.find('playerHead');
  // Searches below the head only, so that pictures of the same name elsewhere don't count.
  const source = (name: string) => head.find(name)!.getComponent(GameSprite)!.source;
  expect([source('img_avatar'), source('img_frame')]).toEqual([getAvatarSource(avatar), getAvatarFrameSource(frame)]);

  await tap('playerHead', 'PlayerInfoPanel');
  await tap('btn_changeAvatar', 'ModifyAvatarPanel');
  // The entry without a code stands for no frame. Choosing it empties the frame but must not touch
  // the portrait.
  await putOnFirst(AvatarTabType.Frame, ({ vo }) => !vo.baseInfo.code);
  await game.waitForLoading();
  expect([info().frame, info().avatar, game.errors]).toEqual(['', avatar, []]);

  grantToPlayer([3, SUN_FACE, -1]);
  await returnHome();
  expect(info().avatar, 'the portrait is reset because its item is gone').toBe('');
});

test('other players see the leader in the current costume until the player chooses another portrait', async () => {
  // Returns the figure twice, first from the client's data and then from what the sandbox tells
  // about the player. Both must agree.
  const wearCostume = async (code: number) => {
    SummonerDermaProxy.Ins.WearDermaRequest({ code });
    await game.waitUntilIdle();
    return [getPlayerFigure(info()), getPlayerFigure(baseInfoOf(game.player) as BaseInfo)];
  };
  const costumeIds = SummonerDermaLO.store.getKeys().slice(0, 3);
  const costumeFigures = costumeIds.map((code) => AvatarLO.get(code)!.model);
  // Gives the costumes directly to the sandbox leader, because only owned ones can be worn.
  summonerOf(game.player).dermas.push(...costumeIds);
  expect(await wearCostume(costumeIds[1])).toEqual([costumeFigures[1], costumeFigures[1]]);
  // Chooses the portrait that is already shown. The portrait must still follow the leader's costume afterwards.
  PlayerInfoProxy.Ins.ChangeAvatarRequest({ avatar: info().avatar }, []);
  expect(await wearCostume(costumeIds[2])).toEqual([costumeFigures[2], costumeFigures[2]]);
  // From here the portrait is fixed to costume 0. Wearing costume 1 next must therefore still give
  // figure 0, on both sides.
  PlayerInfoProxy.Ins.ChangeAvatarRequest({ avatar: AvatarLO.get(costumeIds[0])!.avatar2 }, []);
  expect(await wearCostume(costumeIds[1])).toEqual([costumeFigures[0], costumeFigures[0]]);
});

// No player has the id 999,999. The two views take it in different forms, one as a plain number
// and one within an object.
test.each([
  ['OtherPlayerInfoPanel', 999_999],
  ['FriendPetChallengePanel', { playerId: 999_999 }],
])('%s closes with one message if the player no longer exists', async (name, data) => {
  UIMgr.Ins.openByName(name, UILayerType.View, data);
  await game.waitUntilOpen(name);
  await game.waitUntilIdle();
  // Compares the whole list of messages, so a second copy of the same message fails the test too.
  expect([game.isOpen(name), game.shownMessages]).toEqual([false, ['玩家不存在']]);
});

test("a second tap on a slow connection doesn't start a second friendly fight", async () => {
  const startedFights: string[] = [];
  const onFightStart = (_event: BattleModuleEventType, [uuid]: [string]) => void startedFights.push(uuid);
  BattleModule.Ins.addListener(BattleModuleEventType.ReceiveNewBattle, onFightStart);
  UIMgr.Ins.openByName('OtherPlayerInfoPanel', UILayerType.View, game.otherPlayer.id);
  await game.waitUntilIdle();
  // Stalled only after the panel has loaded, so that the fight request is held back and not the
  // player's data.
  game.network.isStalled = true;
  // Time passes after each tap while the response is still missing, so a button that unlocks
  // itself after a short delay would send a second request.
  for (let taps = 0; taps < 2; taps++) {
    game.tap('btn_fight');
    game.step(1);
  }
  game.network.isStalled = false;
  await game.waitUntilIdle();
  expect(startedFights).toHaveLength(1);
});

test('a request error or a lost connection leaves the portrait unchanged and unlocks the button', async () => {
  await tap('playerHead', 'PlayerInfoPanel');
  // The home screen has a node of the same name, so the search is limited to the layer of views.
  game.tap(UIMgr.Ins.getLayer(UILayerType.View).find('playerHead')!);
  await game.waitUntilOpen('ModifyAvatarPanel');
  await game.waitUntilIdle();
  // Selects a portrait that the player doesn't own. The tap on the button then gives only a
  // message.
  await putOnFirst(AvatarTabType.Normal, ({ vo }) => !vo.baseInfo.isGet);
  const chosen = () =>
    (avatarList().dataProvider as CandidateEntry[]).filter((entry) => entry.chosen).map(({ vo }) => vo);
  const before = chosen();
  // Pushes the unchanged profile, which could make the panel rebuild its list and lose the
  // selected entry.
  PlayerModule.Ins.onPlayerInfoPush(info());
  expect([before.length, chosen()], 'a profile update keeps the selection').toEqual([1, before]);
  expect([game.find('btn_ope').getComponent(GrayEffect)!.enabled, game.shownMessages.splice(0)]).toEqual([
    true,
    [expect.stringContaining('可激活')],
  ]);

  const confirmButton = game.find('btn_ope').getComponent(GameButton)!;
  // The first failure takes the item away while the request is under way, so the sandbox refuses
  // it. The second cuts the connection, so no response comes at all.
  for (const fail of [() => grant(game.player, [[3, SUN_FACE, -1]]), () => game.network.breakConnections()]) {
    game.network.isStalled = true;
    await putOnFirst(AvatarTabType.Special, canPutOn);
    expect(confirmButton.isBusy, 'the button is locked during the request').toBe(true);
    fail();
    game.network.isStalled = false;
    await game.waitUntil('the button is unlocked', () => !confirmButton.isBusy);
    // The messages are not emptied between the rounds. The same single message after the second
    // round means that the lost connection added none.
    expect([info().avatar, game.shownMessages]).toEqual(['', ['尚未拥有该形象']]);
  }
});

test('shows a new level on the home screen after the reward view, and pays the reward of the level once', async () => {
  const before = diamonds();
  grantToPlayer([3, HOURGLASS, 9]);
  await returnHome();
  BagProxy.Ins.UsePropRequest({ code: HOURGLASS, num: 9 }, []);
  await game.waitUntilOpen('CommonRewardView');
  // The level has already been earned, but the client keeps showing level 1 until the reward view
  // is gone.
  expect([info().level, game.isOpen('PlayerLevelUpPanel')]).toEqual([1, false]);
  game.step(1);
  // Measured now, because the button no longer exists when its position is tapped below.
  const button = game.find('sure_btn').worldRect();
  // Opened before the reward view closes, so that there is no moment without an open view in which
  // the level-up panel could appear.
  UIMgr.Ins.openByName('PlayerInfoPanel', UILayerType.View);
  await game.waitUntilIdle();
  UIMgr.Ins.close('CommonRewardView');
  game.step(5);
  await game.waitUntilIdle();
  expect(game.isOpen('PlayerLevelUpPanel'), 'waits while another view is open').toBe(false);
  UIMgr.Ins.close('PlayerInfoPanel');
  await game.waitUntilOpen('PlayerLevelUpPanel');
  const level = info().level!;
  expect(level).toBeGreaterThan(1);
  // The hourglasses bring 18 hours with 6 diamonds each, and each new level brings 20 diamonds.
  const expectedDiamonds = before + 18 * 6 + 20 * (level - 1);
  // If the new level were 3, for example, the gain would be 18 * 6 + 20 * 2 = 148 diamonds.
  expect([textOf('lb_newLevel'), diamonds()]).toEqual([String(level), expectedDiamonds]);
  // The rewards start to drop in after 0.65 seconds and take 0.25, so by now they are in place and
  // could catch the tap.
  game.step(1.5);
  // Taps the position where the reward view had its button. This closes the level-up panel, and opens no details of a
  // reward.
  const [x, y] = [button.x + button.width / 2, button.y + button.height / 2];
  // Uses the raw pointer instead of `game.tap`, so that whatever lies at this position receives
  // the tap.
  pointer.down(x, y);
  pointer.up(x, y);
  await game.waitUntilIdle();
  expect(['PlayerLevelUpPanel', 'ItemSimpleDetailView'].filter((name) => game.isOpen(name))).toEqual([]);
  await returnHome();
  // Another start must not pay the reward of the level again.
  expect([info().level, diamonds()]).toEqual([level, expectedDiamonds]);
});

test('shows several new levels together, whether the rewards arrive before or after the levels', async () => {
  // Grants 20 diamonds and announces them to the client without any change of level, so the test
  // can choose the order of both.
  const pushLevelReward = async () => {
    const clientReward = grant(game.player, [[1, Money.EPropertyTypeDiamond, 20]]);
    game.player.push(LevelUpRewardP_PlayerInfo_S2C, { clientReward });
    await game.waitUntilIdle();
  };
  // Adds the whole distance between the current level and the next, which is enough wherever the
  // player stands within the level.
  const gainLevel = () =>
    PlayerModule.Ins.changeExp(getTotalExpForLevel(info().level! + 1) - getTotalExpForLevel(info().level!));
  await pushLevelReward();
  expect(PlayerModule.Ins.needShowLevelUpPanel(), 'not shown before the level is reached').toBe(false);
  // Two levels follow the first reward, and the second reward comes last. The panel must combine
  // them into one step from 1 to 3, with a single entry of 20 + 20 = 40 diamonds.
  gainLevel();
  gainLevel();
  await pushLevelReward();
  expect(PlayerModule.Ins.needShowLevelUpPanel()).toBe(true);
  PlayerModule.Ins.showLevelUpPanel();
  await game.waitUntilOpen('PlayerLevelUpPanel');
  const shownRewards = game.find('gp_rewards').getComponent(ListView)!.dataProvider as readonly IEntityDataLoader[];
  expect([textOf('lb_oldLevel'), textOf('lb_newLevel'), ...shownRewards.map(({ num }) => num)]).toEqual(['1', '3', 40]);
});

test('a new level shows which feature unlocks next', async () => {
  // Returns false if the row for the next feature is hidden, and its text otherwise.
  const nextFeatureText = async (level: number) => {
    UIMgr.Ins.openByName('PlayerLevelUpPanel', UILayerType.View, { oldLevel: level - 1, level });
    await game.waitUntilOpen('PlayerLevelUpPanel');
    return game.find('gp_fly').active && textOf('lb_fly');
  };
  // Level 3 announces the feature of level 4. At level 4 the row must be hidden.
  expect([await nextFeatureText(3), await nextFeatureText(4)]).toEqual(['达到4级解锁私信', false]);
});

test("a player's card shows the team, and a tap on a hero opens its details", async () => {
  // The player's own id is used, so the name on the card can be compared with known data.
  const { playerId, name } = info();
  JumpMgr.Ins.jumpTo('OtherPlayerInfoPanel', playerId);
  await game.waitUntilOpen('OtherPlayerInfoPanel');
  game.step(0.5);
  expect(textOf('lb_name')).toBe(name);
  await tap('pos1', 'CommonHeroInfoDetailView');
  expect([textOf('heroName'), game.errors]).toEqual([expect.stringMatching(/./), []]);
  const pages = game
    .find('tabbar')
    .getComponent(TabBarComponent)!
    .data.map(({ text }) => text);
  expect(pages, 'includes pages that are locked for this player').toEqual(['培 养', '装 备', '符 文']);
  await tap('heroAllAttrBtn', 'HeroAttrDetailView');
  UIMgr.Ins.close('HeroAttrDetailView');
  // Holds the response back to check the view while it waits for the hero.
  game.network.isStalled = true;
  JumpMgr.Ins.jumpTo('CommonHeroInfoDetailView', { playerId, moduleId: 9, pos: 77 });
  expect(game.find('shown').active, 'the hero is hidden until the response arrives').toBe(false);
  game.network.isStalled = false;
  // Hands over the response at once, so the next line can check the view without waiting.
  game.network.deliver();
  expect(game.isOpen('CommonHeroInfoDetailView'), 'closes if the team has no hero at this position').toBe(false);
});
