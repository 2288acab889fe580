/*
 * Runs the guild list, the creation window and chat links against a test harness with a second
 * client that founds, changes and dissolves guilds. Before each test the list view is opened and
 * the harness settles; the tests then act as the player and compare messages, open views and guild
 * data. The helpers turn a condition on a guild into a row index, and that into the button that
 * can be tapped.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { diamonds } from '#content/tables/items';
import { UIMgr } from '#core/manager/UIMgr';
import { EditBox } from '#engine/form/EditBox';
import { Label } from '#engine/text/Label';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import * as Proto from '#proxy/GuildProto';
import { grant } from '#sandbox/common/trade';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { chatLinkJump } from '../../chat/chatLinks';
import { GuildModule } from '../GuildModule';
import { GuildApplicationView } from './GuildApplicationView';
import type { GuildRow } from './GuildInfoItemComp';

let harness: FeatureHarness;
beforeEach(async () => {
  harness = createFeatureHarness((...players) => {
    for (const player of players) {
      advanceToStage(player, 21);
      grant(player, [diamonds(1000)]);
    }
  });
  UIMgr.Ins.open(GuildApplicationView, UILayerType.View);
  await harness.waitUntilIdle();
});
afterEach(() => harness.end());

const getGuildList = () => harness.find('guildListView').getComponent(ScrollerListComponent)!;
const getRows = () => getGuildList().dataProvider as GuildRow[];
/**
 * Scrolls to the row and steps the harness first, so that the list has an item for it. Of the two
 * buttons in a row, the active one is returned; its name tells which kind the row shows.
 */
const getRowButton = (index: number) => {
  getGuildList().scrollToIndex(index);
  harness.step();
  const row = getGuildList().getItemByIndex(index)!;
  return ['applyBtn', 'requireBtn'].map((name) => row.find(name)!).find(({ active }) => active)!;
};
const getButtonText = (index: number) => getRowButton(index).find('text')!.getComponent(Label)!.string.replace(' ', '');
const findRowIndex = (isWanted: (guild: GuildRow['guildInfo']) => boolean) =>
  getRows().findIndex(({ guildInfo }) => isWanted(guildInfo));

test('an application can be withdrawn, and joining an open guild opens its main view', async () => {
  expect(getRows()).toHaveLength(12);
  // A guild without requireInfo counts as closed too, as undefined is negated to true.
  const closedIndex = findRowIndex(({ requireInfo }) => !requireInfo?.agreeAll);
  const captions: string[] = [getButtonText(closedIndex)];
  // The first tap applies and turns the caption into cancel, the second withdraws and brings the
  // first caption back.
  for (let i = 0; i < 2; i++) {
    await harness.tapAndWait(getRowButton(closedIndex));
    captions.push(getButtonText(closedIndex));
  }
  expect(captions).toEqual(['加入', '取消', '加入']);

  const strengthRequiredIndex = findRowIndex(({ requireInfo }) => !!requireInfo?.requireFightCap);
  // Relies on the order of the list: the last of the 12 rows, index 11, must be a full guild, and
  // row 0, tapped further down, an open one that the player may join.
  const fullIndex = getRows().length - 1;
  for (const index of [strengthRequiredIndex, fullIndex]) await harness.tapAndWait(getRowButton(index));
  expect(harness.shownMessages).toEqual(['您的战力不符合需求', '人数已满']);

  await harness.tapAndWait(getRowButton(0));
  await harness.waitUntilOpen('GuildMainView');
  expect([GuildModule.Ins.isJoinGuild(), harness.isOpen('GuildApplicationView')]).toEqual([true, false]);
});

test('joins a guild with a strength requirement once when it is tapped twice quickly', async () => {
  const { otherClient } = harness;
  otherClient.ask(Proto.CreateGuild_Guild_C2S, {
    name: '骨头汤',
    icon: 'gonghui_img_tuan1',
    avatar: 'gonghui_img_qizi1',
    notice: '汪',
    inviteContent: '来',
  });
  // Open entry combined with a strength of 1 gives a row with requireBtn that still joins at once,
  // without approval.
  otherClient.ask(Proto.ModifyRequire_Guild_C2S, { requireInfo: { agreeAll: true, requireFightCap: 1 } });
  await harness.tapAndWait('searchBtn');
  const button = getRowButton(findRowIndex(({ name }) => name === '骨头汤'));
  // Neither tap is awaited, so the second follows while the first is still being handled. The
  // single welcome message below shows that the player joined once.
  for (let taps = 0; taps < 2; taps++) harness.tap(button);
  await harness.waitUntilOpen('GuildMainView');
  await harness.waitUntilIdle();
  expect([button.name, harness.shownMessages]).toEqual(['requireBtn', ['欢迎加入骨头汤']]);
});

test('founds a guild with name, declaration and flag; after a request error the window stays open', async () => {
  // Takes the name that the last of the attempts below uses, so that attempt has to be refused.
  harness.otherClient.ask(Proto.CreateGuild_Guild_C2S, {
    name: '骨头汤',
    icon: 'gonghui_img_tuan1',
    avatar: 'gonghui_img_qizi1',
    notice: '汪',
    inviteContent: '来',
  });
  await harness.tapAndWait('createBtn');
  await harness.waitUntilOpen('GuildCreationView');
  const [name, declaration] = ['nameEdt', 'declarationEdt'].map((box) => harness.find(box).getComponent(EditBox)!);
  expect([name.string.length > 2, declaration.string.length > 5]).toEqual([true, true]);
  // Looks for the button inside the creation view, because the guild list's layout has a createBtn
  // as well.
  const tapCreate = () => harness.tapAndWait(UIMgr.Ins.getView('GuildCreationView')!.node('createBtn'));
  // Each pair leads to one message: an empty name, reported before the empty declaration, then an
  // empty declaration, 61 characters where 60 are allowed, and a name already taken.
  const attempts = [
    ['', ''],
    ['犬舍', ''],
    ['犬舍', '汪'.repeat(61)],
    ['骨头汤', '汪'],
  ];
  for (const texts of attempts) {
    [name.string, declaration.string] = texts;
    await tapCreate();
  }
  expect(harness.shownMessages).toEqual(['名称不能为空', '宣言不能为空', '宣言字数不得超过60个', '联盟名称已被使用']);

  // One page to the right selects the second background, expected below as icon gonghui_img_tuan2.
  // Only the name is set again, since the declaration from the last attempt is valid.
  await harness.tapAndWait('bgRightbtn');
  name.string = '犬舍';
  await tapCreate();
  await harness.waitUntilOpen('GuildMainView');
  expect(harness.shownMessages.at(-1)).toBe('创建成功');
  expect(GuildModule.Ins.playerGuildDetail?.guild).toMatchObject({ name: '犬舍', icon: 'gonghui_img_tuan2' });
  expect(['GuildCreationView', 'GuildApplicationView'].map((view) => harness.isOpen(view))).toEqual([false, false]);
});

test("tapping a chat link applies to a guild that isn't in the player's guild list", async () => {
  harness.otherClient.ask(Proto.CreateGuild_Guild_C2S, {
    name: '骨头汤',
    icon: 'gonghui_img_tuan1',
    avatar: 'gonghui_img_qizi1',
    notice: '汪',
    inviteContent: '来',
  });
  const { standing } = harness.otherClient.ask(Proto.GetPlayerGuild_Guild_C2S, {}) as Proto.GetPlayerGuildR_Guild_S2C;
  const id = standing!.detail!.guild!.id!;
  // The same id twice and then 999, which no guild has: a first application, a repeated one and an
  // unknown guild.
  for (const guild of [id, id, 999]) {
    chatLinkJump(JSON.stringify([1, guild, Module.GuildHall]));
    await harness.waitUntilIdle();
  }
  expect(harness.shownMessages).toEqual(['已提交申请，请等待审核', '已经申请加入该联盟', '找不到该公会']);
  // The repeated link must not add a second entry: the latest push to the other client lists one
  // applicant.
  expect(harness.otherClient.receivedPushes(Proto.GuildApplicantsP_Guild_S2C).at(-1)?.applicants?.players).toHaveLength(
    1,
  );
});

test('shows a message when the player applies to a guild that has been dissolved', async () => {
  const { otherClient } = harness;
  const newGuild = {
    name: '骨头汤',
    icon: 'gonghui_img_tuan1',
    avatar: 'gonghui_img_qizi1',
    notice: '汪',
    inviteContent: '来',
  };
  otherClient.ask(Proto.CreateGuild_Guild_C2S, newGuild);
  // The search brings the new guild into the list before it is dissolved, so the tap below hits a
  // row that is out of date.
  await harness.tapAndWait('searchBtn');
  otherClient.ask(Proto.QuitGuild_Guild_C2S, {});
  await harness.tapAndWait(getRowButton(findRowIndex(({ name }) => name === '骨头汤')));
  expect(harness.shownMessages).toEqual(['该联盟已经解散']);

  otherClient.ask(Proto.CreateGuild_Guild_C2S, { ...newGuild, name: '肉汤' });
  await harness.tapAndWait('searchBtn');
  await harness.tapAndWait(getRowButton(findRowIndex(({ name }) => name === '肉汤')));
  // This time the guild goes after the player has applied, and no search follows, so the list has
  // to drop the row by itself.
  otherClient.ask(Proto.QuitGuild_Guild_C2S, {});
  await harness.waitUntilIdle();
  expect(
    findRowIndex(({ name }) => name === '肉汤'),
    'the list no longer contains a guild that was dissolved after the player applied',
  ).toBe(-1);
});
