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

let play: FeatureHarness;
beforeEach(async () => {
  play = createFeatureHarness((player) => {
    advanceToStage(player, 21);
    grant(player, [diamonds(1000)]);
  });
  const flag = { icon: 'gonghui_img_tuan1', avatar: 'gonghui_img_qizi1' };
  GuildProxy.Ins.CreateGuildRequest({ name: '骨头汤', ...flag, notice: '汪', inviteContent: '来' });
  await play.waitUntilIdle();
});
afterEach(() => play.end());

const guild = () => GuildModule.Ins.playerGuildDetail?.guild;
const box = (name: string) => play.find(name).getComponent(EditBox)!;
const openTab = async (tab: FlagTab) => {
  play.find('route_tab_bar').getComponent(TabBarComponent)!.setIndex(tab);
  await play.waitUntilIdle();
};

test('the required strength must be a whole number, and an empty recruiting text changes nothing', async () => {
  UIMgr.Ins.open(GuildUpdateRecruitmentView2, UILayerType.View);
  await play.waitUntilIdle();
  for (const demand of ['', '-5', '1.5', '很强', '5000']) {
    box('applyFightCapEdt').string = demand;
    await play.tapAndWait('confirmBtn');
  }
  expect(play.shownMessages).toEqual([...Array(4).fill('请输入申请战力'), '修改成功']);
  expect(guild()?.requireInfo).toMatchObject({ requireFightCap: 5000 });

  await play.tapAndWait('checkRightbtn');
  expect(play.find('applyFightCapGp').active).toBe(false);
  box('recruitingEdt').string = '';
  await play.tapAndWait('confirmBtn');
  expect(guild()?.requireInfo).toMatchObject({ agreeAll: true, requireFightCap: 5000 });
  expect(GuildModule.Ins.playerGuildDetail?.inviteContent, 'an empty text changes nothing').toBe('来');
});

test('a locked flag part can be previewed, but saving it shows how to unlock it', async () => {
  UIMgr.Ins.open(GuildUpdateRecruitmentView2, UILayerType.View);
  await play.waitUntilIdle();
  await openTab(FlagTab.AvatarBg);
  const rows = GuildIconLO.store.getValues();
  const locked = rows.findIndex(({ condition }) => condition !== '');
  const list = play.find('flag_list').getComponent(ScrollerListComponent)!;
  const choose = async (index: number) => {
    list.scrollToIndex(index);
    play.step();
    await play.tapAndWait(list.getItemByIndex(index)!);
    await play.tapAndWait('confirmBtn');
    return [play.find('cur_date_lb').getComponent(Label)!.string, guild()?.icon, play.shownMessages.splice(0).at(-1)];
  };
  const { condition, icon } = rows[locked];
  expect(await choose(locked)).toEqual(['未获得', 'gonghui_img_tuan1', condition]);
  expect(await choose(1)).toEqual(['永久', rows[1].icon, '修改成功']);

  const world = play.network.server.world;
  world.transact(() => grant(play.player, [[Entity.EEntityTypeGuildIcon, rows[locked].id, 1]]));
  GuildModule.Ins.getGuildBaseInfo();
  await play.waitUntilIdle();
  expect(await choose(locked)).toEqual(['永久', icon, '修改成功']);
});

test('a flag part is locked again when it expires', () => {
  const part = GuildIconLO.store.getValues().find(({ condition }) => condition !== '')!;
  GuildFlags.Ins.take([{ code: part.id, dt: play.player.now + 60 }]);
  const isUnlocked = () => GuildModule.Ins.checkGuildAvatarUnlock(part).isUnlock;
  expect(isUnlocked()).toBe(true);
  play.clock.step(60_000);
  expect(isUnlocked()).toBe(false);
});

test('the settings window stays open on a push, and closes after the player has saved a change', async () => {
  UIMgr.Ins.open(GuildUpdateRecruitmentView, UILayerType.View);
  await play.waitUntilIdle();
  await play.tapAndWait('bgRightbtn');
  GuildModule.Ins.setDetail(GuildModule.Ins.playerGuildDetail);
  expect([play.isOpen('GuildUpdateRecruitmentView'), play.shownMessages]).toEqual([true, []]);
  await play.tapAndWait('confirmBtn');
  expect([play.isOpen('GuildUpdateRecruitmentView'), play.shownMessages]).toEqual([false, ['修改成功']]);
  expect(guild()?.icon).toBe('gonghui_img_tuan2');
});
