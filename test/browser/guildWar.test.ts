import { expect, test } from 'vitest';
import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';
import type { Route } from '#rules/guildWar/routeState';
import type { Round } from '#rules/guildWar/schedule';
import { enterAsNewPlayer, game, HALF_RESOLUTION, host, playInBrowser, reload } from './playInBrowser';

playInBrowser(60, HALF_RESOLUTION, { hasQuickWars: true });

const WAR_VIEW = 'GuildWarMainView';
const WAR_MODULE_CODE = "ClassUtils.getClass('GuildWarModule').Ins";
const readValue = <T>(expression: string): Promise<T> =>
  game.page.evaluate(`JSON.parse(JSON.stringify(${expression}))`);
const readServerTime = () => readValue<number>("ClassUtils.getClass('TimerManager').Ins.getServerTime()");

/** Moves the clock forward, reloads the page, and opens the map of the guild war. */
async function advanceAndOpenMap(seconds: number): Promise<void> {
  host.advanceClock(seconds);
  await reload();
  await game.tap('Guild', 'HangUpView');
  await game.tap('build_ghz', 'GuildMainView');
  await game.waitUntilOpen(WAR_VIEW);
}

/**
 * Returns the seconds until the next guild war phase with this status. If the current cycle has no such phase left,
 * moves the clock to the next cycle first.
 */
async function getSecondsUntil(status: Status): Promise<number> {
  const rounds = await readValue<Round[]>(`${WAR_MODULE_CODE}.rounds`);
  const time = await readServerTime();
  const phases = rounds.flatMap(({ sInfos }) => sInfos);
  const nextPhase = phases.find((phase) => phase.status === status && phase.startDt >= time);
  if (nextPhase) return nextPhase.startDt - time;
  // Moves the clock without opening the guild war map, because the new cycle may not have a map yet.
  host.advanceClock(phases[phases.length - 1].startDt - time + 1);
  await reload();
  await game.page.waitForFunction(`${WAR_MODULE_CODE}.rounds.length > 0`);
  return getSecondsUntil(status);
}

test('a guild member enrols for the guild war, sees its result, and watches the replay of a duel', async () => {
  let playerId = 0;
  await enterAsNewPlayer((id) => {
    playerId = id;
    host.command(id, 'joinGuild', { id: 8 });
  });
  await game.page.waitForFunction(`${WAR_MODULE_CODE}.rounds.length > 0`);
  await advanceAndOpenMap(await getSecondsUntil(Status.Adjust));
  await game.tap('apply_btn', WAR_VIEW);
  await game.waitUntilTextShown('已报名', WAR_VIEW);
  await game.takeScreenshot('war-enrolled');

  await advanceAndOpenMap((await getSecondsUntil(Status.Battle)) + 12);
  await game.page.waitForFunction(`${WAR_MODULE_CODE}.myRecords.length === 3`);
  const routes = await readValue<Route[]>(
    `${WAR_MODULE_CODE}.myRecords.map(({ index, result, records }) => ({ index, result, records: [...records] }))`,
  );
  const lastDuelTimes = routes.map(({ records = [] }) => Array.from(records).at(-1)?.battleDt ?? 0);
  await game.takeScreenshot('war-battle');

  // Opens the guild war map one minute before the last tower falls. This leaves enough time for loading the map.
  const lastTowerFallTime = Math.max(...lastDuelTimes);
  await advanceAndOpenMap(lastTowerFallTime - 60 - (await readServerTime()));
  expect(await readValue<boolean>(`UIMgr.isOpen(ClassUtils.getClass('GuildWarResultView'))`)).toBe(false);
  // Moves the clock to 12 seconds before the last tower falls, because the page can take ten seconds to notice the
  // change.
  host.advanceClock(lastTowerFallTime - 12 - (await readServerTime()));
  await game.waitUntilOpen('GuildWarResultView');
  await game.takeScreenshot('war-result');
  await game.tap('black_bg_node', 'GuildWarResultView');
  await game.waitUntilClosed('GuildWarResultView');
  await game.takeScreenshot('war-over');

  const isOwn = ({ challenger }: { challenger?: number }) => challenger === playerId;
  const route = routes.find(({ records = [] }) => Array.from(records).some(isOwn))!;
  const duels = Array.from(route.records!).reverse();
  await game.tap('battle_team_btn', WAR_VIEW);
  await game.tapText(`${['上路', '中路', '下路'][route.index! - 1]}战况`, 'GuildWarFightDetailView');
  await game.page.evaluate(`UIMgr.getView(ClassUtils.getClass('GuildWarFightDetailView')).component('fight_list',
    ClassUtils.getClass('ScrollerListComponent')).scrollToIndex(${duels.findIndex(isOwn)})`);
  await game.tapItem(duels.findIndex(isOwn), 'fight_list', 'GuildWarFightDetailView', 'detail_Btn');
  await game.waitUntilOpen('BattleFrame');
  await game.takeScreenshot('war-duel');
  expect(game.errors).toEqual([]);
});
