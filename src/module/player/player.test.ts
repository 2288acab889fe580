import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { getTotalExpForLevel } from '#config/playerLevel';
import { ConstLO } from '#config/tables/constant';
import { PlayerLevelUpgradeLO } from '#config/tables/item';
import { UnlockLO } from '#config/tables/module';
import { ReportType } from '#core/sdk/ReportType';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { DEFAULT_AVATAR_FRAME, getAvatarFrameSource, getAvatarSource } from '#core/utils/getAvatarSource';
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

let recordedCalls: string[];

beforeEach(() => {
  recordedCalls = [];
  for (const event of [Event.PlayerFightUpdate, Event.VipExpUpdate, Event.VipLevelUpdate])
    PlayerModule.Ins.addListener(event, () => recordedCalls.push(Event[event]));
  vi.spyOn(CommonEffectUtils, 'playFightUpEffect').mockImplementation(
    (...values) => void recordedCalls.push(`${values}`),
  );
  vi.spyOn(SDKMgr.Ins, 'nodeRecord').mockImplementation(
    (type, name) => void recordedCalls.push(`${ReportType[type]} ${name}`),
  );
  vi.spyOn(SDKMgr.Ins, 'SaveOpenContextData').mockImplementation((name) => void recordedCalls.push(`saved ${name}`));
});

afterEach(() => {
  vi.restoreAllMocks();
  clearSingletons();
});

const INITIAL_PROFILE = { playerId: 100001, name: 'Ann', level: 29, exp: 7, fightCap: 5000 };

const PROFILE_PUSHES: readonly [what: string, held: object, pushed: object, heard: string[]][] = [
  ['a new name', INITIAL_PROFILE, { name: 'Bea' }, ['RoleRename Ann', 'saved Ann']],
  ['less strength', INITIAL_PROFILE, { fightCap: 4000 }, ['-1000,4000', 'PlayerFightUpdate', 'saved Ann']],
  ['a first strength value', { ...INITIAL_PROFILE, fightCap: 0 }, { fightCap: 4000 }, []],
  ['a level', INITIAL_PROFILE, { level: 30, exp: 0 }, []],
];

test.each(PROFILE_PUSHES)(
  'a profile update with %s causes the expected events and reports',
  (_, before, changes, expectedCalls) => {
    const push = (info: object) => PlayerModule.Ins.onPlayerInfoPush(Object.assign(new PlayerInfo(), info));
    push(before);
    push({ ...before, ...changes });
    expect(PlayerModule.Ins.playerInfo).toMatchObject({ ...before, ...changes, level: 29, exp: 7 });
    expect(recordedCalls).toEqual(expectedCalls);
  },
);

test('a profile update can unlock features that require a section level', () => {
  const restoreRows = stubRows(UnlockLO.store, [
    [-1, { moduleId: -1, condition: new List<number>(Unlock.RoleSectionLevel, 4), rewards: undefined }],
  ]);
  setSwitches({ BindPhone: 0 });
  PlayerModule.Ins.onEnterGame();
  const isOpenAt = (roleSecLevel: number) => {
    PlayerModule.Ins.onPlayerInfoPush(Object.assign(new PlayerInfo(), INITIAL_PROFILE, { roleSecLevel }));
    return UnlockMgr.Ins.checkPass(-1).allow;
  };
  expect([isOpenAt(3), isOpenAt(4)]).toEqual([false, true]);
  restoreRows();
});

test('reports each new level, and the first two with separate types', () => {
  PlayerModule.Ins.onPlayerInfoPush(Object.assign(new PlayerInfo(), { level: 1, exp: 0 }));
  for (const level of [2, 3, 4]) {
    const { exp = 0, level: currentLevel = 0 } = PlayerModule.Ins.playerInfo!;
    PlayerModule.Ins.changeExp(PlayerLevelUpgradeLO.get(currentLevel)!.exp - exp);
    expect(PlayerModule.Ins.playerInfo!.level).toBe(level);
  }
  const firstReports = ['RoleUpLevelFirst undefined', 'RoleUpLevel 2', 'RoleUpLevelSecond undefined', 'RoleUpLevel 3'];
  expect(recordedCalls).toEqual([...firstReports, 'RoleUpLevel 4']);
});

test('announces VIP experience with every update, and the VIP level only when it changes', () => {
  for (const vipLevel of [1, 1]) PlayerModule.Ins.updateVipInfo({ vipLevel, exp: 10 });
  expect(recordedCalls).toEqual(['VipExpUpdate', 'VipLevelUpdate', 'VipExpUpdate']);
});

test('requests another player again only if the cached profile is too old for the caller', () => {
  const requestSpy = vi.spyOn(PlayerInfoProxy.Ins, 'GetPublicPlayerRequest').mockImplementation(() => {});
  const receivedExtras: unknown[] = [];
  PlayerModule.Ins.addListener(Event.onPublicPlayerInfoR, (_, [, extra]: [unknown, unknown]) =>
    receivedExtras.push(extra),
  );
  PlayerModule.Ins.getPublicPlayerData(42, 0, 10, 'first');
  expect(requestSpy).toHaveBeenCalledWith({ playerId: 42, moduleId: 0 }, ['42_0', 'first'], undefined);
  PlayerModule.Ins.onPublicPlayerInfoR({}, ['42_0', 'first']);
  PlayerModule.Ins.getPublicPlayerData(42, 0, 10, 'second');
  PlayerModule.Ins.getPublicPlayerData(42, 0, 0, 'third');
  expect([receivedExtras, requestSpy.mock.calls.length]).toEqual([['first', 'second'], 2]);
});

test('drops the data of an account when another account enters the game', () => {
  const { Ins: player } = PlayerModule;
  player.onRequestPlayerInfo(Object.assign(new PlayerInfo(), INITIAL_PROFILE));
  player.hasBindPhone = true;
  player.onLevelUpRewardPush(Event.LevelUpRewardPush, [{}]);
  player.changeExp(getTotalExpForLevel(30) - getTotalExpForLevel(29));
  player.onPublicPlayerDetailInfoR({}, ['42_0']);
  const readAccountData = () => [player.hasBindPhone, player.needShowLevelUpPanel(), player.publicDetailData.size];
  player.onExitGame();
  player.onRequestPlayerInfo(Object.assign(new PlayerInfo(), INITIAL_PROFILE));
  expect(readAccountData()).toEqual([true, true, 1]);
  player.onRequestPlayerInfo(Object.assign(new PlayerInfo(), INITIAL_PROFILE, { playerId: 100002 }));
  expect(readAccountData()).toEqual([false, false, 0]);
});

const HOSTED_AVATAR = 'https://avatars.example/1.png';
const defaultAvatar = getAvatarSource();

const avatarSources: readonly [avatar: string, source: string][] = [
  ['', defaultAvatar],
  ['avatar/dog', 'shuzhi/avatar/dog'],
  ['shuzhi/avatar/dog', 'shuzhi/avatar/dog'],
  [HOSTED_AVATAR, HOSTED_AVATAR],
  ['https://a.avatars.example/1.png', 'https://a.avatars.example/1.png'],
  [`https://elsewhere.example/?${HOSTED_AVATAR}`, defaultAvatar],
  ['https://notavatars.example/1.png', defaultAvatar],
  ['javascript:alert(1)', defaultAvatar],
  ['../../secret', defaultAvatar],
];

test("shows only avatars from the game's own pictures or from allowed hosts", () => {
  expect(defaultAvatar).toContain('shuzhi/avatar/');
  expect(avatarSources.map(([avatar]) => getAvatarSource(avatar))).toEqual(avatarSources.map(([, source]) => source));
  const defaultFrame = `resources/${DEFAULT_AVATAR_FRAME}`;
  expect([undefined, DEFAULT_AVATAR_FRAME, HOSTED_AVATAR, 'frame/gold'].map(getAvatarFrameSource)).toEqual([
    defaultFrame,
    defaultFrame,
    defaultFrame,
    'shuzhi/frame/gold',
  ]);
});

test('without a list of allowed hosts, shows avatars from any https address', () => {
  vi.spyOn(ConstLO, 'value').mockImplementation((name) => (name === 'AvatarHosts' ? undefined : []));
  const addresses = ['https://elsewhere.example:8443/1.png', 'http://elsewhere.example/1.png', 'javascript:alert(1)'];
  expect(addresses.map((avatar) => getAvatarSource(avatar) === avatar)).toEqual([true, false, false]);
});
