import { AudioConfig } from '#define/AudioConfig';
import type { EnemyKind, Job } from '../characters/looks';
import type { Character } from '../characters/roster';
import { BIPED_TIMINGS, SOFT_BODY_TIMINGS, type Timings } from './timing';

const { Hit, Slash, Magic, Arrow, Water, Lightning } = AudioConfig;

/** How a unit attacks. */
export interface AttackPresentation {
  timings: Timings;
  /** Effect that is shown where an attack hits. */
  blow: string;
  sound: AudioConfig;
  /** Whether the unit runs up to the enemy. */
  isMelee?: boolean;
  /** Effect of the projectile, if the unit attacks from a distance. */
  projectileEffect?: string;
  /** Height of the projectile's arc, and seconds until the projectile lands. */
  trajectory?: readonly [height: number, duration: number];
  /** Effect of an attack that hits all enemies. Without it, the effect for single enemies is shown. */
  wide?: string;
}

/** A style of attack, with the name and icon of the ordinary attack. */
export interface Style extends AttackPresentation {
  attack: string;
  icon: string;
}

/** The leader has only skills, and attacks in the same way in every costume. */
export const LEADER_ATTACK: AttackPresentation = {
  timings: BIPED_TIMINGS,
  blow: 'hit_blunt',
  sound: Hit,
  projectileEffect: 'shot_bone',
  // The arc is high enough to pass over the banner with the skill's name, because that banner hides the leader.
  trajectory: [170, 0.36],
  wide: 'spell_quake',
};

/**
 * All styles of attack. Add new ones at the end, because the id of an ordinary attack depends on the style's position
 * here.
 */
export const STYLES = {
  blade: {
    attack: '挥砍',
    icon: 'swords',
    timings: BIPED_TIMINGS,
    blow: 'hit_slash',
    sound: Slash,
    isMelee: true,
    wide: 'spell_quake',
  },
  fist: {
    attack: '重拳',
    icon: 'fist',
    timings: BIPED_TIMINGS,
    blow: 'hit_blunt',
    sound: Hit,
    isMelee: true,
    wide: 'spell_quake',
  },
  fangs: { attack: '利齿', icon: 'bite', timings: BIPED_TIMINGS, blow: 'hit_bite', sound: Hit, isMelee: true },
  magic: {
    attack: '念弹',
    icon: 'bolt',
    timings: BIPED_TIMINGS,
    blow: 'hit_magic',
    sound: Magic,
    projectileEffect: 'shot_magic',
    wide: 'spell_lightning',
  },
  song: {
    attack: '铃声',
    icon: 'song',
    timings: BIPED_TIMINGS,
    blow: 'hit_note',
    sound: Magic,
    projectileEffect: 'shot_note',
  },
  bow: {
    attack: '射击',
    icon: 'shot',
    timings: BIPED_TIMINGS,
    blow: 'hit_pierce',
    sound: Arrow,
    projectileEffect: 'shot_arrow',
  },
  pellet: {
    attack: '弹丸',
    icon: 'bomb',
    timings: BIPED_TIMINGS,
    blow: 'hit_blunt',
    sound: Hit,
    projectileEffect: 'shot_pellet',
  },
  claws: { attack: '猫爪', icon: 'bite', timings: BIPED_TIMINGS, blow: 'hit_claw', sound: Slash, isMelee: true },
  foam: {
    attack: '泡泡',
    icon: 'tide',
    timings: SOFT_BODY_TIMINGS,
    blow: 'hit_bubble',
    sound: Water,
    projectileEffect: 'shot_bubble',
  },
  lightning: { attack: '闪电', icon: 'bolt', timings: SOFT_BODY_TIMINGS, blow: 'spell_lightning', sound: Lightning },
  dust: { attack: '冲撞', icon: 'storm', timings: SOFT_BODY_TIMINGS, blow: 'hit_dust', sound: Hit, isMelee: true },
  sting: { attack: '叮咬', icon: 'bite', timings: SOFT_BODY_TIMINGS, blow: 'hit_pierce', sound: Arrow, isMelee: true },
  splinters: {
    attack: '晶刺',
    icon: 'frost',
    timings: SOFT_BODY_TIMINGS,
    blow: 'hit_ice',
    sound: Arrow,
    projectileEffect: 'shot_ice',
  },
} as const satisfies Record<string, Style>;
export type StyleName = keyof typeof STYLES;
export const STYLE_NAMES = Object.keys(STYLES) as StyleName[];

const STYLES_BY_JOB: Readonly<Record<Job, StyleName>> = {
  warrior: 'blade',
  tank: 'fist',
  assassin: 'fangs',
  mage: 'magic',
  support: 'song',
  shooter: 'pellet',
};
const STYLES_BY_ENEMY_KIND: Readonly<Record<EnemyKind, StyleName>> = {
  foam: 'foam',
  storm: 'lightning',
  cat: 'claws',
  vacuum: 'dust',
  flea: 'sting',
  tower: 'splinters',
  crystal: 'splinters',
};

export function styleOf({ job, look }: Character): StyleName {
  if ('foe' in look) return STYLES_BY_ENEMY_KIND[look.foe];
  return look.weapon === 'bow' ? 'bow' : STYLES_BY_JOB[job];
}
