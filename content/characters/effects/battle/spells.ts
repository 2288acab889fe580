/*
 * Composes the effect of each skill from short-lived pieces, which are placed by coordinates
 * relative to the feet of the unit, with negative heights above the ground. Four helpers build the
 * recurring pieces: a ripple on the ground, a column of light, a sign over the head, and `boon`,
 * which joins these three with rising chevrons. The remaining spells mix the helpers with their
 * own calls of `mote`, `scatter` and `stream`. Pieces carry their own start and end, counted from
 * the beginning of the spell, so delays between them are set by these numbers and not by their
 * order in the list.
 */
import type { Piece } from '../effect';
import { beam, burst, curl, flash, glow, ring, ripple, shout, spark } from './light';
import { around, mote, scatter, stream } from './motes';
import {
  aim,
  bubble,
  chevron,
  flame,
  halo,
  heart,
  hush,
  leaf,
  pellet,
  plus,
  puff,
  shard,
  shield,
  star,
  vein,
} from './things';

// What a skill does to somebody who stands on 0, 0 and is about 156 high.

const MIDDLE = -70;
/**
 * Lies 6 below the top of a unit that is 156 high. Spells reach nearby heights by adding to it:
 * HEAD + 30 is -120, at the head of the unit, and HEAD - 16 is -166, just above it, where the halo
 * ends up. Changing this value therefore moves the signs and also the pieces of the stun, silence,
 * taunt, shout and holy spells.
 */
const HEAD = -150;

/**
 * Passes no position, so the ripple stays at the feet. It starts at time 0 and grows from 0.5 to
 * `size`, 1.7 unless the spell asks for more: fire takes 1.9, and the quake 4, because its wave
 * should reach far beyond the unit. The start is fixed, which is why the quake makes its second
 * ripple, delayed to 0.08, directly with `mote`.
 */
const ground = (tint: string, until = 0.4, size = 1.7) =>
  mote(ripple, [0, until], [{ grow: 0.5 }, { grow: size }], { tint, fade: 0.3 });

/**
 * The column widens from 1.2 to 1.9 by the second pose. From there to the third only `squash`
 * changes, from -0.1 to -0.3, so the size holds while the shape still moves. It has no position of
 * its own and stands at the feet. The healing spells pass 0.8 or 0.85 as the end, so that the
 * light lasts about as long as their particles, which end at 0.85. `boon` keeps the default of
 * 0.6, so there the sign, which ends at 0.8, outlasts the light.
 */
const light = (tint: string, until = 0.6) =>
  mote(
    beam,
    [0, until],
    [
      { grow: 1.2, squash: 0.4 },
      { grow: 1.9, squash: -0.1 },
      { grow: 1.9, squash: -0.3 },
    ],
    { tint },
  );

/** A sign that pops up over the head, and is read. */
const sign = (drawing: string, tint: string, until = 0.7, size = 1) =>
  mote(
    drawing,
    [0.04, until],
    [{ grow: 0.3 }, { grow: size * 1.3 }, { grow: size }, { grow: size }, { y: -14, grow: size }],
    {
      at: [0, HEAD],
      tint,
      fade: 0.75,
    },
  );

/** Something good comes over a friend. */
const boon = (drawing: string, tint: string, pale: string): Piece[] => [
  light(pale),
  ground(tint),
  ...stream(chevron, 0.7, { count: 4, width: 40, way: [-10, -110], life: 0.4, size: 0.9, tint }),
  sign(drawing, tint, 0.8),
];

/**
 * Where a list of x values is mapped, the outer pieces come first and the middle one last, and the
 * index supplies the delay. The fifth flame thus runs from 0.16 to 0.66 and stands 8 lower than
 * the first. The lean comes from x, so that pieces point away from the middle: the flame at -44
 * leans by -8.8, the shard at -50 by -25. The ice shards start 0.03 apart but end together at 0.6,
 * and the middle one grows largest, to 2.02. The three waves of the shout overlap, since they
 * start 0.12 apart and last 0.4.
 */
export const SPELLS: Record<string, Piece[]> = {
  spell_fire: [
    ground('#FF9A2A', 0.5, 1.9),
    mote(glow, [0, 0.6], [{ grow: 2 }, { grow: 4 }], { at: [0, MIDDLE], tint: '#FF9A2A' }),
    ...[-44, 40, -20, 20, 0].map((x, i) =>
      mote(
        flame,
        [i * 0.04, 0.5 + i * 0.04],
        [{ grow: 0.4 }, { grow: 1.5 }, { grow: 1.7, y: -14 }, { grow: 0.6, y: -50 }],
        {
          at: [x, i * 2],
          lean: x / 5,
          fade: 0.7,
        },
      ),
    ),
    ...stream(spark, 0.7, { count: 4, width: 44, way: [-50, -150], life: 0.3, tint: '#FFD04A' }),
  ],
  spell_ice: [
    ground('#BFEBFF', 0.5, 2),
    ...[-50, 48, -26, 24, 0].map((x, i) =>
      mote(
        shard,
        [i * 0.03, 0.6],
        [{ grow: 0.3 }, { grow: 1.5 + i * 0.13 }, { grow: 1.4 + i * 0.13 }, { grow: 1.4 + i * 0.13 }],
        {
          at: [x, i * 2],
          lean: x / 2,
          tint: '#BFEBFF',
          ease: 'back',
          fade: 0.8,
        },
      ),
    ),
    ...scatter(spark, [0.08, 0.6], around(5, 84, 198, 0.8), { at: [0, MIDDLE], tint: '#FFFFFF' }),
  ],
  spell_poison: [
    ...[-34, 32, 0].map((x, i) =>
      mote(puff, [i * 0.05, 0.65], [{ grow: 0.6 }, { grow: 1.7, y: -20 }, { grow: 2, y: -44 }], {
        at: [x, -24],
        tint: '#9BD65A',
      }),
    ),
    ...stream(bubble, 0.8, { count: 6, width: 50, way: [-20, -140], life: 0.4, tint: '#B8F070', fade: 0.8 }),
  ],
  spell_lightning: [
    mote(glow, [0, 0.35], [{ grow: 3 }, { grow: 5 }], { at: [0, MIDDLE], tint: '#B48CFF' }),
    mote(flash, [0, 0.12], [{ grow: 1.3 }, { grow: 1.4 }], { tint: '#C9A8FF', fade: 0.8 }),
    mote(flash, [0.02, 0.1], [{ grow: 1.1 }, { grow: 1.2 }], { fade: 0.8 }),
    mote(
      flash,
      [0.15, 0.28],
      [
        { grow: 1.2, turn: 10 },
        { grow: 1.35, turn: 10 },
      ],
      { at: [-20, 0], tint: '#FFF6B0' },
    ),
    ground('#FFF6B0', 0.3),
    mote(burst, [0, 0.22], [{ grow: 0.7 }, { grow: 1.1, turn: 20 }], { at: [0, -8], tint: '#FFF6B0' }),
    ...scatter(spark, [0.04, 0.4], around(5, 70, 198), { at: [0, -20], tint: '#FFF6B0' }),
  ],
  spell_quake: [
    ground('#FFF3C0', 0.45, 4),
    mote(ripple, [0.08, 0.55], [{ grow: 0.5 }, { grow: 3.6 }], { tint: '#FFB52E', fade: 0.3 }),
    ...scatter(puff, [0, 0.55], around(6, 140, 15, 0.34), { tint: '#E8D5BE', size: 1.5, turn: 20 }),
    ...around(5, 90, 200, 0.5).map(([x, y], i) =>
      mote(pellet, [0, 0.5], [{ grow: 0.8 }, { x, y: -70 - i * 12 }, { x: x * 1.7, y: -y / 2, grow: 0.7 }], {
        ease: 'smooth',
        fade: 0.8,
        tint: '#D9B48A',
      }),
    ),
  ],
  spell_stun: [
    mote(burst, [0, 0.24], [{ grow: 0.8 }, { grow: 1.6, turn: 14 }], { at: [0, HEAD + 30], tint: '#FFB52E' }),
    mote(burst, [0, 0.2], [{ grow: 0.6, turn: 22 }, { grow: 1.05 }], { at: [0, HEAD + 30], tint: '#FFF6B0' }),
    mote(ring, [0.02, 0.3], [{ grow: 0.6 }, { grow: 1.7 }], { at: [0, HEAD + 30], tint: '#FFF3C0', fade: 0.2 }),
    ...scatter(star, [0.04, 0.6], around(6, 84, 0, 0.7), { at: [0, HEAD + 24], size: 1.2, turn: 160 }),
  ],
  spell_silence: [
    mote(ring, [0, 0.3], [{ grow: 1.6 }, { grow: 0.5 }], { at: [0, HEAD], tint: '#D6A4FF' }),
    sign(hush, '#FFFFFF', 0.7, 1.3),
    ...scatter(spark, [0.1, 0.5], around(4, 60, 45), { at: [0, HEAD], tint: '#E4C8FF' }),
  ],
  spell_taunt: [
    mote(ring, [0, 0.3], [{ grow: 0.5 }, { grow: 1.5 }], { at: [0, HEAD + 50], tint: '#FF9C7D', fade: 0.3 }),
    sign(vein, '#FFFFFF', 0.7, 1.2),
  ],
  spell_shout: [0, 0.12, 0.24].map((from) =>
    mote(shout, [from, from + 0.4], [{ grow: 0.5 }, { x: 70, grow: 1.5 }], {
      at: [50, HEAD + 60],
      lean: 180,
      tint: '#FFD04A',
    }),
  ),
  spell_sunder: [
    mote(
      shield,
      [0, 0.5],
      [{ grow: 1.4 }, { grow: 1.6, turn: -8 }, { turn: 14, grow: 1.4, y: 30 }, { turn: 40, grow: 0.9, y: 80 }],
      {
        at: [0, MIDDLE],
        tint: '#C9D3E6',
        fade: 0.4,
      },
    ),
    mote(burst, [0, 0.22], [{ grow: 0.7 }, { grow: 1.3, turn: 14 }], { at: [0, MIDDLE], tint: '#FF8A3A' }),
    mote(burst, [0, 0.18], [{ grow: 0.5 }, { grow: 0.9, turn: 30 }], { at: [0, MIDDLE], tint: '#FFF6B0' }),
    ...scatter(shard, [0.02, 0.5], around(5, 80, 18), { at: [0, MIDDLE], tint: '#C9D3E6', size: 0.6, turn: 120 }),
  ],
  spell_weaken: [
    ground('#B48CFF', 0.4),
    ...stream(chevron, 0.7, { count: 5, width: 44, way: [-140, -30], life: 0.4, lean: 180, tint: '#B48CFF' }),
    mote(puff, [0, 0.4], [{ grow: 0.8 }, { grow: 1.8 }], { at: [0, MIDDLE], tint: '#B48CFF' }),
  ],
  spell_dispel: [
    mote(
      curl,
      [0, 0.45],
      [
        { x: 30, y: 30, grow: 0.8 },
        { x: -20, y: -40, grow: 1.5 },
      ],
      { at: [0, MIDDLE] },
    ),
    mote(
      curl,
      [0.1, 0.6],
      [
        { x: 20, y: 60, grow: 0.7 },
        { x: -10, y: -20, grow: 1.3 },
      ],
      { at: [0, MIDDLE], tint: '#CDEBFF', lean: 180 },
    ),
    ...scatter(spark, [0.05, 0.6], around(6, 90, 200), { at: [0, MIDDLE], tint: '#FFDF6B' }),
  ],
  spell_heal: [
    light('#B8F5A0', 0.8),
    ground('#9BE65A', 0.5),
    ...stream(plus, 0.85, { count: 6, size: 1.3, width: 48, way: [-10, -150], life: 0.45, tint: '#A8F070', fade: 0.7 }),
  ],
  spell_nurse: [
    light('#FFD0E0', 0.8),
    ground('#FF9DBB', 0.5),
    ...stream(heart, 0.85, {
      count: 5,
      size: 1.3,
      width: 46,
      way: [-10, -150],
      life: 0.45,
      tint: '#FF8FB1',
      fade: 0.7,
    }),
  ],
  spell_cleanse: [
    light('#CDF6FF', 0.8),
    ground('#7FE0E8', 0.5),
    ...stream(leaf, 0.85, { count: 4, size: 1.3, width: 46, way: [-20, -150], life: 0.45, tint: '#A8EC8A', fade: 0.7 }),
    ...stream(spark, 0.85, { count: 4, width: 50, way: [-40, -170], life: 0.35, size: 1.2 }),
  ],
  spell_holy: [
    light('#FFF0A0', 0.85),
    ground('#FFD04A', 0.6),
    mote(halo, [0, 0.85], [{ y: -50, grow: 0.6 }, { grow: 1.2 }, { grow: 1.2 }, { grow: 1.2 }], {
      at: [0, HEAD - 16],
      fade: 0.75,
    }),
    ...stream(leaf, 0.85, { count: 4, size: 1.3, width: 54, way: [-170, -30], life: 0.5, tint: '#FFFDF0', fade: 0.7 }),
    ...stream(spark, 0.85, { count: 4, width: 50, way: [-20, -140], life: 0.35, tint: '#FFE98A' }),
  ],
  spell_shield: [
    mote(glow, [0, 0.7], [{ grow: 1.5 }, { grow: 4.2 }, { grow: 4 }], { at: [0, MIDDLE], tint: '#7CCBF2' }),
    mote(ring, [0, 0.7], [{ grow: 0.8 }, { grow: 2.1 }, { grow: 1.95 }, { grow: 2 }], {
      at: [0, MIDDLE],
      tint: '#CDEBFF',
      fade: 0.7,
    }),
    ground('#7CCBF2', 0.5),
    mote(shield, [0, 0.6], [{ grow: 0.5 }, { grow: 1.6 }, { grow: 1.4 }, { grow: 1.4 }], {
      at: [0, MIDDLE],
      tint: '#8FD8FF',
      fade: 0.7,
    }),
  ],
  spell_guard: boon(shield, '#FFC93C', '#FFEBB0'),
  spell_rage: boon(vein, '#FF7A5C', '#FFB7A0'),
  spell_haste: boon(curl, '#7FE8F0', '#CDF6FF'),
  spell_focus: boon(aim, '#FFE14A', '#FFF6B0'),
};
