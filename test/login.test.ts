import { afterEach, expect, test, vi } from 'vitest';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { AgentMgr } from '#core/agent/AgentMgr';
import { GameHooks } from '#core/agent/GameHooks';
import { LoginStageType } from '#core/agent/LoginStageType';
import { askForAccountAfterRestart } from '#core/agent/restartChoices';
import { LoginMgr } from '#core/login/LoginMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { EditBox } from '#engine/form/EditBox';
import { Label } from '#engine/text/Label';
import { RichText } from '#engine/text/RichText';
import { UILayerType } from '#extension/view/layers';
import { NoticeBoardPanel, NoticeContentType } from '#module/app/login/NoticeBoardPanel';
import { CommonModule } from '#module/common/CommonModule';
import { PlayerModule } from '#module/player/PlayerModule';
import { createGameHarness, GameHarness } from './harness/createGameHarness';

let game: GameHarness;
afterEach(() => game.end());

const textOf = (name: string) => game.find(name).getComponent(Label)!.string;

test('a new player enters the game, and has the same account after a reload', async () => {
  game = new GameHarness();
  const firstGreeting = vi.spyOn(PopMgr.Ins, 'showAtTop');
  await game.enter();
  const { playerId } = PlayerModule.Ins.playerInfo!;
  expect(['HangUpView', 'MainView', 'LoginEmptyView'].map((name) => game.isOpen(name))).toEqual([true, true, false]);
  expect(textOf('playerName')).toBe(`冒险者${playerId}`);
  const amounts = game.find('resourceBar').getComponentsInChildren(RichText);
  expect(amounts.map((amount) => amount.string)).toContain('8000');

  game.openPage();
  const secondGreeting = vi.spyOn(PopMgr.Ins, 'showAtTop');
  await game.enter();
  const expectedCalls = [['登录成功，欢迎回来']];
  expect([firstGreeting, secondGreeting].map(({ mock }) => mock.calls)).toEqual([expectedCalls, expectedCalls]);
  expect(PlayerModule.Ins.playerInfo?.playerId).toBe(playerId);
  expect(game.errors).toEqual([]);
});

/** Faults during the login: description, request, faulty answer, and the message that the player sees. */
const loginFaults: readonly [what: string, request: string, answer: string | Error, tip: string][] = [
  ['no version info', 'get_versionInfoApi', new Error('gone'), '获取版本信息失败'],
  ['damaged version info', 'get_versionInfoApi', '{"data":', '获取版本信息失败'],
  ['registration refused', 'action=register', '{"success":1,"msg":"注册已关闭"}', '账号登录失败'],
  ['login refused', 'action=login', '{"success":1,"msg":"账号已停用"}', '账号登录失败'],
  ['empty server list', 'ServerList', '[]', '获取服务器列表失败'],
  ['unreadable server list', 'ServerList', '<html>', '获取服务器列表失败'],
];

test.each(loginFaults)('%s: the player sees the reason, and a tap tries again', async (_, request, answer, tip) => {
  game = new GameHarness();
  game.fakeAnswer = (address) => (address.includes(request) ? answer : undefined);
  await game.waitUntil('the login stops', () => game.isOpen('LoginView') && textOf('tipText').includes('重试'));
  expect(textOf('tipText')).toBe(`${tip}，点击屏幕重试`);
  game.fakeAnswer = () => undefined;
  await game.waitForLoading();
  // Repeats the login by a tap. If the terms of use are open, `enter` repeats it by agreeing to them.
  if (!game.isOpen('NoticeBoardPanel')) game.tap('sky');
  await game.enter();
});

test('a player who opens another notice instead of the terms is asked to agree afterwards', async () => {
  game = new GameHarness();
  await game.waitUntilOpen('LoginView');
  UIMgr.Ins.close(NoticeBoardPanel);
  UIMgr.Ins.open(NoticeBoardPanel, UILayerType.View, { type: NoticeContentType.Age16 });
  await game.waitUntil('the account has signed in', () => LoginMgr.Ins.loginStageType === LoginStageType.DoLoginSucc);
  await game.waitForLoading();
  expect(textOf('lb_title')).toBe('适龄提示');
  game.tap('btn_close');
  await game.waitForLoading();
  expect(textOf('lb_title')).toBe('用户协议与隐私政策');
  await game.enter();
});

test('the login can be continued after refused connections, a refused login and a late answer', async () => {
  game = new GameHarness();
  await game.waitUntilOpen('NoticeBoardPanel');
  const retryAfter = async (tip: string) => {
    await game.waitUntil(`"${tip}" shows`, () => textOf('tipText') === `${tip}，点击屏幕重试`);
    game.tap('sky');
  };
  game.isServerDown = true;
  game.tap('btn_sure');
  await retryAfter('无法连接登录服务器');
  game.isServerDown = false;
  AgentMgr.Ins.tokenFromPhp = 'forged';
  await retryAfter('登录服务器拒绝了登录');

  await game.waitUntil('the game data is requested', () => textOf('tipText') === '正在整理行装');
  game.network.isStalled = true;
  await retryAfter('获取游戏数据超时');
  game.network.isStalled = false;
  await game.waitUntil('the game has started', () => game.startCount > 0);
});

test('late and repeated answers start the game only once', async () => {
  game = new GameHarness();
  await game.waitUntilOpen('NoticeBoardPanel');
  game.tap('btn_sure');
  await game.waitUntil('the game data is requested', () => textOf('tipText') === '正在整理行装');
  game.network.isStalled = true;
  game.step(6);
  const enterGameSpy = vi.spyOn(CommonModule.prototype, 'onEnterGame');
  game.network.isStalled = false;
  await game.waitUntil('the game has started', () => game.startCount > 0);
  expect(enterGameSpy).toHaveBeenCalledTimes(1);
});

test('if the host turns automatic login off, the player chooses a server and taps to start', async () => {
  game = new GameHarness(['CloseAutoLogin:1']);
  await game.waitUntilOpen('NoticeBoardPanel');
  game.tap('btn_sure');
  await game.waitForLoading();
  expect(textOf('lb_server')).toBe('5 月牙湾');

  const [closed, open] = [3, 2].map((area) =>
    AgentMgr.Ins._allServerData.flatMap(({ list }) => list).find((server) => server.area === area),
  );
  AgentMgr.Ins.selectServer = closed;
  game.tap('gp_start');
  await game.waitUntilOpen('MaintainedTipsDialogView');
  game.tap('btn_cancel');
  await game.waitForLoading();
  AgentMgr.Ins.selectServer = open;
  // Loads the features. The test calls this function late, as if the connection were slow.
  let finishLoading = () => {};
  const { loadFeatures } = GameHooks.Ins;
  GameHooks.Ins.loadFeatures = (done) => {
    finishLoading = () => loadFeatures(done);
  };
  game.tap('gp_start');
  expect(game.find('gp_opt').active, 'the server selection is hidden').toBe(false);
  finishLoading();
  await game.waitUntil('the game has started', () => game.startCount > 0);
  game.step(5);
  expect(game.startCount).toBe(1);
});

test('a typed password is not stored: the next start asks for it before it tries to sign in', async () => {
  game = new GameHarness(['CloseAutoLogin:1']);
  await game.waitUntilOpen('NoticeBoardPanel');
  game.tap('btn_sure');
  await game.waitForLoading();
  const signIn = async (account: string, password: string) => {
    await game.waitUntilOpen('UserCenterView');
    game.find('eb_account').getComponent(EditBox)!.string = account;
    game.find('eb_password').getComponent(EditBox)!.string = password;
    game.tap('btn_login');
  };
  game.tap('user_btn');
  await signIn('Ann', 'secret');
  await game.waitUntil('Ann has signed in', () => AgentMgr.Ins.account === 'Ann');

  const [deviceAccount] = AgentMgr.Ins.deviceAccounts.slice(1);
  game.openPage();
  await signIn('Ann', 'wrong');
  await game.waitUntil('the login has failed', () => LoginMgr.Ins.loginStageType === LoginStageType.DoLoginFail);
  await signIn('Ann', 'secret');
  await game.waitUntil('Ann has signed in', () => AgentMgr.Ins.account === 'Ann');

  // The device's own account needs no typed password: one tap signs in.
  game.openPage();
  await game.waitUntilOpen('UserCenterView');
  game.tap(game.find('list_accounts').getComponent(ScrollerListComponent)!.getItemByIndex(1)!);
  await game.waitUntil('the first account has signed in', () => AgentMgr.Ins.account === deviceAccount);
});

test('a player who wants another account is asked for it, even after an early tap and with an account in the address', async () => {
  game = await createGameHarness();
  const first = AgentMgr.Ins.account;
  const address = new URL('http://local/?account=Ann');
  vi.stubGlobal('location', address);
  vi.stubGlobal('history', {
    replaceState: (_: unknown, __: string, { href }: URL) => Object.assign(address, { href }),
  });
  game.openPage();
  await game.waitUntil('the account in the address has signed in', () => AgentMgr.Ins.account === 'Ann');

  askForAccountAfterRestart();
  game.openPage();
  await game.waitUntil(
    'the login waits for the player',
    () => LoginMgr.Ins.loginStageType === LoginStageType.StartLogin,
  );
  game.tap('sky');
  await game.waitUntilOpen('UserCenterView');
  expect([AgentMgr.Ins.account, AgentMgr.Ins.deviceAccounts]).toEqual(['', ['Ann', first]]);
});

test('damaged records on the device lose no account, and the player is warned if the device cannot store data', async () => {
  game = await createGameHarness();
  const { account } = AgentMgr.Ins;
  const damageRecords = () => {
    for (const record of ['AgentMgr', 'SettingModule']) localStorage.setItem(`global/${record}`, 'damaged');
    game.openPage();
  };
  const waitForSignIn = () => game.waitUntil('the account has signed in', () => AgentMgr.Ins.account === account);
  damageRecords();
  await waitForSignIn();
  AgentMgr.Ins.register('2');
  await game.waitUntil('a second account exists', () => AgentMgr.Ins.deviceAccounts.length === 2);
  damageRecords();
  await game.waitUntilOpen('UserCenterView');
  game.tap(game.find('list_accounts').getComponent(ScrollerListComponent)!.getItemByIndex(0)!);
  await waitForSignIn();

  vi.stubGlobal('localStorage', undefined);
  const greetingSpy = vi.spyOn(PopMgr.Ins, 'showAtTop');
  game.openPage();
  const secondGreetingSpy = vi.spyOn(PopMgr.Ins, 'showAtTop');
  await game.enter();
  expect([...greetingSpy.mock.calls, ...secondGreetingSpy.mock.calls]).toEqual([
    [expect.stringContaining('无法保存数据')],
  ]);
});
