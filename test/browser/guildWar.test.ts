import { expect, test } from 'vitest';
import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';
import type { Round } from '#rules/guildWar/schedule';
import type { Route } from '#rules/guildWar/step';
import { enter, game, HALF_RESOLUTION, host, playInBrowser, reload } from './play';

playInBrowser(60, HALF_RESOLUTION, { hasQuickWars: true });

const map = 'GuildWarMainView';
const war = "ClassUtils.getClass('GuildWarModule').Ins";
const read = <T>(expression: string): Promise<T> => game.page.evaluate(`JSON.parse(JSON.stringify(${expression}))`);
const now = () => read<number>("ClassUtils.getClass('TimerManager').Ins.getServerTime()");

/** Moves the clock forward, reloads the page, and opens the map. */
async function comeBackAfter(seconds: number): Promise<void> {
  host.advanceClock(seconds);
  await reload();
  await game.tap('Guild', 'HangUpView');
  await game.tap('build_ghz', 'GuildMainView');
  await game.untilOpen(map);
}

/**
 * Returns the seconds until the next phase of this kind begins. If the current cycle has no more of them, moves the
 * clock to the next cycle first.
 */
async function until(status: Status): Promise<number> {
  const rounds = await read<Round[]>(`${war}.rounds`);
  const time = await now();
  const phases = rounds.flatMap(({ sInfos }) => sInfos);
  const next = phases.find((phase) => phase.status === status && phase.startDt >= time);
  if (next) return next.startDt - time;
  // Doesn't open the map here, because the new cycle may not have one yet.
  host.advanceClock(phases[phases.length - 1].startDt - time + 1);
  await reload();
  await game.page.waitForFunction(`${war}.rounds.length > 0`);
  return until(status);
}

test('a guild member enrols for the guild war, sees its result, and watches the replay of a duel', async () => {
  let player = 0;
  await enter((id) => {
    player = id;
    host.command(id, 'joinGuild', { id: 8 });
  });
  await game.page.waitForFunction(`${war}.rounds.length > 0`);
  await comeBackAfter(await until(Status.Adjust));
  await game.tap('apply_btn', map);
  await game.untilTextShown('已报名', map);
  await game.picture('war-enrolled');

  await comeBackAfter((await until(Status.Battle)) + 12);
  await game.page.waitForFunction(`${war}.myRecords.length === 3`);
  const routes = await read<Route[]>(
    `${war}.myRecords.map(({ index, result, records }) => ({ index, result, records: [...records] }))`,
  );
  const ends = routes.map(({ records = [] }) => Array.from(records).at(-1)?.battleDt ?? 0);
  await game.picture('war-battle');

  // Reloads one minute before the last tower falls, which is long enough for loading the map.
  const fall = Math.max(...ends);
  await comeBackAfter(fall - 60 - (await now()));
  expect(await read<boolean>(`UIMgr.isOpen(ClassUtils.getClass('GuildWarResultView'))`)).toBe(false);
  // The page notices the changed clock within ten seconds.
  host.advanceClock(fall - 12 - (await now()));
  await game.untilOpen('GuildWarResultView');
  await game.picture('war-result');
  await game.tap('black_bg_node', 'GuildWarResultView');
  await game.untilGone('GuildWarResultView');
  await game.picture('war-over');

  const isOwn = ({ challenger }: { challenger?: number }) => challenger === player;
  const route = routes.find(({ records = [] }) => Array.from(records).some(isOwn))!;
  const duels = Array.from(route.records!).reverse();
  await game.tap('battle_team_btn', map);
  await game.tapText(`${['上路', '中路', '下路'][route.index! - 1]}战况`, 'GuildWarFightDetailView');
  await game.page.evaluate(`UIMgr.getView(ClassUtils.getClass('GuildWarFightDetailView')).component('fight_list',
    ClassUtils.getClass('ScrollerListComponent')).scrollToIndex(${duels.findIndex(isOwn)})`);
  await game.tapItem(duels.findIndex(isOwn), 'fight_list', 'GuildWarFightDetailView', 'detail_Btn');
  await game.untilOpen('BattleFrame');
  await game.picture('war-duel');
  expect(game.errors).toEqual([]);
});
