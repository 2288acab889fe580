/*
 * Tests the developer console on two levels. The group `commands` passes rows straight to
 * `GMCustomCommand.run` and then checks the messages shown or the state of the player and the
 * modules. The last test goes through the real views instead: it taps the button, changes a
 * favourite, types into a row and runs it. Each test in the group gets a fresh harness from
 * `beforeEach`, and the helper `run` empties the message list of that harness before it starts a
 * command.
 */
import { afterEach, beforeEach, describe, expect, test } from 'vitest';
import { RELICS, toyCode } from '#content/tables/gear';
import { item } from '#content/tables/items';
import { heroCode, PLAYER_HEROES } from '#content/tables/units';
import { UIMgr } from '#core/manager/UIMgr';
import { TimerManager } from '#core/time/TimerManager';
import { HOUR } from '#define/Time';
import { EditBox } from '#engine/form/EditBox';
import { SocketMgr } from '#extension/socket/SocketMgr';
import { SocketEventType } from '#extension/socket/SocketStatus';
import { EBattleType_Battle_Enum as Fight } from '#proxy/BattleProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { TaskType_Task_Enum as TaskType } from '#proxy/TaskProto';
import { registerTestCommand, testCommandNames } from '#sandbox/common/registerTestCommand';
import { amountOf, canPay } from '#sandbox/common/trade';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { friendsOf } from '#sandbox/features/friends/friendships';
import { equipListOf } from '#sandbox/features/gear/equip';
import { magicals } from '#sandbox/features/gear/magicals';
import { toys } from '#sandbox/features/gear/toys';
import { putGuild } from '#sandbox/features/guild/guilds';
import { joinGuild } from '#sandbox/features/guild/membership';
import { heroesOf, requireHeroRow } from '#sandbox/features/heroes/rosterOf';
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { rankOf } from '#sandbox/features/ranking/rankings';
import { taskListOf } from '#sandbox/features/tasks/taskLists';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { createGameHarness } from '#test/harness/createGameHarness';
import { BattleModule } from '../battle/BattleModule';
import { HangUpModule } from '../hangUp/HangUpModule';
import { GuildWarModule } from '../social/guild/war/GuildWarModule';
import { GMModule } from './GMModule';
import { battleCommands, debugCommands, resourceCommands } from './onDemand/catalogue';
import { GMCommand } from './onDemand/GMCommand';
import type { GMCommandItem } from './onDemand/GMCommandItem';
import { GMCustomCommand } from './onDemand/GMCustomCommand';

/**
 * Rows of both kinds, those that the client carries out and those that go to the server. Tests
 * find them by `name` or `cmd`.
 */
const allCommands = [...debugCommands, ...resourceCommands, ...battleCommands];

describe('commands', () => {
  let game: FeatureHarness;
  beforeEach(() => {
    // Starts at stage 60, so that the jump to stage 61 in the table of effects is a visible
    // change.
    game = createFeatureHarness((player) => {
      advanceToStage(player, 60);
      raiseToLevel(player, 20);
    });
  });
  afterEach(() => game.end());

  /** Runs a command and returns the messages that the developer sees, sorted. Missing inputs keep their defaults. */
  async function run(row: GMCommandItem, inputs: readonly string[] = []): Promise<string> {
    // Emptied in place, because a test can run several commands on one harness and must not see
    // the messages of an earlier one.
    game.shownMessages.length = 0;
    // `??` replaces a missing input but keeps an empty string, so a test can pass `''` to clear a
    // field. Inputs beyond the length of `commandParasm` are dropped, which is why a row made by a
    // test needs an entry there for its input.
    GMCustomCommand.run(
      row,
      row.commandParasm.map(({ defaule }, i) => inputs[i] ?? defaule),
    );
    // The server's answer arrives after `run` has returned, so the messages are complete once the
    // game is idle.
    await game.waitUntilIdle();
    // Sorting makes the text independent of the order of arrival. Two messages are joined by a
    // comma, as in the expected text of `加好友`.
    return game.shownMessages.sort().join();
  }
  // An unknown label gives undefined despite the `!`, and the test then fails when `run` reads
  // `commandParasm`.
  const findCommand = (label: string) => allCommands.find(({ name }) => name === label)!;

  test('every row works with its default inputs, and every command of the server has a row', async () => {
    // `run` returns an empty string when no message was shown. The lookup below uses `??`, so this
    // entry counts as an expectation and doesn't fall back to the success message.
    const noMessage = '';
    const afterNextLogin = '重新登录后生效';
    /** Expected messages of the commands that don't show the usual success message. */
    const expectedMessages: Readonly<Record<string, string>> = {
      剧情: noMessage,
      加速: noMessage,
      挂机加速: noMessage,
      自动火炬: noMessage,
      性能面板: noMessage,
      打开活动: noMessage,
      开启战斗跳过: noMessage,
      模拟掉线: noMessage,
      清除指引: afterNextLogin,
      '清空英雄背包（要重登）': afterNextLogin,
      '支付当前订单（不询问）': '没有待支付的订单',
      加好友: '加好友：完成,和奔跑的柯基成为好友啦',
    };
    // `joinGuild` runs first because other commands need a guild, `testoffline` last because it cuts the connection.
    const orderByCommand: Readonly<Record<string, number>> = { joinGuild: -1, testoffline: 1 };
    // Rows without an entry get 0 and keep their catalogue order between the two exceptions,
    // because `toSorted` is stable.
    const orderOf = ({ cmd }: GMCommandItem) => orderByCommand[cmd] ?? 0;
    for (const row of allCommands.toSorted((a, b) => orderOf(a) - orderOf(b)))
      expect(await run(row), row.name).toBe(expectedMessages[row.name] ?? `${row.name}：完成`);
    // One check after the loop covers the errors of the whole sequence, which runs in a single
    // game.
    expect(game.errors).toEqual([]);
    // Catches a server command that was registered without a row. The two names expected below are
    // those that `GMBattle` sends.
    const commandsWithoutRow = testCommandNames().filter((name) => !allCommands.some(({ cmd }) => cmd === name));
    expect(commandsWithoutRow, 'the only commands without a row have their own page').toEqual([
      'BattleTest',
      'PretendChallenge',
    ]);
  });

  // The last case fails in the client: the empty input turns the expression into `{"num": }`,
  // which is not JSON, so no request is sent and the message quotes the text.
  test.each([
    ['添加英雄', ['41030042', '1'], '没有这些物品：4/41030042'],
    ['完成指定任务', ['300095'], '没有任务300095'],
    ['冒险战斗测试', ['1100102', '102'], '没有关卡102'],
    ['全套N星装备', ['6'], '没有6星装备'],
    ['全套指定星级新装备', ['6'], '没有6星神器'],
    ['增加英雄装备', ['80300102'], '没有装备80300102'],
    ['爬塔跳关', [''], '参数不是JSON：{"num": }'],
  ])('%s reports invalid or missing input', async (label, inputs, expectedText) => {
    expect(await run(findCommand(label), inputs)).toContain(expectedText);
  });

  const stage = () => [HangUpModule.Ins.challengeInfo?.sectionId, HangUpModule.Ins.challengeInfo?.round];
  const isFighting = () => BattleModule.Ins.getRuntime(Fight.EBattleTypePvP).isInBattle;
  // `look` has to be a function, because this table is built while the tests are collected, before
  // `beforeEach` has created `game`. It is called after the command. For example, `公会站调试外挂` with
  // the input 30 must leave a server offset that rounds to 30 hours.
  const effects: [label: string, inputs: string[], look: () => unknown, wanted: unknown][] = [
    ['增加资源', [], () => amountOf(game.player, Entity.EEntityTypeMoney, 2) > 999_999, true],
    ['挂机跳关', ['61', '2'], stage, [61, 2]],
    ['完成指定任务', ['2003'], () => taskListOf(game.player, TaskType.Daily).finished, [2003]],
    ['加好友', [], () => friendsOf(game.player).length, 1],
    ['冒险战斗测试', [], isFighting, true],
    ['水世界战斗', [], isFighting, true],
    ['排行榜挑战次数', ['70'], () => canPay(game.player, [item('arenaTicket', 70)]), true],
    ['直接上王', [], () => rankOf(game.player, Ranking.RankingTypeSeasonArenaDaily), 1],
    ['增加英雄装备', [], () => toys.allPieces(game.player).map(({ code }) => code), [toyCode(0)]],
    [
      '全套指定星级新装备',
      ['3'],
      () => magicals.allPieces(game.player).map(({ starLevel }) => starLevel),
      RELICS.map(() => 3),
    ],
    ['全套N星装备', [], () => equipListOf(game.player).equipList.every(({ sectionLevel }) => sectionLevel === 5), true],
    ['全套N星英雄', ['6'], () => heroesOf(game.player).every(({ code }) => requireHeroRow(code).initStar === 6), true],
    ['公会站调试外挂', ['30'], () => Math.round(TimerManager.Ins.serverOffset / HOUR), 30],
  ];
  test.each(effects)('%s', async (label, inputs, getActual, expected) => {
    await run(findCommand(label), inputs);
    expect(getActual()).toEqual(expected);
  });

  test('after the command that enrols all guilds for the guild war, the members of a guild can enrol even if the guild meets no condition', async () => {
    const { player, otherPlayer } = game;
    const guild = putGuild(player.world, { id: 1001 });
    for (const member of [player, otherPlayer]) joinGuild(member, guild);
    // Counts the entries over all routes. Without own guild war data or without entities the count
    // is 0, so it can be called before anyone has enrolled.
    const countEnrolled = () =>
      [...(GuildWarModule.Ins.self?.routes ?? [])].flatMap(({ entities = [] }) => [...entities]).length;
    const [enrolAll, forceEnrol] = ['已报名公会全部成员报名', '开着的服所有公会报名'].map(findCommand);
    await run(enrolAll);
    // The control case: the guild meets no condition yet, so enrolling its members has no effect.
    expect([GuildWarModule.Ins.isAchieve(), countEnrolled()]).toEqual([false, 0]);
    await run(forceEnrol);
    // The same command as before now gives 2 entries, one for each member who joined above.
    await run(enrolAll);
    expect([GuildWarModule.Ins.isAchieve(), countEnrolled()]).toEqual([true, 2]);
  });

  // A code from the game's own tables, so that the failing cases below fail for the reason they
  // name.
  const sampleHeroCode = heroCode(PLAYER_HEROES[0].subType, 5);
  // An empty third value stands for success. `bakeCake` shows that an empty expression passes the
  // JSON check and reaches the server, which then rejects the name.
  test.each([
    ['BattleTest', `[[${sampleHeroCode}],[${sampleHeroCode},${sampleHeroCode}]]`, ''],
    ['BattleTest', `[[${sampleHeroCode}],[]]`, '两支队伍都要有狗将'],
    ['BattleTest', `[[${sampleHeroCode}],[1]]`, '没有狗将1'],
    ['PretendChallenge', '["","1001"]', ''],
    ['bakeCake', '', '服务器没有指令“bakeCake”'],
  ])('%s %s', async (cmd, expression, errorMessage) => {
    const name = '测试战斗';
    expect(await run({ name, cmd, expression, commandParasm: [] })).toBe(errorMessage || `${name}：完成`);
    // A fight must start exactly in the cases that expect no error, so a rejected command can't
    // leave one running.
    expect(BattleModule.Ins.getRuntime(Fight.EBattleTypePvP).isInBattle).toBe(!errorMessage);
  });

  test('a feature can add a command; invalid JSON is never sent, and inputs are not evaluated', async () => {
    const received: unknown[] = [];
    // The handler receives the parsed arguments, and the text it returns is shown in place of the
    // usual success message.
    registerTestCommand('brewTea', (_, tea) => {
      received.push(tea);
      return '茶好了';
    });
    // biome-ignore-start lint/suspicious/noTemplateCurlyInString: inputs take these places
    const runBrewTea = (input: string) =>
      run(
        { name: '茶', cmd: 'brewTea', expression: '{"tea": ${0}}', commandParasm: [{ tips_name: '', defaule: '' }] },
        [input],
      );
    // The first input holds `$&` and `${1}`, which a plain replacement string or a second round of
    // insertion would change. The second would be 2 if it were evaluated, but it stays `1 + 1` and
    // fails the JSON check.
    expect([await runBrewTea('"$& ${1}"'), await runBrewTea('1 + 1')]).toEqual([
      '茶好了',
      '参数不是JSON：{"tea": 1 + 1}',
    ]);
    // One entry proves both points: the valid input arrived unchanged, and the invalid one wasn't
    // sent.
    expect(received).toEqual([{ tea: '$& ${1}' }]);
    // biome-ignore-end lint/suspicious/noTemplateCurlyInString: inputs take these places
  });

  test('the disconnect command closes the connection as if the server had done it', async () => {
    const closeEvents: unknown[] = [];
    // Listens before the command runs. Exactly one entry is expected, so closing twice would fail
    // as well.
    SocketMgr.Ins.addListener(SocketEventType.Close, () => closeEvents.push('lost'));
    await run(findCommand('模拟掉线'));
    expect(closeEvents).toEqual(['lost']);
  });
});

test('the button only exists with the switch OpenGM, and opens commands that can be filled in and marked as favourites', async () => {
  const player = await createGameHarness();
  expect(player.isOpen('GMButton')).toBe(false);
  player.end();

  const game = await createGameHarness(['OpenGM:1']);
  await game.waitUntilOpen('GMButton');
  game.tap('btn_gm');
  await game.waitUntilOpen('GMView');
  const { root } = UIMgr.Ins.getView('GMView')!;
  // Rows on hidden pages exist too, so a row counts only if its node is active in the whole
  // hierarchy and it has data.
  const visibleCommands = () =>
    root!.getComponentsInChildren(GMCommand).filter(({ node, data }) => node.activeInHierarchy && data !== undefined);
  await game.waitUntilIdle();
  // The console starts on the favourites because there are some, so the default names must be
  // among the visible rows.
  expect(visibleCommands().map(({ data }) => data.name)).toEqual(expect.arrayContaining([...GMModule.Ins.collection]));
  const [first] = visibleCommands();
  game.tap(first.btn_add!.node);
  await game.waitUntilIdle();
  // The tapped row was a favourite, so the tap removed it: 6 defaults less 1 leaves 5.
  expect(visibleCommands()).toHaveLength(5);
  const stageCommand = visibleCommands().find(({ data }) => data.cmd === 'changeHangUpSectionId')!;
  // Finds the input by its initial value 20 and types another stage.
  stageCommand.node.getComponentsInChildren(EditBox).find(({ string }) => string === '20')!.string = '30';
  UIMgr.Ins.close('GMView');
  game.step(1);
  game.tap('btn_gm');
  await game.waitUntilOpen('GMView');
  // Taps the row found before the console was closed. Its text must still be 30, although
  // reopening the console fills the lists again.
  game.tap(stageCommand.btn_ok!.node);
  await game.waitUntil('the campaign is at the chosen stage', () => HangUpModule.Ins.challengeInfo?.sectionId === 30);
  expect(game.errors).toEqual([]);
  game.end();
});
