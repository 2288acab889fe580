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
import { leapUp, placed, runHome, runUp, shoot } from './skillNodes';
import type { AttackPresentation } from './styles';

/** Seconds that an attacker stays at the target after a hit. */
const FOLLOW_THROUGH = 0.1;
/** Seconds from the start of a skill's animation to its leap. */
const LEAP_START = 0.46;
/** Seconds for which the name of a skill is shown. */
const NAME = 0.6;

/** The ordinary attack: approach or shoot, hit and return, all within a second. */
export function attack({ timings, blow, sound, isNear, shot }: AttackPresentation): BtNodeVo {
  const strike = hit({ ...placed(blow), Sound: sound, IsHitback: true, HitbackDistance: 8 });
  const swing = [playAction({ Action: 'attack' }), wait({ Duration: timings.attack })];
  if (isNear) return sequence(runUp(), ...swing, strike, wait({ Duration: FOLLOW_THROUGH }), runHome());
  return sequence(
    ...swing,
    shot ? shoot(shot, { Sound: AudioConfig.Shoot }, strike) : strike,
    wait({ Duration: FOLLOW_THROUGH }),
  );
}

const isBlow = ({ target, power }: Effect) => target === ETargetType_Battle_Enum.Enemy && power > 0;

/** One hit node for each effect of the skill. All of them land at the same moment. */
function landings(
  effects: readonly Effect[],
  { blow, wide = blow, sound }: Pick<AttackPresentation, 'blow' | 'wide' | 'sound'>,
): BtNodeVo[] {
  return effects.map((effect, i) => {
    const { power, buff, pick } = effect;
    const strike = pick ? blow : wide;
    const look: Partial<BulletData> = {
      ...placed(buff ? `spell_${buff}` : isBlow(effect) ? strike : 'spell_heal'),
      AffectId: i + 1,
    };
    if (!isBlow(effect)) return hit({ ...look, Sound: i === 0 ? AudioConfig.Heal : '' });
    return hit({
      ...look,
      IsAoe: look.EffectPath === 'spell_quake',
      Scale: look.EffectPath === blow ? 1.4 : 1,
      Sound: sound,
      Shake: HEAVY_SHAKE,
      IsHitback: true,
      HitbackDistance: 10 + power / 100,
    });
  });
}

/** An active skill shows its name while its animation plays. */
export function skill(deed: SkillAction, manner: AttackPresentation): BtNodeVo {
  const { timings, isNear, shot, flight: [Height, Duration] = [50, 0.2] } = manner;
  const effects: readonly Effect[] = SKILL_ACTIONS[deed];
  const landing = landings(effects, manner);
  const begin = [playSound({ Sound: AudioConfig.Cast }), playAction({ Action: 'skill' })];
  const isStrike = effects.some(isBlow);
  const act =
    isNear && isStrike
      ? [
          wait({ Duration: LEAP_START }),
          parallel(leapUp(), wait({ Duration: timings.skill - LEAP_START })),
          parallel(...landing),
          wait({ Duration: FOLLOW_THROUGH }),
          runHome(),
        ]
      : [
          wait({ Duration: timings.skill }),
          ...(deed === 'taunt' ? [playEffect({ EffectPath: 'spell_shout' })] : []),
          shot && isStrike ? shoot(shot, { AffectId: 1, Height, Duration }, ...landing) : parallel(...landing),
          wait({ Duration: FOLLOW_THROUGH }),
        ];
  return parallel(playYellSkill({ PlayTime: NAME }), sequence(...begin, ...act));
}

/** Fire from the torch. It is thrown all the time, so it is short and quiet. */
export const torchStrike = (): BtNodeVo =>
  shoot('shot_fire', { Duration: 0.18, Height: 40 }, hit({ ...placed('hit_fire'), Sound: AudioConfig.Ember }));
