import { AudioConfig } from '#define/AudioConfig';
import type { FoeKind, Job } from '../characters/looks';
import type { Character } from '../characters/roster';
import { BIPEDS, LUMPS, type Timings } from './timing';

const { Hit, Slash, Magic, Arrow, Water, Lightning } = AudioConfig;

/** How a unit attacks. */
export interface AttackPresentation {
  timings: Timings;
  /** Effect at the place of a hit. */
  blow: string;
  sound: AudioConfig;
  /** Whether the unit runs up to the enemy. */
  isNear?: boolean;
  /** Effect of the projectile, if the unit attacks from a distance. */
  shot?: string;
  /** Height of the projectile's arc, and seconds until it lands. */
  flight?: readonly [height: number, duration: number];
  /** Effect of a hit on all enemies; `blow` by default. */
  wide?: string;
}

/** A style of attack, with the name and icon of the ordinary attack. */
export interface Style extends AttackPresentation {
  attack: string;
  icon: string;
}

/** The leader has only skills, and attacks in the same way in every costume. */
export const LEADER_ATTACK: AttackPresentation = {
  timings: BIPEDS,
  blow: 'hit_blunt',
  sound: Hit,
  shot: 'shot_bone',
  // High enough to pass over the banner with the skill's name, which hides the leader.
  flight: [170, 0.36],
  wide: 'spell_quake',
};

/** The id of an ordinary attack follows from its position here, so add new styles at the end. */
export const STYLES = {
  blade: {
    attack: '挥砍',
    icon: 'swords',
    timings: BIPEDS,
    blow: 'hit_slash',
    sound: Slash,
    isNear: true,
    wide: 'spell_quake',
  },
  fist: {
    attack: '重拳',
    icon: 'fist',
    timings: BIPEDS,
    blow: 'hit_blunt',
    sound: Hit,
    isNear: true,
    wide: 'spell_quake',
  },
  fangs: { attack: '利齿', icon: 'bite', timings: BIPEDS, blow: 'hit_bite', sound: Hit, isNear: true },
  magic: {
    attack: '念弹',
    icon: 'bolt',
    timings: BIPEDS,
    blow: 'hit_magic',
    sound: Magic,
    shot: 'shot_magic',
    wide: 'spell_lightning',
  },
  song: { attack: '铃声', icon: 'song', timings: BIPEDS, blow: 'hit_note', sound: Magic, shot: 'shot_note' },
  bow: { attack: '射击', icon: 'shot', timings: BIPEDS, blow: 'hit_pierce', sound: Arrow, shot: 'shot_arrow' },
  pellet: { attack: '弹丸', icon: 'bomb', timings: BIPEDS, blow: 'hit_blunt', sound: Hit, shot: 'shot_pellet' },
  claws: { attack: '猫爪', icon: 'bite', timings: BIPEDS, blow: 'hit_claw', sound: Slash, isNear: true },
  foam: { attack: '泡泡', icon: 'tide', timings: LUMPS, blow: 'hit_bubble', sound: Water, shot: 'shot_bubble' },
  lightning: { attack: '闪电', icon: 'bolt', timings: LUMPS, blow: 'spell_lightning', sound: Lightning },
  dust: { attack: '冲撞', icon: 'storm', timings: LUMPS, blow: 'hit_dust', sound: Hit, isNear: true },
  sting: { attack: '叮咬', icon: 'bite', timings: LUMPS, blow: 'hit_pierce', sound: Arrow, isNear: true },
  splinters: { attack: '晶刺', icon: 'frost', timings: LUMPS, blow: 'hit_ice', sound: Arrow, shot: 'shot_ice' },
} as const satisfies Record<string, Style>;
export type StyleName = keyof typeof STYLES;
export const STYLE_NAMES = Object.keys(STYLES) as StyleName[];

const DOGS: Readonly<Record<Job, StyleName>> = {
  warrior: 'blade',
  tank: 'fist',
  assassin: 'fangs',
  mage: 'magic',
  support: 'song',
  shooter: 'pellet',
};
const FOES: Readonly<Record<FoeKind, StyleName>> = {
  foam: 'foam',
  storm: 'lightning',
  cat: 'claws',
  vacuum: 'dust',
  flea: 'sting',
  tower: 'splinters',
  crystal: 'splinters',
};

export function styleOf({ job, look }: Character): StyleName {
  if ('foe' in look) return FOES[look.foe];
  return look.weapon === 'bow' ? 'bow' : DOGS[job];
}
