/*
 * Checks the guild war rules: lives on a route, what the map shows at each second, when the
 * crystals fall, and which phase and round a time belongs to. Times are passed as plain numbers,
 * so no clock has to be faked. `getRouteStateAt` counts lives with `RouteDuels`, so a change to
 * that class can break the first two tests together.
 */
import { expect, test } from 'vitest';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';
import { RouteDuels } from './RouteDuels';
import { getRouteStateAt, getSecondsUntilCrystalsFall, GuildWarBattleStatus as State } from './routeState';
import { getPhaseAt, getRoundAt } from './schedule';

const { EBattleResultWin: W, EBattleResultLose: L, EBattleResultDraw: D } = Result;

// For sizes [2, 2], W leaves [5, 3] lives, the first L [3, 2] and the second [0, 1]. A loser with
// 2 lives left gives up just those, and the next member starts with 3.
test.each([
  // `sizes` is the number of members on each side, `lives` the number of remaining lives on each side, and `ends` the
  // result of the route.
  { sizes: [1, 1], duels: [W], lives: [2, 0], ends: W },
  { sizes: [1, 1], duels: [D, D, D], lives: [0, 0], ends: D },
  { sizes: [2, 3], duels: [W, W, W], lives: [3, 0], ends: W },
  { sizes: [1, 4], duels: [W, W, W], lives: [0, 3], ends: L },
  { sizes: [2, 2], duels: [W, L, L], lives: [0, 1], ends: L },
  { sizes: [2, 1], duels: [D, D, L], lives: [3, 0], ends: W },
  { sizes: [0, 2], duels: [], lives: [0, 6], ends: L },
  { sizes: [0, 0], duels: [], lives: [0, 0], ends: D },
] as const)('duels $duels on a route with $sizes members leave $lives lives', ({ sizes, duels, lives, ends }) => {
  const routeDuels = new RouteDuels(sizes);
  for (const result of duels) {
    // Ensures that no row lists a duel after the route has ended.
    expect(routeDuels.isOver).toBe(false);
    routeDuels.addResult(result);
  }
  expect([routeDuels.livesOf(0), routeDuels.livesOf(1), routeDuels.isOver, routeDuels.result]).toEqual([
    ...lives,
    true,
    ends,
  ]);
});

test('shows a duel until five seconds after its end, and counts its result one second after its end', () => {
  const duel = (battleDt: number, challenger: number, result: Result) => ({ battleDt, challenger, result });
  // The second challenger belongs to the other guild, so a win of this challenger is a defeat for the player's guild.
  const route = { records: [duel(100, 1, W), duel(112, 9, W)] };
  const stateAt = (now: number) => {
    const { lives, duel, isDecided } = getRouteStateAt(route, [1, 2], (id) => id < 5, now);
    return [...lives, duel?.battleDt, isDecided];
  };
  // At 100 the first duel is decided, but lives change only at 101. It stays visible through 105,
  // and the second follows at 106.
  expect([99, 100, 101, 105, 106, 112, 113, 118].map(stateAt)).toEqual([
    [3, 6, 100, false],
    [3, 6, 100, true],
    [2, 3, 100, true],
    [2, 3, 100, true],
    [2, 3, 112, false],
    [2, 3, 112, true],
    [0, 2, 112, true],
    [0, 2, undefined, undefined],
  ]);
});

test('the crystals fall at once when all routes end together, and later if some routes ended before', () => {
  const { Fighting, Over, Waiting } = State;
  const cases = [
    [Over, Over, Over],
    [Over, Waiting, Over],
    [Over, Fighting, Over],
    [Waiting, Waiting, Waiting],
  ];
  // The last case is undefined because at least one route must be `Over`, not just `Waiting`.
  expect(cases.map(getSecondsUntilCrystalsFall)).toEqual([0, 4, undefined, undefined]);
});

test('finds the phase and the round of a time', () => {
  const round = (roundNum: number, start: number, next: Status) => ({
    roundNum,
    sInfos: [
      { status: Status.GuildMatch, startDt: start },
      { status: Status.Battle, startDt: start + 50 },
      { status: next, startDt: start + 100 },
    ],
  });
  const rounds = [round(1, 1000, Status.GuildMatch), round(2, 1100, Status.Close)];
  const stateAt = (time: number) => [getPhaseAt(rounds, time).status, getRoundAt(rounds, time)?.roundNum];
  // A phase includes its first second, so 1100 already belongs to round 2. Before the first and
  // after the last round the phase is `Close`, but the nearest round is still returned.
  expect([999, 1000, 1049, 1050, 1099, 1100, 1199, 1200].map(stateAt)).toEqual([
    [Status.Close, 1],
    [Status.GuildMatch, 1],
    [Status.GuildMatch, 1],
    [Status.Battle, 1],
    [Status.Battle, 1],
    [Status.GuildMatch, 2],
    [Status.Battle, 2],
    [Status.Close, 2],
  ]);
});
