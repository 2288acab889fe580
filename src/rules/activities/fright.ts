import { bossStages } from '#config/bossStages';
import type { EntityTriple } from '#config/schema/entities';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

interface Fright {
  /** What each floor pays. */
  config: readonly (readonly EntityTriple[])[];
  data: {
    /** The floor that is fought next, from 1 on. */
    readonly currentId: number;
    readonly extra?: {
      /** The stages whose bosses wait there, once the player has looked. */
      readonly stages: readonly number[];
    };
  };
}

declare module '#rules/activities/types' {
  interface ActivityTypes extends Record<Code.ExtremeBattle | Code.HalloweenBattle, Fright> {}
}

/** The bosses who wait for a player at a stage: the last ones that he has beaten there, and as many of the next ones. */
export function frightStages(section: number, floors: number): number[] {
  const bosses = bossStages();
  const beaten = bosses.filter((id) => id < section).length;
  const first = Math.max(0, Math.min(beaten - Math.floor(floors / 2), bosses.length - floors));
  return bosses.slice(first, first + floors);
}
