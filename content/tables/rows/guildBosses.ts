import { tableRows } from '#config/AssetWriter';
import { GuildTranscriptLO, GuildTranscriptRankingLO } from '#config/tables/guild';
import { diamonds, guildContribution, item } from '../items';
import { creepId, TRIAL_BOSSES } from '../units';
import { flagPartsOf } from './guild';

/** Number of guild bosses. Even the strongest guild needs a year to beat all of them. */
const BOSS_COUNT = 150;
/**
 * Strength of the boss, in thousandths of the enemies on the attacker's stage. It is low, so that the boss does little
 * damage. It doesn't affect the boss's life.
 */
const BOSS_STRENGTH = 350;

const EMPTY_CREEPS = { creep2: '', creep3: '', creep4: '', creep5: '', creep6: '' } as const;

export default [
  tableRows(
    GuildTranscriptLO,
    Array.from({ length: BOSS_COUNT }, (_, i) => {
      const { name, subType } = TRIAL_BOSSES[i % TRIAL_BOSSES.length];
      return {
        id: i + 1,
        name,
        ...EMPTY_CREEPS,
        creep1: [creepId(subType), 1, BOSS_STRENGTH] as const,
        fightCapacity: 10_000 * (i + 1) ** 2,
        challengeRewards: [guildContribution(50), item('stone', 7)],
        killRewards: [guildContribution(100 + 12 * (i + 1)), diamonds(15), ...flagPartsOf(i + 1)],
        nextId: i + 2 <= BOSS_COUNT ? i + 2 : 0,
      };
    }),
  ),
  tableRows(
    GuildTranscriptRankingLO,
    (
      [
        [1, 1, 100],
        [2, 3, 60],
        [4, 10, 30],
      ] as const
    ).map(([rankUpper, rankLower, num], i) => ({ id: i + 1, rankUpper, rankLower, rewards: [guildContribution(num)] })),
  ),
];
