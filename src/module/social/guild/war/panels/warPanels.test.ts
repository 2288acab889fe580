/*
 * Drives the guild war views through a test harness and checks what their nodes show. Each test
 * fills GuildWarModule, either with the sample from setUpGuildWar or with its own matches or
 * rounds, opens one view, waits until the harness is idle and then reads labels and list rows by
 * node name. The data has to be in the module before the view opens. The harness is shared through
 * a variable that is set anew before each test and ended after it.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { UIMgr } from '#core/manager/UIMgr';
import { TimerManager } from '#core/time/TimerManager';
import { Label } from '#engine/text/Label';
import { toList } from '#extension/collection/List';
import { UILayerType } from '#extension/view/layers';
import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';
import type { GetBattleListR_GuildWar_S2C } from '#proxy/GuildWarProto';
import { setUpGuildWar } from '#test/gallery/samples/guildWarMap';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import '#component/registerComponents';
import { GuildWarModule } from '../GuildWarModule';
import './GuildWarFightDetailInfoItem';
import { GuildWarFightDetailView } from './GuildWarFightDetailView';
import { GuildWarFightInfoView } from './GuildWarFightInfoView';
import { GuildWarScheduleView } from './GuildWarScheduleView';

let harness: ViewHarness;
beforeEach(() => {
  harness = createViewHarness();
});
afterEach(() => harness.end());

const getLabelText = (name: string) => harness.find(name).getComponent(Label)!.string;
const getListRows = (name: string) => harness.find(name).getComponent(ScrollerListComponent)!.dataProvider;

test('duels, result and number of waiting teams of a route agree throughout the battle', async () => {
  setUpGuildWar(255 + 15);
  const { myRecords: records, ownGuild, opponent } = GuildWarModule.Ins;
  // Copies the duels, so the count compared at the end can't change if the battle alters the
  // array. The sample must hold at least one duel, or the next line throws.
  const duels = [...records[0].records!];
  // Runs on for 3 past the last duel's battleDt, so that the loop also samples the finished
  // battle.
  const endTime = duels.at(-1)!.battleDt! + 3;
  UIMgr.Ins.open(GuildWarFightDetailView, UILayerType.View, {
    records,
    leftGuildId: ownGuild!.id!,
    rightGuildId: opponent!.guild!.id!,
    round: 3,
    isNeedCal: true,
    isShowLeftNum: true,
  });
  await harness.waitUntilIdle();
  const closeButtonPosition = harness.find('back_btn').toWorld(0, 0);
  const shownTexts = new Set<string>();
  while (TimerManager.Ins.getServerTime() < endTime) {
    harness.step(1);
    await harness.waitForLoading();
    // Reads the first digit only: "12" would count as 1. A text without a digit counts as 0,
    // because Number(null) is 0.
    const waitingTeams = ['l', 'r'].map((side) => Number(/\d/.exec(getLabelText(`remain_team_lb_${side}`))));
    const isOver = !getLabelText('result_lb').endsWith('激战');
    const text = `${getListRows('fight_list').length} duels, ${waitingTeams} wait`;
    // Checks both directions: the result may not appear while both sides have teams waiting, and
    // must appear once either side has none.
    expect(isOver, text).toBe(waitingTeams.includes(0));
    shownTexts.add(text);
  }
  // Repeated samples collapse in the set, so its size is the number of distinct states. With 5
  // duels there must be exactly 5; a row count and a team count that change in different steps
  // would add an extra one.
  expect(shownTexts.size).toBe(duels.length);
  expect(harness.find('back_btn').toWorld(0, 0)).toEqual(closeButtonPosition);
});

test('a guild without a match sees all other matches, including those without an opponent', async () => {
  setUpGuildWar(100);
  const matches = [{ left: { guildId: 7 }, right: { guildId: 8 } }, { left: { guildId: 9 } }];
  GuildWarModule.Ins.setMatches({ round: 3, matches: toList(matches) } as GetBattleListR_GuildWar_S2C);
  UIMgr.Ins.open(GuildWarFightInfoView, UILayerType.View);
  await harness.waitUntilIdle();
  expect(getListRows('fight_list')).toHaveLength(2);
});

test('the schedule shows rounds in which some phases are missing, and ignores rounds without dates', async () => {
  setUpGuildWar(100);
  const now = TimerManager.Ins.getServerTime();
  const createPhase = (status: Status, secondsFromNow: number) => ({ status, startDt: now + secondsFromNow });
  GuildWarModule.Ins.setRounds([
    {
      roundNum: 1,
      sInfos: [createPhase(Status.Adjust, -10), createPhase(Status.Battle, 10), createPhase(Status.GuildMatch, 20)],
    },
    { roundNum: 2 },
  ]);
  UIMgr.Ins.open(GuildWarScheduleView, UILayerType.View);
  await harness.waitUntilIdle();
  // Three phases are given, so three of the five rows get a date. Round 2 has no phases and must
  // neither fill a row nor break the view.
  const hasDates = [1, 2, 3, 4, 5].map((row) => getLabelText(`date_lb_0${row}`) !== '');
  expect(hasDates).toEqual([false, true, false, true, true]);
  GuildWarModule.Ins.setRounds([{ roundNum: 1, sInfos: [] }]);
  expect([GuildWarModule.Ins.isGameStart(), GuildWarModule.Ins.curRoundPhaseTiemInfo]).toEqual([false, undefined]);
});
