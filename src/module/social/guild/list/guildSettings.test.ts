/*
 * Drives the guild settings windows through their node names, with requests answered by the
 * harness's simulated server. Every test starts with a player who has just founded a guild, so
 * flag, recruiting text and detail data have known starting values. Checks cover both sides of a
 * save: the message shown to the player and the guild data held by GuildModule.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { GuildIconLO } from '#config/tables/guild';
import { diamonds } from '#content/tables/items';
import { UIMgr } from '#core/manager/UIMgr';
import { EditBox } from '#engine/form/EditBox';
import { Label } from '#engine/text/Label';
import { UILayerType } from '#extension/view/layers';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { grant } from '#sandbox/common/trade';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { GuildModule } from '../GuildModule';
import { GuildProxy } from '../GuildProxy';
import { FlagTab } from './FlagTabsPanel';
import { GuildFlags } from './GuildFlags';
import { GuildUpdateRecruitmentView } from './GuildUpdateRecruitmentView';
import { GuildUpdateRecruitmentView2 } from './GuildUpdateRecruitmentView2';

let harness: FeatureHarness;
// Stage and diamonds are given while the harness is created, before the request to found the guild
// goes out. The wait at the end lets the answer arrive, as the tests read the guild's detail data.
beforeEach(async () => {
  harness = createFeatureHarness((player) => {
    advanceToStage(player, 21);
    grant(player, [diamonds(1000)]);
  });
  const flag = { icon: 'gonghui_img_tuan1', avatar: 'gonghui_img_qizi1' };
  GuildProxy.Ins.CreateGuildRequest({ name: '骨头汤', ...flag, notice: '汪', inviteContent: '来' });
  await harness.waitUntilIdle();
});
afterEach(() => harness.end());

const getGuild = () => GuildModule.Ins.playerGuildDetail?.guild;
const findEditBox = (name: string) => harness.find(name).getComponent(EditBox)!;
const openTab = async (tab: FlagTab) => {
  harness.find('route_tab_bar').getComponent(TabBarComponent)!.setIndex(tab);
  await harness.waitUntilIdle();
};

test('the required strength must be a whole number, and an empty recruiting text changes nothing', async () => {
  UIMgr.Ins.open(GuildUpdateRecruitmentView2, UILayerType.View);
  await harness.waitUntilIdle();
  // The first four inputs are each refused with the same message, and the window stays usable, so
  // one run can end with the valid 5000.
  for (const requiredStrength of ['', '-5', '1.5', '很强', '5000']) {
    findEditBox('applyFightCapEdt').string = requiredStrength;
    await harness.tapAndWait('confirmBtn');
  }
  expect(harness.shownMessages).toEqual([...Array(4).fill('请输入申请战力'), '修改成功']);
  expect(getGuild()?.requireInfo).toMatchObject({ requireFightCap: 5000 });

  // Switching to free entry hides the strength field. The 5000 saved above must survive that,
  // although the field can't be seen any more.
  await harness.tapAndWait('checkRightbtn');
  expect(harness.find('applyFightCapGp').active).toBe(false);
  findEditBox('recruitingEdt').string = '';
  await harness.tapAndWait('confirmBtn');
  expect(getGuild()?.requireInfo).toMatchObject({ agreeAll: true, requireFightCap: 5000 });
  expect(GuildModule.Ins.playerGuildDetail?.inviteContent, 'an empty text changes nothing').toBe('来');
});

test('a locked flag part can be previewed, but saving it shows how to unlock it', async () => {
  UIMgr.Ins.open(GuildUpdateRecruitmentView2, UILayerType.View);
  await harness.waitUntilIdle();
  await openTab(FlagTab.AvatarBg);
  const rows = GuildIconLO.store.getValues();
  // Rows with a condition text start out locked. The index is used for the table and for the list
  // on screen, so both must have the same order.
  const lockedIndex = rows.findIndex(({ condition }) => condition !== '');
  const list = harness.find('flag_list').getComponent(ScrollerListComponent)!;
  // Returns the date label, the saved icon and the last message. `splice(0)` empties the message
  // log, so the next call can't pick up an old message.
  const chooseAndConfirm = async (index: number) => {
    list.scrollToIndex(index);
    harness.step();
    await harness.tapAndWait(list.getItemByIndex(index)!);
    await harness.tapAndWait('confirmBtn');
    return [
      harness.find('cur_date_lb').getComponent(Label)!.string,
      getGuild()?.icon,
      harness.shownMessages.splice(0).at(-1),
    ];
  };
  const { condition, icon } = rows[lockedIndex];
  // The label already describes the tapped part, while the guild keeps its icon from the setup.
  // The message is the condition text of the table row.
  expect(await chooseAndConfirm(lockedIndex)).toEqual(['未获得', 'gonghui_img_tuan1', condition]);
  expect(await chooseAndConfirm(1)).toEqual(['永久', rows[1].icon, '修改成功']);

  const world = harness.network.server.world;
  // This changes the server's world directly. The client's data is then requested again, before
  // the same part is tried a second time.
  world.transact(() => grant(harness.player, [[Entity.EEntityTypeGuildIcon, rows[lockedIndex].id, 1]]));
  GuildModule.Ins.getGuildBaseInfo();
  await harness.waitUntilIdle();
  expect(await chooseAndConfirm(lockedIndex)).toEqual(['永久', icon, '修改成功']);
});

test('a flag part is locked again when it expires', () => {
  const part = GuildIconLO.store.getValues().find(({ condition }) => condition !== '')!;
  // `dt` is in seconds and the clock steps in milliseconds, so 60_000 lands exactly on the expiry
  // time. A part therefore counts as locked from that very second on.
  GuildFlags.Ins.setParts([{ code: part.id, dt: harness.player.now + 60 }]);
  const isUnlocked = () => GuildModule.Ins.checkGuildAvatarUnlock(part).isUnlock;
  expect(isUnlocked()).toBe(true);
  harness.clock.step(60_000);
  expect(isUnlocked()).toBe(false);
});

test('the settings window stays open when the server pushes guild data, and closes after the player has saved a change', async () => {
  UIMgr.Ins.open(GuildUpdateRecruitmentView, UILayerType.View);
  await harness.waitUntilIdle();
  await harness.tapAndWait('bgRightbtn');
  // Setting the same detail again stands for a push from the server. It arrives between choosing a
  // new icon and saving it.
  GuildModule.Ins.setDetail(GuildModule.Ins.playerGuildDetail);
  expect([harness.isOpen('GuildUpdateRecruitmentView'), harness.shownMessages]).toEqual([true, []]);
  await harness.tapAndWait('confirmBtn');
  expect([harness.isOpen('GuildUpdateRecruitmentView'), harness.shownMessages]).toEqual([false, ['修改成功']]);
  // The icon chosen before the push is the one that was saved, so the push didn't reset the
  // choice.
  expect(getGuild()?.icon).toBe('gonghui_img_tuan2');
});
