import type { EventType } from '#engine/base/Emitter';
import type { IListener } from '#extension/event/withEvents';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import type { EExpType_Exp_Enum } from '#proxy/ExpProto';
import { registerStore } from './entityStores';

/** Stores one kind of experience. */
interface ExperienceStore {
  count(): number;
  changeEvent(): readonly [source: IListener, event: EventType];
  changeBy(difference: number): void;
}

const experienceStores = new Map<number, ExperienceStore>();

/** Registers the store of a kind of experience. Called by the feature to which the experience belongs. */
export function registerExperience(kind: EExpType_Exp_Enum, store: ExperienceStore): void {
  experienceStores.set(kind, store);
}

/**
 * Registers a kind of points whose number the server sends. Rewards don't change the number, because the server has
 * already included them.
 */
export const registerPoints = (
  kind: EExpType_Exp_Enum,
  count: () => number,
  changeEvent: ExperienceStore['changeEvent'],
): void => registerExperience(kind, { count, changeEvent, changeBy: () => {} });

registerStore(EEntityType_Common_Enum.EEntityTypeExp, {
  count: (code) => experienceStores.get(code)?.count() ?? 0,
  changeEvent: (code) => experienceStores.get(code)?.changeEvent(),
  add(gains) {
    for (const { code = 0, num = 0 } of gains) experienceStores.get(code)?.changeBy(num);
  },
  remove(losses) {
    for (const { code = 0, num = 0 } of losses) experienceStores.get(code)?.changeBy(-num);
  },
});
