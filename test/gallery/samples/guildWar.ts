/*
 * Places the gallery in the third round of a guild war, at a chosen time after the start of a
 * chosen phase. meetInWar works back from the server time to the start of the round, and derives
 * the phases, the duel records and the matches from it, so they all share one timeline. The
 * samples go through inWar, which does this setup before it reads any data for the view. Most of
 * the data is cast to the protocol types, so the compiler does not check that its fields are
 * complete.
 */
import { TimerManager } from '#core/time/TimerManager';
import { DAY, HOUR } from '#define/Time';
import { toList } from '#extension/collection/List';
import { GuildWarModule } from '#module/social/guild/war/GuildWarModule';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { GuildWarStatus_Guild_Enum as Status, GuildWarType_Guild_Enum as Zone } from '#proxy/GuildProto';
import type * as War from '#proxy/GuildWarProto';
import type { Samples } from '../views';
import { meet, members } from './guild';

const OWN = 1001;
const OTHER = 1002;

const GUILDS = [
  {
    id: OWN,
    name: '汪汪护卫队',
    level: 12,
    num: 8,
    fightCap: 128_000_000,
    icon: 'gonghui_img_tuan2',
    avatar: 'gonghui_img_qizi1',
  },
  {
    id: OTHER,
    name: '骨头突击队',
    level: 11,
    num: 9,
    fightCap: 131_000_000,
    icon: 'gonghui_img_tuan3',
    avatar: 'gonghui_img_qizi2',
  },
  {
    id: 1003,
    name: '月光守望者',
    level: 9,
    num: 12,
    fightCap: 96_000_000,
    icon: 'gonghui_img_tuan4',
    avatar: 'gonghui_img_qizi3',
  },
];

/** Those of the other guild have ids of their own. */
const players = () => members().map(({ baseInfo }) => baseInfo);
/**
 * An id of 1 becomes 501. The records name fighters by id alone and list both sides together, so
 * the ids must not overlap.
 */
const others = () => players().map((player) => ({ ...player, playerId: (player.playerId ?? 0) + 500 }));

/** Seconds from the start of the round. */
const PHASES = [
  [Status.GuildMatch, 0],
  [Status.Adjust, HOUR / 2],
  [Status.LockTeam, 20 * HOUR],
  [Status.Battle, 20.5 * HOUR],
  [Status.Account, 21 * HOUR],
  [Status.Relax, 21.5 * HOUR],
] as const;

/** The third round, so many seconds after a phase has begun. */
export function meetInWar(phase = Status.Adjust, passed = 60): void {
  meet();
  const module = GuildWarModule.Ins;
  const now = TimerManager.Ins.getServerTime();
  // Start of the third round. With the defaults this is half an hour and 60 seconds ago, which
  // puts the present 60 seconds into the Adjust phase.
  const today = now - passed - PHASES.find(([status]) => status === phase)![1];
  module.setRounds(
    [1, 2, 3].map((roundNum) => {
      // Rounds are a day apart: round 3 starts at the computed time, round 1 two days earlier.
      const start = today + (roundNum - 3) * DAY;
      // The extra entry closes the last phase after a day, at the very moment the next round would
      // begin.
      const sInfos = [...PHASES, [Status.GuildMatch, DAY] as const];
      return { roundNum, sInfos: sInfos.map(([status, after]) => ({ status, startDt: start + after })) };
    }),
  );
  // Deals the players out in turn: those at positions 0, 3 and 6 go to route 1, those at 1 and 4
  // to route 2, and so on.
  const routes = (team: ReturnType<typeof players>) =>
    [1, 2, 3].map((index) => ({
      index,
      entities: team.filter((_, i) => i % 3 === index - 1).map((baseInfo) => ({ baseInfo })),
    }));
  module.setStanding({
    self: { guild: GUILDS[0], routes: routes(players()), selfEnrolled: true },
    opponent: { guild: GUILDS[1], routes: routes(others()) },
    zoneInfo: { id: 1, warType: Zone.Master },
    zmInfo: { zmCount: 1 },
    active: 2400,
    isQualified: true,
  } as unknown as War.Standing_GuildWar_S2C);
  // Index 3 is the Battle phase, so this depends on the order of PHASES.
  module.setRecords(records(today, today + PHASES[3][1]));
  // Rounds 1 and 2 are over and have results, round 3 does not.
  for (const round of [1, 2, 3]) module.setMatches(matches(round, round < 3));
}

function records(startDt: number, battle: number): War.Records_GuildWar_S2C {
  const [own, foes] = [players(), others()];
  // Each route has three duels, twelve seconds apart, and starts three seconds after the route
  // before it: route 1 at 15, 27 and 39 seconds into the battle, route 3 at 21, 33 and 45. The
  // last duel carries the result of the route, and the earlier ones alternate between 1 and 2. The
  // remainder keeps the index within the list of players.
  const routes = [Result.EBattleResultWin, Result.EBattleResultLose, Result.EBattleResultDraw].map((result, i) => ({
    index: i + 1,
    result,
    records: [0, 1, 2].map((n) => ({
      battleDt: battle + 15 + 12 * n + 3 * i,
      challenger: own[(i + 3 * n) % own.length].playerId,
      beChallenger: foes[(i + 3 * n) % foes.length].playerId,
      result: n === 2 ? result : 1 + ((i + n) % 2),
      battleUuid: `war/${i}/${n}`,
    })),
  }));
  const told = {
    round: 3,
    startDt,
    leftGuildId: OWN,
    rightGuildId: OTHER,
    routes,
    players: [...own, ...foes],
    guilds: GUILDS,
  };
  return told as unknown as War.Records_GuildWar_S2C;
}

function matches(round: number, isOver: boolean): War.GetBattleListR_GuildWar_S2C {
  const [best] = players();
  // Score, points and best player are left out until the round is over.
  const left = isOver ? { guildId: OWN, score: 2, points: 5, mvp: best } : { guildId: OWN };
  const right = isOver ? { guildId: OTHER, score: 1, points: 1 } : { guildId: OTHER };
  // The second match has a guild on the left only, so that a guild without an opponent is shown
  // too.
  const list = [{ left, right, result: isOver ? Result.EBattleResultWin : 0 }, { left: { guildId: 1003 } }];
  return { round, matches: toList(list), guilds: toList(GUILDS) } as unknown as War.GetBattleListR_GuildWar_S2C;
}

/**
 * Returns a function, so the setup runs when the sample is opened. The data is a callback because
 * it reads the module that meetInWar fills. An omitted phase or time falls back to the defaults
 * there. The fight detail view passes 31 seconds into the battle, when five of the nine duels have
 * begun, the latest at 30 seconds, and the next follows at 33.
 */
const inWar = (data?: () => unknown, phase?: Status, passed?: number) => (): unknown => {
  meetInWar(phase, passed);
  return data?.();
};

export default {
  GuildWarAdvNoticeView: inWar(),
  GuildWarPeakednessView: inWar(),
  GuildWarScheduleView: inWar(),
  GuildWarFormationShowView: inWar(),
  GuildWarFightInfoView: inWar(),
  GuildWarMemberView: inWar(() => ({ guildId: OWN })),
  GuildWarChangeRouteView: inWar(() => ({ playerId: 1, from: 1 })),
  GuildWarSelectRocketView: inWar(() => ({ towerPos: [-120, 40, 200].map((x, i) => ({ x, y: 240 - 160 * i })) })),
  GuildWarRouteInfoView: inWar(() => ({ routeInfo: [...GuildWarModule.Ins.self!.routes!][0] })),
  GuildWarFightDetailView: inWar(
    () => ({
      ...{ records: GuildWarModule.Ins.myRecords, leftGuildId: OWN, rightGuildId: OTHER, round: 3 },
      ...{ isNeedCal: true, isShowLeftNum: true },
    }),
    Status.Battle,
    31,
  ),
} satisfies Samples;
