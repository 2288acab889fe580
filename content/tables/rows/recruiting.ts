import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { GashaponEntryLO, GashaponItemsLO, GashaponTimesLO } from '#config/tables/toy';
import { GashaponConfig } from '#define/GashaConfig';
import { GUARANTEED_DRAW_INTERVAL, HERO_DRAW_CHANCES } from '../budget';
import { hero, item } from '../items';
import { PLAYER_HEROES } from '../units';

const { Type: type, Once, Ten } = GashaponConfig.High;

const [PURPLE_QUALITY, RED_QUALITY] = [4, 6];
/** Quality of the heroes to which the first number in `HERO_DRAW_CHANCES.heroes` belongs. */
const LOWEST_HERO_QUALITY = 2;

/**
 * Draw weight of a prize with a chance of one percent. This number can be divided by most numbers of heroes without a
 * remainder.
 */
const WEIGHT_PER_PERCENT = 6000;

/** Divides a chance in percent equally among some prizes. */
const withEqualWeights = (percent: number, prizes: readonly EntityTriple[]) =>
  prizes.map((prize) => ({ prize, weight: Math.round((percent * WEIGHT_PER_PERCENT) / prizes.length) }));

const DRAW_PRIZES = [
  ...withEqualWeights(HERO_DRAW_CHANCES.shards, [
    item('whiteShard', 15),
    item('greenShard', 10),
    item('blueShard', 5),
    item('purpleShard', 3),
  ]),
  ...HERO_DRAW_CHANCES.heroes.flatMap((percent, i) =>
    withEqualWeights(
      percent,
      PLAYER_HEROES.filter(({ quality }) => quality === LOWEST_HERO_QUALITY + i).map(({ id }) => hero(id)),
    ),
  ),
];

export default [
  tableRows(GashaponEntryLO, [
    { code: Once, times: 1, itemCosts: [item('call')] },
    { code: Ten, times: 10, itemCosts: [item('call', 10)] },
  ]),
  tableRows(
    GashaponItemsLO,
    DRAW_PRIZES.map(({ prize, weight }, i) => ({ id: i + 1, type, weight, rewards: [prize] })),
  ),
  tableRows(GashaponTimesLO, [
    // The first draw brings a purple hero, so that new players want to draw again.
    { id: 1, type, first: 1, every: 0, color: PURPLE_QUALITY },
    { id: 2, type, first: GUARANTEED_DRAW_INTERVAL, every: GUARANTEED_DRAW_INTERVAL, color: RED_QUALITY },
  ]),
];
