import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { totalExpForLevel } from '#config/playerLevel';
import { ConstLO } from '#config/tables/constant';
import { PlayerLevelUpgradeLO } from '#config/tables/item';
import { UnlockLO } from '#config/tables/module';
import { ReportType } from '#core/sdk/ReportType';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { avatarSource, DEFAULT_FRAME, frameSource } from '#core/utils/avatarSource';
import { clearSingletons } from '#extension/base/singleton';
import { List } from '#extension/collection/List';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { PlayerInfo_PlayerInfo_S2C as PlayerInfo } from '#proxy/PlayerInfoProto';
import { readTables } from '#sandbox/core/tables';
import { setSwitches } from '#test/harness/setSwitches';
import { stubRows } from '#test/harness/stubRows';
import { CommonEffectUtils } from '../common/effect/CommonEffectUtils';
import { PlayerInfoProxy } from './PlayerInfoProxy';
import { PlayerModule } from './PlayerModule';
import { PlayerModuleEventType as Event } from './PlayerModuleEventType';

readTables();

let heard: string[];

beforeEach(() => {
  heard = [];
  for (const event of [Event.PlayerFightUpdate, Event.VipExpUpdate, Event.VipLevelUpdate])
    PlayerModule.Ins.addListener(event, () => heard.push(Event[event]));
  vi.spyOn(CommonEffectUtils, 'playFightUpEffect').mockImplementation((...values) => void heard.push(`${values}`));
  vi.spyOn(SDKMgr.Ins, 'nodeRecord').mockImplementation((type, name) => void heard.push(`${ReportType[type]} ${name}`));
  vi.spyOn(SDKMgr.Ins, 'SaveOpenContextData').mockImplementation((name) => void heard.push(`saved ${name}`));
});

afterEach(() => {
  vi.restoreAllMocks();
  clearSingletons();
});

const held = { playerId: 100001, name: 'Ann', level: 29, exp: 7, fightCap: 5000 };

const pushes: readonly [what: string, held: object, pushed: object, heard: string[]][] = [
  ['a new name', held, { name: 'Bea' }, ['RoleRename Ann', 'saved Ann']],
  ['less strength', held, { fightCap: 4000 }, ['-1000,4000', 'PlayerFightUpdate', 'saved Ann']],
  ['the first strength', { ...held, fightCap: 0 }, { fightCap: 4000 }, []],
  ['a level', held, { level: 30, exp: 0 }, []],
];

test.each(pushes)(
  'a pushed profile with %s triggers the right effects and reports',
  (_, before, changes, announced) => {
    const push = (info: object) => PlayerModule.Ins.onPlayerInfoPush(Object.assign(new PlayerInfo(), info));
    push(before);
    push({ ...before, ...changes });
    expect(PlayerModule.Ins.playerInfo).toMatchObject({ ...before, ...changes, level: 29, exp: 7 });
    expect(heard).toEqual(announced);
  },
);

test('a pushed profile unlocks what depends on its section level', () => {
  const takeBack = stubRows(UnlockLO.store, [
    [-1, { moduleId: -1, condition: new List<number>(Unlock.RoleSectionLevel, 4), rewards: undefined }],
  ]);
  setSwitches({ BindPhone: 0 });
  PlayerModule.Ins.onEnterGame();
  const isOpenAt = (roleSecLevel: number) => {
    PlayerModule.Ins.onPlayerInfoPush(Object.assign(new PlayerInfo(), held, { roleSecLevel }));
    return UnlockMgr.Ins.checkPass(-1).allow;
  };
  expect([isOpenAt(3), isOpenAt(4)]).toEqual([false, true]);
  takeBack();
});

test('reports each new level, and the first two with separate types', () => {
  PlayerModule.Ins.onPlayerInfoPush(Object.assign(new PlayerInfo(), { level: 1, exp: 0 }));
  for (const level of [2, 3, 4]) {
    const { exp = 0, level: now = 0 } = PlayerModule.Ins.playerInfo!;
    PlayerModule.Ins.changeExp(PlayerLevelUpgradeLO.get(now)!.exp - exp);
    expect(PlayerModule.Ins.playerInfo!.level).toBe(level);
  }
  const first = ['RoleUpLevelFirst undefined', 'RoleUpLevel 2', 'RoleUpLevelSecond undefined', 'RoleUpLevel 3'];
  expect(heard).toEqual([...first, 'RoleUpLevel 4']);
});

test('announces VIP experience with every update, and the VIP level only when it changes', () => {
  for (const vipLevel of [1, 1]) PlayerModule.Ins.updateVipInfo({ vipLevel, exp: 10 });
  expect(heard).toEqual(['VipExpUpdate', 'VipLevelUpdate', 'VipExpUpdate']);
});

test('requests another player again only if the cached profile is too old for the caller', () => {
  const ask = vi.spyOn(PlayerInfoProxy.Ins, 'GetPublicPlayerRequest').mockImplementation(() => {});
  const extras: unknown[] = [];
  PlayerModule.Ins.addListener(Event.onPublicPlayerInfoR, (_, [, extra]: [unknown, unknown]) => extras.push(extra));
  PlayerModule.Ins.getPublicPlayerData(42, 0, 10, 'first');
  expect(ask).toHaveBeenCalledWith({ playerId: 42, moduleId: 0 }, ['42_0', 'first'], undefined);
  PlayerModule.Ins.onPublicPlayerInfoR({}, ['42_0', 'first']);
  PlayerModule.Ins.getPublicPlayerData(42, 0, 10, 'second');
  PlayerModule.Ins.getPublicPlayerData(42, 0, 0, 'third');
  expect([extras, ask.mock.calls.length]).toEqual([['first', 'second'], 2]);
});

test('drops the data of an account when another account enters the game', () => {
  const { Ins: player } = PlayerModule;
  player.onRequestPlayerInfo(Object.assign(new PlayerInfo(), held));
  player.hasBindPhone = true;
  player.onLevelUpRewardPush(Event.LevelUpRewardPush, [{}]);
  player.changeExp(totalExpForLevel(30) - totalExpForLevel(29));
  player.onPublicPlayerDetailInfoR({}, ['42_0']);
  const kept = () => [player.hasBindPhone, player.needShowLevelUpPanel(), player.publicDetailData.size];
  player.onExitGame();
  player.onRequestPlayerInfo(Object.assign(new PlayerInfo(), held));
  expect(kept()).toEqual([true, true, 1]);
  player.onRequestPlayerInfo(Object.assign(new PlayerInfo(), held, { playerId: 100002 }));
  expect(kept()).toEqual([false, false, 0]);
});

const own = 'https://avatars.example/1.png';
const first = avatarSource();

const pictures: readonly [avatar: string, source: string][] = [
  ['', first],
  ['avatar/dog', 'shuzhi/avatar/dog'],
  ['shuzhi/avatar/dog', 'shuzhi/avatar/dog'],
  [own, own],
  ['https://a.avatars.example/1.png', 'https://a.avatars.example/1.png'],
  [`https://elsewhere.example/?${own}`, first],
  ['https://notavatars.example/1.png', first],
  ['javascript:alert(1)', first],
  ['../../secret', first],
];

test("shows only avatars from the game's own pictures or from allowed hosts", () => {
  expect(first).toContain('shuzhi/avatar/');
  expect(pictures.map(([avatar]) => avatarSource(avatar))).toEqual(pictures.map(([, source]) => source));
  const usual = `resources/${DEFAULT_FRAME}`;
  expect([undefined, DEFAULT_FRAME, own, 'frame/gold'].map(frameSource)).toEqual([
    usual,
    usual,
    usual,
    'shuzhi/frame/gold',
  ]);
});

test('without a list of allowed hosts, shows avatars from any https address', () => {
  vi.spyOn(ConstLO, 'value').mockImplementation((name) => (name === 'AvatarHosts' ? undefined : []));
  const shown = ['https://elsewhere.example:8443/1.png', 'http://elsewhere.example/1.png', 'javascript:alert(1)'];
  expect(shown.map((avatar) => avatarSource(avatar) === avatar)).toEqual([true, false, false]);
});
