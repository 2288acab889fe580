import { bossStages } from '#config/bossStages';
import type { EntityTriple } from '#config/schema/entities';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/** So many bosses wait one after the other, the first half of whom the player has beaten in the campaign. */
const FLOORS = 10;

interface Fright {
  /** What each floor pays. */
  config: readonly (readonly EntityTriple[])[];
  data: {
    /** The floor that is fought next, from 1 on. */
    readonly currentId: number;
    /** The stages whose bosses wait there; none before the player has looked. */
    readonly stages: readonly number[];
  };
}

declare module '#rules/activities/types' {
  interface ActivityTypes extends Record<Code.ExtremeBattle | Code.HalloweenBattle, Fright> {}
}

/** The last ones that a player at a stage has beaten, and the next ones. */
export function frightStages(section: number): number[] {
  const bosses = bossStages();
  const beaten = bosses.filter((id) => id < section).length;
  const first = Math.max(0, Math.min(beaten - FLOORS / 2, bosses.length - FLOORS));
  return bosses.slice(first, first + FLOORS);
}
