import { ETargetType_Battle_Enum } from '#proxy/BattleProto';
import { hit } from '#rules/battle/nodes/bullets';
import { playAction } from '#rules/battle/nodes/scene';
import type { BtNodeVo } from '#rules/tree/nodeKind';
import { sequence } from '#rules/tree/nodes/composites';
import { wait } from '#rules/tree/nodes/wait';
import type { ContentFile } from '../build/Made';
import { DEEDS, type Effect, FOE_DEEDS } from '../tables/deeds';
import { BIPEDS, LUMPS, type Timing } from './timing';

/** Acts, lets the blow fall, and comes to rest. */
const blow = (Action: string, { blow, rest }: Timing, ...blows: Parameters<typeof hit>) =>
  sequence(playAction({ Action }), wait({ Duration: blow }), hit(...blows), wait({ Duration: rest }));

function skill(effects: readonly Effect[], timing: Timing): BtNodeVo {
  const strength = Math.max(
    ...effects.map(({ target, power }) => (target === ETargetType_Battle_Enum.Enemy ? power : 0)),
  );
  return blow('skill', timing, { IsHitback: strength > 0, HitbackDistance: 20 + strength / 50 });
}

const deeds: readonly (readonly [name: string, effects: readonly Effect[]])[] = Object.entries(DEEDS);

/**
 * How skills look. The `label` of a skill's row names its tree: that of its deed, with "foe_" before it for those whose blow
 * falls at another time.
 */
export const SKILL_TREES: Readonly<Record<string, BtNodeVo>> = {
  attack: blow('attack', BIPEDS.attack, { IsHitback: true }),
  double: blow('attack', BIPEDS.attack, { IsHitback: true, Split: [1, 1], TriggerInterval: 0.12 }),
  torch: hit({ Duration: 0.2 }),
  ...Object.fromEntries(deeds.map(([name, effects]) => [name, skill(effects, BIPEDS.skill)])),
  ...Object.fromEntries(FOE_DEEDS.map((name) => [`foe_${name}`, skill(DEEDS[name], LUMPS.skill)])),
};

export const skillFiles = (): ContentFile[] => [
  { path: 'resources/skills/data.json', data: JSON.stringify(SKILL_TREES) },
];
