import { bossStages } from '#config/bossStages';
import type { EntityTriple } from '#config/schema/entities';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

interface FrightBattle {
  /** Rewards of each floor. */
  config: readonly (readonly EntityTriple[])[];
  data: {
    /** Number of the next floor to fight, starting at 1. */
    readonly currentId: number;
    readonly extra?: {
      /**
       * Campaign stages whose bosses the player fights. They are chosen when the player opens the activity for the
       * first time.
       */
      readonly stages: readonly number[];
    };
  };
}

declare module '#rules/activities/types' {
  interface ActivityTypes extends Record<Code.ExtremeBattle | Code.HalloweenBattle, FrightBattle> {}
}

/**
 * Returns the campaign stages whose bosses are fought in this activity, for a player at stage `section`. The player has
 * already beaten about half of these bosses.
 */
export function getFrightBattleStages(section: number, floors: number): number[] {
  const bosses = bossStages();
  const beaten = bosses.filter((id) => id < section).length;
  const first = Math.max(0, Math.min(beaten - Math.floor(floors / 2), bosses.length - floors));
  return bosses.slice(first, first + floors);
}
