import { AudioConfig } from '#define/AudioConfig';
import { ETargetType_Battle_Enum } from '#proxy/BattleProto';
import { HEAVY_SHAKE } from '#rules/battle/BattleClientDef';
import type { BulletData } from '#rules/battle/nodes/bulletData';
import { hit } from '#rules/battle/nodes/bullets';
import { playEffect, playYellSkill } from '#rules/battle/nodes/effects';
import { playAction, playSound } from '#rules/battle/nodes/scene';
import type { BtNodeVo } from '#rules/behaviorTree/defineNodeType';
import { parallel, sequence } from '#rules/behaviorTree/nodes/composites';
import { wait } from '#rules/behaviorTree/nodes/wait';
import { type Effect, SKILL_ACTIONS, type SkillAction } from '../tables/skillActions';
import { leapToTarget, positionedEffect, runBack, runToTarget, shootProjectile } from './skillNodes';
import type { AttackPresentation } from './styles';

/** Seconds that an attacker stays at the target after a hit. */
const PAUSE_AFTER_HIT = 0.1;
/** Seconds from the start of a skill's animation to its leap. */
const LEAP_START_TIME = 0.46;
/** Seconds for which the name of a skill is shown. */
const SKILL_NAME_DURATION = 0.6;

/**
 * Creates the behaviour tree of the ordinary attack. Melee units run to the target, hit and return; others shoot. All
 * of this takes less than a second.
 */
export function attackTree({ timings, blow, sound, isMelee, projectileEffect }: AttackPresentation): BtNodeVo {
  const hitNode = hit({ ...positionedEffect(blow), Sound: sound, IsHitback: true, HitbackDistance: 8 });
  const attackNodes = [playAction({ Action: 'attack' }), wait({ Duration: timings.attack })];
  if (isMelee) return sequence(runToTarget(), ...attackNodes, hitNode, wait({ Duration: PAUSE_AFTER_HIT }), runBack());
  return sequence(
    ...attackNodes,
    projectileEffect ? shootProjectile(projectileEffect, { Sound: AudioConfig.Shoot }, hitNode) : hitNode,
    wait({ Duration: PAUSE_AFTER_HIT }),
  );
}

const isDamage = ({ target, power }: Effect) => target === ETargetType_Battle_Enum.Enemy && power > 0;

/** Creates one hit node for each effect of the skill. All effects start at the same moment. */
function createHitNodes(
  effects: readonly Effect[],
  { blow, wide = blow, sound }: Pick<AttackPresentation, 'blow' | 'wide' | 'sound'>,
): BtNodeVo[] {
  return effects.map((effect, i) => {
    const { power, buff, pick } = effect;
    const effectPath = pick ? blow : wide;
    const effectOptions: Partial<BulletData> = {
      ...positionedEffect(buff ? `spell_${buff}` : isDamage(effect) ? effectPath : 'spell_heal'),
      AffectId: i + 1,
    };
    if (!isDamage(effect)) return hit({ ...effectOptions, Sound: i === 0 ? AudioConfig.Heal : '' });
    return hit({
      ...effectOptions,
      IsAoe: effectOptions.EffectPath === 'spell_quake',
      Scale: effectOptions.EffectPath === blow ? 1.4 : 1,
      Sound: sound,
      Shake: HEAVY_SHAKE,
      IsHitback: true,
      HitbackDistance: 10 + power / 100,
    });
  });
}

/** Creates the behaviour tree of an active skill. The skill's name is shown while its animation plays. */
export function skillTree(skillAction: SkillAction, presentation: AttackPresentation): BtNodeVo {
  const { timings, isMelee, projectileEffect, trajectory: [Height, Duration] = [50, 0.2] } = presentation;
  const effects: readonly Effect[] = SKILL_ACTIONS[skillAction];
  const hitNodes = createHitNodes(effects, presentation);
  const openingNodes = [playSound({ Sound: AudioConfig.Cast }), playAction({ Action: 'skill' })];
  const dealsDamage = effects.some(isDamage);
  const mainNodes =
    isMelee && dealsDamage
      ? [
          wait({ Duration: LEAP_START_TIME }),
          parallel(leapToTarget(), wait({ Duration: timings.skill - LEAP_START_TIME })),
          parallel(...hitNodes),
          wait({ Duration: PAUSE_AFTER_HIT }),
          runBack(),
        ]
      : [
          wait({ Duration: timings.skill }),
          ...(skillAction === 'taunt' ? [playEffect({ EffectPath: 'spell_shout' })] : []),
          projectileEffect && dealsDamage
            ? shootProjectile(projectileEffect, { AffectId: 1, Height, Duration }, ...hitNodes)
            : parallel(...hitNodes),
          wait({ Duration: PAUSE_AFTER_HIT }),
        ];
  return parallel(playYellSkill({ PlayTime: SKILL_NAME_DURATION }), sequence(...openingNodes, ...mainNodes));
}

/**
 * Creates the behaviour tree that throws fire from a torch. Torches throw all the time, so the effect is short and
 * quiet.
 */
export const torchAttackTree = (): BtNodeVo =>
  shootProjectile(
    'shot_fire',
    { Duration: 0.18, Height: 40 },
    hit({ ...positionedEffect('hit_fire'), Sound: AudioConfig.Ember }),
  );
