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

let play: FeatureHarness;
beforeEach(async () => {
  play = createFeatureHarness((...players) => {
    for (const player of players) {
      advanceToStage(player, 21);
      grant(player, [diamonds(1000)]);
    }
  });
  UIMgr.Ins.open(GuildApplicationView, UILayerType.View);
  await play.waitUntilIdle();
});
afterEach(() => play.end());

const list = () => play.find('guildListView').getComponent(ScrollerListComponent)!;
const rows = () => list().dataProvider as GuildRow[];
const buttonOf = (index: number) => {
  list().scrollToIndex(index);
  play.step();
  const row = list().getItemByIndex(index)!;
  return ['applyBtn', 'requireBtn'].map((name) => row.find(name)!).find(({ active }) => active)!;
};
const captionOf = (index: number) => buttonOf(index).find('text')!.getComponent(Label)!.string.replace(' ', '');
const firstWhere = (isWanted: (guild: GuildRow['guildInfo']) => boolean) =>
  rows().findIndex(({ guildInfo }) => isWanted(guildInfo));

test('an application can be withdrawn, and joining an open guild opens its main view', async () => {
  expect(rows()).toHaveLength(12);
  const closed = firstWhere(({ requireInfo }) => !requireInfo?.agreeAll);
  const captions: string[] = [captionOf(closed)];
  for (let i = 0; i < 2; i++) {
    await play.tapAndWait(buttonOf(closed));
    captions.push(captionOf(closed));
  }
  expect(captions).toEqual(['加入', '取消', '加入']);

  const demanding = firstWhere(({ requireInfo }) => !!requireInfo?.requireFightCap);
  const full = rows().length - 1;
  for (const index of [demanding, full]) await play.tapAndWait(buttonOf(index));
  expect(play.shownMessages).toEqual(['您的战力不符合需求', '人数已满']);

  await play.tapAndWait(buttonOf(0));
  await play.untilOpen('GuildMainView');
  expect([GuildModule.Ins.isJoinGuild(), play.isOpen('GuildApplicationView')]).toEqual([true, false]);
});

test('joins a guild with a strength requirement once when it is tapped twice quickly', async () => {
  const { otherClient } = play;
  otherClient.ask(Proto.CreateGuild_Guild_C2S, {
    name: '骨头汤',
    icon: 'gonghui_img_tuan1',
    avatar: 'gonghui_img_qizi1',
    notice: '汪',
    inviteContent: '来',
  });
  otherClient.ask(Proto.ModifyRequire_Guild_C2S, { requireInfo: { agreeAll: true, requireFightCap: 1 } });
  await play.tapAndWait('searchBtn');
  const button = buttonOf(firstWhere(({ name }) => name === '骨头汤'));
  for (let taps = 0; taps < 2; taps++) play.tap(button);
  await play.untilOpen('GuildMainView');
  await play.waitUntilIdle();
  expect([button.name, play.shownMessages]).toEqual(['requireBtn', ['欢迎加入骨头汤']]);
});

test('founds a guild with name, declaration and flag; after a request error the window stays open', async () => {
  play.otherClient.ask(Proto.CreateGuild_Guild_C2S, {
    name: '骨头汤',
    icon: 'gonghui_img_tuan1',
    avatar: 'gonghui_img_qizi1',
    notice: '汪',
    inviteContent: '来',
  });
  await play.tapAndWait('createBtn');
  await play.untilOpen('GuildCreationView');
  const [name, words] = ['nameEdt', 'declarationEdt'].map((box) => play.find(box).getComponent(EditBox)!);
  expect([name.string.length > 2, words.string.length > 5]).toEqual([true, true]);
  const found = () => play.tapAndWait(UIMgr.Ins.getView('GuildCreationView')!.getElm('createBtn')!);
  const attempts = [
    ['', ''],
    ['犬舍', ''],
    ['犬舍', '汪'.repeat(61)],
    ['骨头汤', '汪'],
  ];
  for (const texts of attempts) {
    [name.string, words.string] = texts;
    await found();
  }
  expect(play.shownMessages).toEqual(['名称不能为空', '宣言不能为空', '宣言字数不得超过60个', '联盟名称已被使用']);

  await play.tapAndWait('bgRightbtn');
  name.string = '犬舍';
  await found();
  await play.untilOpen('GuildMainView');
  expect(play.shownMessages.at(-1)).toBe('创建成功');
  expect(GuildModule.Ins.playerGuildDetail?.guild).toMatchObject({ name: '犬舍', icon: 'gonghui_img_tuan2' });
  expect(['GuildCreationView', 'GuildApplicationView'].map((view) => play.isOpen(view))).toEqual([false, false]);
});

test('a chat link applies to a guild that the player has never listed', async () => {
  play.otherClient.ask(Proto.CreateGuild_Guild_C2S, {
    name: '骨头汤',
    icon: 'gonghui_img_tuan1',
    avatar: 'gonghui_img_qizi1',
    notice: '汪',
    inviteContent: '来',
  });
  const { standing } = play.otherClient.ask(Proto.GetPlayerGuild_Guild_C2S, {}) as Proto.GetPlayerGuildR_Guild_S2C;
  const id = standing!.detail!.guild!.id!;
  for (const guild of [id, id, 999]) {
    chatLinkJump(JSON.stringify([1, guild, Module.GuildHall]));
    await play.waitUntilIdle();
  }
  expect(play.shownMessages).toEqual(['已提交申请，请等待审核', '已经申请加入该联盟', '找不到该公会']);
  expect(play.otherClient.heard(Proto.GuildApplicantsP_Guild_S2C).at(-1)?.applicants?.players).toHaveLength(1);
});

test('shows a message when the player applies to a guild that has been dissolved', async () => {
  const { otherClient } = play;
  const plan = {
    name: '骨头汤',
    icon: 'gonghui_img_tuan1',
    avatar: 'gonghui_img_qizi1',
    notice: '汪',
    inviteContent: '来',
  };
  otherClient.ask(Proto.CreateGuild_Guild_C2S, plan);
  await play.tapAndWait('searchBtn');
  otherClient.ask(Proto.QuitGuild_Guild_C2S, {});
  await play.tapAndWait(buttonOf(firstWhere(({ name }) => name === '骨头汤')));
  expect(play.shownMessages).toEqual(['该联盟已经解散']);

  otherClient.ask(Proto.CreateGuild_Guild_C2S, { ...plan, name: '肉汤' });
  await play.tapAndWait('searchBtn');
  await play.tapAndWait(buttonOf(firstWhere(({ name }) => name === '肉汤')));
  otherClient.ask(Proto.QuitGuild_Guild_C2S, {});
  await play.waitUntilIdle();
  expect(
    firstWhere(({ name }) => name === '肉汤'),
    'the list no longer contains a guild that was dissolved after the player applied',
  ).toBe(-1);
});
