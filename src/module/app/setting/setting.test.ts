import { afterEach, beforeEach, expect, test } from 'vitest';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { AgentMgr } from '#core/agent/AgentMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { EditBox } from '#engine/form/EditBox';
import { Label } from '#engine/text/Label';
import { createGameHarness, type GameHarness } from '#test/harness/createGameHarness';
import { PlayerModule } from '../../player/PlayerModule';
import { SettingModule } from './SettingModule';

let game: GameHarness;
beforeEach(async () => {
  game = await createGameHarness();
  await openSettings();
});
afterEach(() => game.end());

async function waitForHomeScreen(): Promise<void> {
  await game.waitForLoading();
  UIMgr.Ins.close('AnnouncementPanel');
  game.step(0.5);
}

async function openSettings(): Promise<void> {
  await waitForHomeScreen();
  await openViewWith('playerHead', 'PlayerInfoPanel');
  await openViewWith('btn_setting', 'SettingPanel');
}

async function openViewWith(button: string, view: string): Promise<void> {
  game.tap(button);
  await game.waitUntilOpen(view);
  game.step(0.5);
}

const getMusicSwitchTexts = () =>
  game
    .find('gp_music')
    .getComponentsInChildren(Label)
    .map(({ string }) => string);

test('switches take effect at once and keep their state after a restart', async () => {
  const textsBefore = getMusicSwitchTexts();
  game.tap('gp_music');
  expect(getMusicSwitchTexts()).not.toEqual(textsBefore);
  game.openPage();
  await game.enter();
  await openSettings();
  expect(SettingModule.Ins.bgmEnable).toBe(false);
  game.tap('gp_music');
  expect(getMusicSwitchTexts()).toEqual(textsBefore);
});

test('each account has a separate role on each server', async () => {
  const roleIds = new Set<unknown>();
  const addCurrentRole = () => roleIds.add(PlayerModule.Ins.playerInfo!.playerId);
  addCurrentRole();
  UIMgr.Ins.close('SettingPanel');
  game.step(0.5);
  await openViewWith('btn_switchServer', 'LoginServersPanel');
  const item = (list: string, index: number) =>
    game.find(list).getComponent(ScrollerListComponent)!.getItemByIndex(index)!;
  const chooseServer = async (area: number, server: number) => {
    game.tap(item('list_area', area));
    await game.waitForLoading();
    game.tap(item('scr_serverList', server));
    await game.waitForLoading();
  };
  // A server under maintenance can't be chosen.
  await chooseServer(3, 2);
  expect(game.isOpen('CommonTipsDialog')).toBe(false);
  await openViewWith('btn_switchServer', 'LoginServersPanel');
  await chooseServer(2, 0);
  await game.waitUntilOpen('CommonTipsDialog');
  expect(AgentMgr.Ins.selectServer?.area, 'before the player confirms').toBe(5);
  game.tap('btn_confirm');
  await game.enter();
  addCurrentRole();
  expect(AgentMgr.Ins.selectServer?.area).toBe(4);

  await openSettings();
  game.tap('btn_switchAccount');
  await game.waitUntilOpen('UserCenterView');
  game.find('eb_account').getComponent(EditBox)!.string = 'Ann';
  game.find('eb_password').getComponent(EditBox)!.string = 'secret';
  game.tap('btn_login');
  await game.enter();
  addCurrentRole();
  expect(roleIds.size).toBe(3);
});
