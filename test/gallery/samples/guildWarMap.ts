import { TimerManager } from '#core/time/TimerManager';
import { toList } from '#extension/collection/List';
import { GuildWarModule } from '#module/social/guild/war/GuildWarModule';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { GuildWarStatus_Guild_Enum as Status, GuildWarType_Guild_Enum as Zone } from '#proxy/GuildProto';
import { RouteDuels } from '#rules/guildWar/RouteDuels';
import { createSampleHero } from '../sampleHeroes';
import type { Samples } from '../views';
import { createMembers, setUpGuild } from './guild';

const { EBattleResultWin: WIN, EBattleResultLose: LOSE, EBattleResultDraw: DRAW } = Result;

/** Phases of a short round, each with its start in seconds after the start of the round. */
const PHASES = [
  [Status.GuildMatch, 0],
  [Status.Adjust, 45],
  [Status.LockTeam, 225],
  [Status.Battle, 255],
  [Status.Account, 555],
  [Status.Relax, 575],
  [Status.GuildMatch, 600],
] as const;

const ENEMY_PLAYERS = [
  ['冒险者100003', 'bulldog_pirate'],
  ['小跳蛙', 'corgi_wind'],
  ['不洗澡', 'husky_wrecker'],
  ['肉包子', 'samoyed_snow'],
  ['晚安玛卡', 'collie_scholar'],
  ['拖鞋杀手', 'dalmatian_fire'],
  ['嗅嗅', 'poodle_rose'],
] as const;

const enemies = ENEMY_PLAYERS.map(([name, hero], i) => ({
  baseInfo: {
    playerId: 201 + i,
    name,
    avatar: `avatar/${hero}`,
    fightCap: 930_000 - i * 90_000,
    level: 60,
    serverName: '荆棘谷1服',
  },
}));

const ENEMY_GUILD = {
  id: 1002,
  name: '骨头突击队',
  level: 11,
  num: 7,
  fightCap: 131_000_000,
  icon: 'gonghui_img_tuan1',
  avatar: 'gonghui_img_qizi2',
};

/** Results of the duels on each route, from the own guild's point of view. */
const DUELS = [
  [WIN, WIN, DRAW, WIN],
  [LOSE, WIN, LOSE, LOSE],
  [LOSE, WIN, WIN],
] as const;

interface Fighter {
  readonly baseInfo: { readonly playerId: number };
}

/** Creates the five heroes of a fighter. All fighters have the same ones. */
const createHeroes = () =>
  toList([30, 29, 27, 19, 12].map((kind, i) => createSampleHero(kind, { star: 4, level: 60, pos: i + 1 })));

const splitIntoRoutes = (all: readonly Fighter[]): Fighter[][] =>
  [1, 2, 3].map((route) => all.filter((_, i) => (i % 3) + 1 === route));

/** Repeats the fighters `times` times. Each copy has other player ids. */
const multiplyFighters = <F extends Fighter>(fighters: readonly F[], times: number): F[] =>
  Array.from({ length: times }, (_, i) =>
    fighters.map((each) => ({ ...each, baseInfo: { ...each.baseInfo, playerId: each.baseInfo.playerId + 1000 * i } })),
  ).flat();

/**
 * Sets up the guild war `secondsIntoRound` seconds after the start of the round. `battleSeconds` is the duration of the
 * battle, `times` multiplies the number of fighters.
 */
export function setUpGuildWar(secondsIntoRound: number, battleSeconds = 300, times = 1): void {
  setUpGuild();
  const start = TimerManager.Ins.getServerTime() - secondsIntoRound;
  const { Ins } = GuildWarModule;
  Ins.setRounds([
    {
      roundNum: 3,
      sInfos: PHASES.map(([status, phaseStart]) => ({
        status,
        startDt: start + (phaseStart > 255 ? phaseStart - 300 + battleSeconds : phaseStart),
      })),
    },
  ]);
  const hasBattleBegun = Ins.getCurPhaseInfo().status >= Status.Battle;
  const [ownFighters, enemyFighters] = [createMembers(), enemies].map((side) =>
    splitIntoRoutes(multiplyFighters<Fighter>(side, times)),
  );
  const routes = (fightersByRoute: typeof ownFighters) =>
    toList(
      fightersByRoute.map((fighters, i) => ({
        index: i + 1,
        entities: toList(fighters.map((each) => ({ ...each, heroes: createHeroes() }))),
      })),
    );
  Ins.setLeagueInfo({
    self: { routes: routes(ownFighters), selfEnrolled: true },
    opponent: { guild: ENEMY_GUILD, routes: routes(hasBattleBegun ? enemyFighters : []) },
    zoneInfo: { id: 1, warType: Zone.Master },
    zmInfo: { zmCount: 1, routeInfo: toList(secondsIntoRound > 120 ? [{ index: 2, num: 5 }] : []) },
    active: 1240,
  });
  Ins.setRecords(hasBattleBegun ? createDuels(start + 255, ownFighters, enemyFighters) : []);
}

function createDuels(start: number, ...sides: [Fighter[][], Fighter[][]]) {
  return DUELS.map((results, i) => {
    const routeDuels = new RouteDuels([sides[0][i].length, sides[1][i].length]);
    const records = [];
    while (!routeDuels.isOver) {
      const result: Result = results[records.length % results.length];
      const [challenger, beChallenger] = routeDuels.fighters.map(
        (index, side) => sides[side][i][index].baseInfo.playerId,
      );
      records.push({ battleDt: start + 15 + 3 * i + 12 * records.length, challenger, beChallenger, result });
      routeDuels.addResult(result);
    }
    return { index: i + 1, result: routeDuels.result, records: toList(records) };
  });
}

const readSecondsIntoRound = (urlParams: URLSearchParams, defaultSeconds: number) =>
  Number(urlParams.get('after') ?? defaultSeconds);

export default {
  /** `&after=100` sets the seconds since the start of the round: 100 is before the battle, 560 after it. */
  GuildWarMainView: (urlParams: URLSearchParams) => setUpGuildWar(readSecondsIntoRound(urlParams, 255 + 28)),
  GuildWarMain2View: (urlParams: URLSearchParams) => setUpGuildWar(readSecondsIntoRound(urlParams, 255 + 5)),
  GuildWarBattleStartView: () => setUpGuildWar(255),
  /** `&result=2` shows a defeat instead of a victory. */
  GuildWarResultView: (urlParams: URLSearchParams) => {
    setUpGuildWar(560);
    const result = Number(urlParams.get('result') ?? WIN);
    const score = { [WIN]: [2, 1], [LOSE]: [1, 2] }[result] ?? [1, 1];
    return {
      breakRouteNum: score[0],
      result,
      score,
      enemyGuild: ENEMY_GUILD,
      myGuild: { id: 1001, name: '汪汪护卫队', icon: 'gonghui_img_tuan5', avatar: 'gonghui_img_qizi1' },
    };
  },
} satisfies Samples;
