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
      /** Campaign stages whose bosses the player fights, once the player has opened the activity. */
      readonly stages: readonly number[];
    };
  };
}

declare module '#rules/activities/types' {
  interface ActivityTypes extends Record<Code.ExtremeBattle | Code.HalloweenBattle, FrightBattle> {}
}

/**
 * Returns the stages whose bosses a player fights at campaign stage `section`: the last ones beaten, and about as many
 * of the next ones.
 */
export function frightBattleStages(section: number, floors: number): number[] {
  const bosses = bossStages();
  const beaten = bosses.filter((id) => id < section).length;
  const first = Math.max(0, Math.min(beaten - Math.floor(floors / 2), bosses.length - floors));
  return bosses.slice(first, first + floors);
}
