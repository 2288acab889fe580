/*
 * Tests levelling, stars, engraving, reset and wearing of relics against a sandbox game that is
 * built anew for each test. Some tests call the rules directly, others open panels, tap buttons by
 * node name and then compare the client's store with the expected values. Updates through
 * `updateMagicalByList` change the client's store, while `grant` and `pay` change the sandbox
 * player. Steps that send a request have to wait or step the game before the result is read.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BaseItem } from '#component/item/BaseItem';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { MagicalUtil } from '#config/growth/gear/MagicalUtil';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { Label } from '#engine/text/Label';
import { GameButton } from '#extension/component/GameButton';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { Magical_GameDef_S2C as Magical } from '#proxy/GameDefProto';
import { grant, pay } from '#sandbox/common/trade';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { BattleFormationModule } from '../formation/teams/BattleFormationModule';
import { MagicalModule } from '../gear/MagicalModule';
import { MagicalProxy } from '../gear/MagicalProxy';
import { HeroModule } from '../hero/HeroModule';
import { LevelUpMaterials, MaterialError } from './level/LevelUpMaterials';
import { MagicalRebornPanel } from './MagicalRebornPanel';
import { MagicalTab } from './MagicalTrainPanel';
import { SelectedMagical } from './SelectedMagical';
import { MagicalUpStarItemSelectPanel } from './star/MagicalUpStarItemSelectPanel';
import type { StarMaterial } from './star/MagicalUpStarItemSelectPanelItem';

/**
 * The tests rely on the table rows of these codes: SHELL is the least valuable material, then
 * TELESCOPE, and CROWN has a higher quality than TELESCOPE.
 */
const [CROWN, DRAGON, TELESCOPE, SHELL] = [80001, 80002, 80006, 80008];
/**
 * One piece is enough for an engraving: the engraving test takes both away and succeeds after
 * getting one back.
 */
const STAR_DUST = 30000151;

/**
 * Replaced before each test, so the helpers below may use it only while a test runs.
 */
let game: FeatureHarness;

beforeEach(async () => {
  game = createFeatureHarness((player) => {
    campaignState(player).sectionId = 30;
    grant(player, [
      [Entity.EEntityTypeMagical, CROWN, 1],
      [Entity.EEntityTypeMagical, DRAGON, 1],
      [Entity.EEntityTypeMagical, TELESCOPE, 2],
      [Entity.EEntityTypeMagical, SHELL, 40],
      [Entity.EEntityTypeItem, STAR_DUST, 2],
    ]);
  });
  await game.waitUntilOpen('HangUpView');
  // The request is not awaited itself. Without the wait that follows, a test could read the store
  // before the reply has filled it.
  MagicalProxy.Ins.GetMagicalInfoRequest();
  await game.waitUntilIdle();
});
// Returns the result of `end`, so that vitest waits for it if it is a promise.
afterEach(() => game.end());

const labelText = (parent: string, name: string) => game.find(parent).find(name)!.getComponent(Label)!.string;
/**
 * Looks the stack up again on each call, so a later check sees the new `num`. The result is
 * undefined once no free piece is left.
 */
const stackOf = (code: number) => MagicalModule.Ins.store.freePiecesOf(code)[0];
/**
 * Takes the first locked relic, which is unambiguous as long as a test upgrades just one.
 */
const upgradedMagical = () => MagicalModule.Ins.store.all.find(({ isLocked }) => isLocked)!;

async function openTrainPanel(uuid: string | undefined, tab: MagicalTab): Promise<void> {
  JumpMgr.Ins.jumpTo('MagicalTrainPanel', { myMagicalUuid: uuid, tab });
  await game.waitUntilOpen('MagicalTrainPanel');
  await game.waitUntilIdle();
}

test('adds the least valuable materials first, one level at a time, and skips materials of a higher quality', () => {
  // The id 'eater' matches no relic in the store, so no piece is set aside for the target and both
  // telescopes remain available as materials.
  const target: Magical = { ...stackOf(TELESCOPE), uuid: 'eater', level: 5 };
  const materials = new LevelUpMaterials(target);
  expect(materials.available.map(({ magicalInfo: { code } }) => code)).toEqual([SHELL, TELESCOPE, CROWN, DRAGON]);
  // Array elements are evaluated from left to right, so the call adds materials before the other
  // two values are read. The total grows from 500 to 1100, so the second level took 600.
  expect([materials.addForNextLevel(), materials._curUpLevel, materials.exp]).toEqual([undefined, 1, 500]);
  expect([materials.addForNextLevel(), materials._curUpLevel, materials.exp]).toEqual([undefined, 2, 1100]);
  // Success returns undefined, so the loop ends at the first error. This needs each error value to
  // be truthy.
  while (!materials.addForNextLevel());
  const [shells, telescopes, crown] = materials.available;
  expect([shells, telescopes, crown].map((material) => materials.chosenCountOf(material))).toEqual([40, 2, 0]);
  expect(materials.addForNextLevel()).toBe(MaterialError.NoneAvailable);
  materials.choose(crown, 1);
  expect(materials.chosenCountOf(crown), 'the player can still choose the crown').toBe(1);

  // One level below the maximum of 60, the player may still choose more than needed. The surplus
  // of both choices is reported as `lostExp`, while automatic adding stops with `EnoughChosen`.
  const nearMaxLevel = new LevelUpMaterials({ ...target, code: SHELL, level: 59 });
  expect(nearMaxLevel.choose(crown, 1)).toBeUndefined();
  // Index 3 is the dragon, last in the order checked above.
  expect(nearMaxLevel.choose(nearMaxLevel.available[3], 1)).toBeUndefined();
  expect([nearMaxLevel.lostExp, nearMaxLevel.addForNextLevel()]).toEqual([2100, MaterialError.EnoughChosen]);
  expect(new LevelUpMaterials({ ...target, level: 60 }).addForNextLevel()).toBe(MaterialError.MaxLevelReached);
});

test('stops at the maximum level, even if the table lists experience for another level', () => {
  const maxLevel = MagicalUtil.getMagicalMaxLevel(SHELL);
  // Makes the row of the last level claim that 500 experience leads further, which the code must
  // ignore.
  vi.spyOn(MagicalUtil.getMagicalLevelCfg(SHELL, maxLevel)!, 'exp', 'get').mockReturnValue(500);
  const lastLevelExp = MagicalUtil.getExpToNext(SHELL, maxLevel - 1);
  // `lastLevelExp` pays for the step to the maximum. The other 9000 stay as experience, although
  // they exceed the mocked 500 many times over.
  expect(MagicalUtil.addExp({ code: SHELL, level: maxLevel - 1 }, lastLevelExp + 9000)).toEqual({
    level: maxLevel,
    exp: 9000,
  });
  const [hero] = HeroModule.Ins.heroList;
  // The shells in the store could serve as materials, yet a worn relic at the maximum level must
  // not raise the hero's red mark.
  MagicalModule.Ins.updateMagicalByList([{ uuid: 'done', code: SHELL, level: maxLevel, heroUuid: hero.uuid }]);
  expect(MagicalModule.Ins.isHeroMagicalHaveRed(hero.uuid)).toBe(false);
});

test('accepts at most 100 different materials, whatever the number of pieces', () => {
  // Distinct ids keep these as 120 separate materials, whereas the 40 granted shells form one
  // stack.
  const manyMagicals = Array.from(
    { length: 120 },
    (_, i): Magical => ({ uuid: `one-${i}`, code: SHELL, num: 1, level: 1 }),
  );
  MagicalModule.Ins.updateMagicalByList(manyMagicals);
  const materials = new LevelUpMaterials({ uuid: 'eater', code: CROWN, level: 40 });
  const unstackedMaterials = materials.available.filter(({ magicalInfo: { uuid } }) => uuid?.startsWith('one-'));
  // The last 20 calls go beyond the limit, and their results are ignored because the count of
  // `costs` shows that they added nothing.
  for (const material of unstackedMaterials) materials.choose(material, 1);
  expect([materials.costs.length, materials.addForNextLevel()]).toEqual([100, MaterialError.TooManyMaterials]);
});

test('a 神器 from a stack can be levelled up, given stars, engraved and reset while its page stays open', async () => {
  await openTrainPanel(stackOf(CROWN).uuid, MagicalTab.Level);
  await game.tapAndWait('btn_upLevel');
  expect(game.shownMessages).toContain('请放入升级道具');
  await game.tapAndWait('btn_add');
  // Two taps without a wait between them must spend one shell, not two: the stack goes from 40 to
  // 39 and the level from 1 to 2.
  game.tap('btn_upLevel');
  game.tap('btn_upLevel');
  game.step(2);
  expect([upgradedMagical().level, stackOf(SHELL).num, labelText('bottle', 'lb_level')]).toEqual([2, 39, 'Lv.2']);

  // The id is read again from the store, because a relic that leaves its stack can get a new one.
  await openTrainPanel(upgradedMagical().uuid, MagicalTab.Star);
  await game.tapAndWait('btn_upStar');
  const starsByPosition = () => [...(upgradedMagical().positions ?? [])].map(({ level }) => level);
  expect([starsByPosition(), stackOf(SHELL).num]).toEqual([[1, 0, 0, 0, 0], 38]);
  await game.tapAndWait('btn_upStar');
  expect(starsByPosition(), 'the next star goes to the second position').toEqual([1, 1, 0, 0, 0]);

  await openTrainPanel(upgradedMagical().uuid, MagicalTab.Engrave);
  await game.tapAndWait('btn_engrave');
  expect(game.shownMessages).toContain('请先选择要刻印的词条');
  await game.tapAndWait(game.find('engraveEntries').children.find(({ active }) => active)!);
  await game.tapAndWait('btn_engrave');
  // Removes the needed items only on the server, so that it refuses the request.
  pay(game.player, [[Entity.EEntityTypeItem, STAR_DUST, 2]]);
  // The client still believes it has both pieces, so it sends the request and the refusal comes
  // from the server.
  await game.tapAndWait('btn_confirm');
  grant(game.player, [[Entity.EEntityTypeItem, STAR_DUST, 1]]);
  await game.tapAndWait('btn_engrave');
  await game.tapAndWait('btn_confirm');
  expect([...(upgradedMagical().entries ?? [])][0], 'the page works again after a refused request').toMatchObject({
    value: 800,
  });

  await game.tapAndWait('btn_reset');
  await game.waitUntilOpen('MagicalRebornPanel');
  await game.waitUntilIdle();
  const reset = UIMgr.Ins.getView(MagicalRebornPanel)!;
  // Levels and stars are refunded as one entry of shells. The item spent on engraving is not among
  // the rewards.
  expect(reset.component('rewards', ScrollerListComponent).dataProvider).toHaveLength(1);
  await game.tapAndWait(reset.node('btn_confirm'));
  await game.tapAndWait('sure_btn');
  // The relic is still found by `isLocked` after the reset, although its level and stars are back
  // at the start.
  expect([starsByPosition(), upgradedMagical().level, stackOf(SHELL).num]).toEqual([[0, 0, 0, 0, 0], 1, 40]);
  expect(game.errors).toEqual([]);
});

test('keeps the materials chosen for a star when the list changes, as long as the player has them', async () => {
  await openTrainPanel(stackOf(CROWN).uuid, MagicalTab.Star);
  const shownCost = () => game.find('slot').find('cost')!.getComponent(BaseItem)!.loader?.code;
  expect(shownCost()).toBe(SHELL);
  await game.tapAndWait('slot');
  const selectPanel = UIMgr.Ins.getView(MagicalUpStarItemSelectPanel)!;
  const rows = selectPanel.component('candidates', ScrollerListComponent);
  const choose = (code: number) => {
    // Searches by code instead of using a fixed index, so the helper does not depend on the order
    // of the rows.
    const index = [...rows.dataProvider].findIndex((material) => (material as StarMaterial).magicalInfo.code === code);
    return game.tapAndWait(rows.getItemByIndex(index)!.find('btn_choose')!);
  };
  await choose(SHELL);
  await choose(TELESCOPE);
  // The list changes while the choice is still unconfirmed, which must not undo it.
  MagicalModule.Ins.updateMagicalByList([{ uuid: 'early', code: SHELL, num: 1 }]);
  await game.waitUntilIdle();
  await game.tapAndWait(selectPanel.node('btn_confirm'));
  expect(shownCost()).toBe(TELESCOPE);

  // Another shell arrives after the confirmation. The slot must keep the telescope instead of
  // returning to its default, the shell.
  MagicalModule.Ins.updateMagicalByList([{ uuid: 'new', code: SHELL, num: 1 }]);
  await game.waitUntilIdle();
  expect(shownCost()).toBe(TELESCOPE);
  // A `num` of 0 removes the stack, so the chosen telescope is gone and the slot falls back to the
  // shell.
  MagicalModule.Ins.updateMagicalByList([{ ...stackOf(TELESCOPE), num: 0 }]);
  await game.waitUntilIdle();
  expect(shownCost()).toBe(SHELL);
});

test('a tap requests the refund of a reset again after the first request has failed', async () => {
  // Stalled before the panel opens, so that its request for the refund stays unanswered until the
  // connection breaks.
  game.network.isStalled = true;
  JumpMgr.Ins.jumpTo('MagicalRebornPanel', new SelectedMagical(stackOf(CROWN).uuid!));
  await game.waitUntilIdle();
  game.tap('btn_confirm');
  game.network.breakConnections();
  game.network.isStalled = false;
  const button = game.find('btn_confirm').getComponent(GameButton)!;
  await game.waitUntil('the request has failed', () => !button.isBusy);
  game.connect();
  // This tap only repeats the request, hence no message yet. The next one acts on the reply and
  // reports that there is nothing to refund.
  game.tap('btn_confirm');
  await game.waitUntilIdle();
  expect(game.shownMessages).toEqual([]);
  await game.tapAndWait('btn_confirm');
  expect(game.shownMessages).toEqual(['它还没吃过东西，不用重生']);
});

test('finds a 神器 under its new id after it has left its stack', () => {
  const { uuid } = stackOf(DRAGON);
  const selected = new SelectedMagical(uuid!);
  // The old id disappears and the new one arrives in the same update, after `selected` was created
  // with the old id.
  MagicalModule.Ins.updateMagicalByList([
    { uuid, num: 0 },
    { uuid: 'new', code: DRAGON, num: 1, level: 2 },
  ]);
  expect(selected.magical).toMatchObject({ uuid: 'new', level: 2 });
});

test('unlocks the page when the connection breaks during a level-up, and spends the materials once', async () => {
  await openTrainPanel(stackOf(CROWN).uuid, MagicalTab.Level);
  await game.tapAndWait('btn_add');
  game.network.isStalled = true;
  game.tap('btn_upLevel');
  game.network.breakConnections();
  game.network.isStalled = false;
  const button = game.find('btn_upLevel').getComponent(GameButton)!;
  await game.waitUntil('the button is unlocked', () => !button.isBusy);
  game.connect();
  // Loads the relics again after the reconnect, so that the next tap starts from the server's
  // state.
  MagicalProxy.Ins.GetMagicalInfoRequest();
  await game.waitUntilIdle();
  // `btn_add` is not tapped again. Both taps on this button together must cost one shell and give
  // one level.
  await game.tapAndWait('btn_upLevel');
  game.step(2);
  expect([upgradedMagical().level, stackOf(SHELL).num]).toEqual([2, 39]);
});

test('offers the strongest 神器 first, also for a hero in a battle team', async () => {
  const [heroA, heroB] = HeroModule.Ins.uuidListOnPos;
  const choose = async (data: object) => {
    JumpMgr.Ins.jumpTo('MagicalSelectPanel', data);
    await game.waitUntilOpen('MagicalSelectPanel');
    await game.waitUntilIdle();
    await game.tapAndWait(
      game.find('magicals').getComponent(ScrollerListComponent)!.getItemByIndex(0)!.find('btn_wear')!,
    );
  };
  await choose({ heroUuid: heroA });
  const worn = MagicalModule.Ins.getHeroMagical(heroA)!;
  // Either relic may rank first, so the test accepts both.
  expect([CROWN, DRAGON]).toContain(worn.code);
  expect([...(worn.entries ?? [])].length).toBeGreaterThan(1);
  expect(game.isOpen('MagicalSelectPanel')).toBe(false);

  const { Ins: teams } = BattleFormationModule;
  teams.changeTeam(1, [{ pos: 1, uuid: heroB }]);
  await game.waitUntilIdle();
  // With a `teamId` the relic goes to the hero's gear in that team, so the checks below read it
  // from the team. It must also count as used and be refused as a material.
  await choose({ heroUuid: heroB, teamId: 1 });
  const teamMagical = teams.getTeamGear(1, heroB).magical!;
  expect([
    teams.getTeamMagical(1, teamMagical.uuid!).heroUuid,
    MagicalModule.Ins.isUsableAsMaterial(teamMagical),
  ]).toEqual([heroB, false]);
  JumpMgr.Ins.jumpTo('MagicalDetailPanel', { myMagicalUuid: teamMagical.uuid, heroUuid: heroB, teamId: 1 });
  await game.waitUntilOpen('MagicalDetailPanel');
  await game.waitUntilIdle();
  // Within a team the panel offers to take the relic off and hides the training button.
  expect([labelText('btn_wear', 'text'), game.find('btn_train').activeInHierarchy]).toEqual(['卸 下', false]);
  await game.tapAndWait('btn_wear');
  expect([teams.getTeamGear(1, heroB).magical, game.errors]).toEqual([undefined, []]);
});
