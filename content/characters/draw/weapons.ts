/*
 * Holds the drawing, resting angle and attack style of every weapon. Each drawing is a string of
 * SVG shapes joined from back to front, so blades, guards and ornaments cover the ends of the
 * poles below them. Small helpers supply the parts that several weapons share, while the gradients
 * come from the materials and the baton from the marshal's drawings. All strings are built once,
 * when the module loads. For that reason the helpers and constants have to stand above WEAPONS,
 * which already calls them at that moment.
 */
import { at, circle, ellipse, gradient, INK, ink, line, path, rect } from '../../art/core';
import { pillow, type TeamColor } from '../../art/pillows';
import { sticker } from '../../art/stickers';
import type { Weapon } from '../looks';
import { baton } from './marshal';
import { GOLD_GRADIENT, STEEL_GRADIENT, STEEL_SHADE, WOOD_GRADIENT } from './materials';

/**
 * In WEAPONS, spear, rapier, dagger and hot dog thrust, and bow, slingshot and cannon shoot. The
 * style is set by hand for each weapon and isn't derived from its drawing.
 */
export type AttackStyle = 'slash' | 'thrust' | 'cast' | 'shoot';

/**
 * Up is negative y, so a blade has negative coordinates and whatever sticks out below the hand has
 * positive ones. A drawing that isn't built around (0, 0) would float beside the hand. A negative
 * lean tilts the weapon to the left, as with the extinguisher at -12.
 */
export interface WeaponDrawing {
  /** Drawing of the weapon, which points up. Its grip is at (0, 0). */
  drawing: string;
  /** Drawing of the weapon without its projectile, shown after a shot. Only weapons that shoot have this drawing. */
  spent?: string;
  /** Angle by which the weapon leans to the right while the character is idle, in degrees. */
  lean: number;
  /**
   * The type doesn't tie this to the spent drawing. A new weapon with 'shoot' compiles without
   * one, so remember to add it.
   */
  attack: AttackStyle;
}

/**
 * The pole reaches from top to top + length, and the hand holds it at 0. For the axe, -104 and 146
 * leave 42 units below the grip. To lengthen only the upper part, lower top and raise length by
 * the same amount.
 */
const weaponPole = (top: number, length: number) => rect(-3.5, top, 8, length, 4, WOOD_GRADIENT, ink(4));
/**
 * Covers y from -14 to -4. The sword's blade ends at -10, so the guard has to be drawn after it to
 * hide the lower edge.
 */
const swordGuard = () => rect(-17, -14, 38, 10, 5, GOLD_GRADIENT, ink(4));
/**
 * Starts at y -5, one unit above the lower edge of the sword guard, so that no gap shows between
 * them. It ends at 17, where the round pommel at y 20 covers the end.
 */
const weaponGrip = (color: string) => rect(-3, -5, 10, 22, 4, color, ink(4));

/**
 * The same curve is drawn twice, first wide and dark, then narrow and coloured. This leaves (16 -
 * 7.5) / 2 = 4.25 units of dark outline on both sides. The ends at (-6, -66) and (-6, 48) are also
 * the ends of the bowstring in WEAPONS, so move them together.
 */
const BOW_DRAWING =
  path('M-6 -66C34 -56 34 38 -6 48', 'none', { stroke: INK, 'stroke-width': 16, 'stroke-linecap': 'round' }) +
  path('M-6 -66C34 -56 34 38 -6 48', 'none', { stroke: '#D8713C', 'stroke-width': 7.5, 'stroke-linecap': 'round' });
/**
 * Three strokes that meet at (1, -10): the handle and two arms. The arms end at y -52, and the
 * bands in WEAPONS are fastened at y -50 with the same x values, -21 and 23.
 */
const SLINGSHOT_FORK = 'M1 28V-10M1 -10C-16 -16 -21 -32 -21 -52M1 -10C18 -16 23 -32 23 -52';
/**
 * Outlined like the bow, by a narrow line over one twice as wide. It contains no bands, because
 * they differ between the loaded and the spent drawing.
 */
const SLINGSHOT = line(SLINGSHOT_FORK, INK, 17) + line(SLINGSHOT_FORK, '#B8713F', 8.5);

/**
 * Lies on its side with the mouth to the right, unlike the weapons that point up. Barrel, bands
 * and mouth are all centred on y -6; a change of height has to keep that, or the rings no longer
 * sit evenly. On its own this is the spent drawing, while the loaded one adds a cord with an
 * orange end at the back.
 */
const CANNON_BARREL =
  rect(-52, -24, 92, 36, 15, gradient(['#6C7C98', '#35415A']), ink(4.8)) +
  rect(-44, -19, 76, 5, 2.5, '#fff', { opacity: 0.45 }) +
  rect(-24, -26, 12, 40, 4, GOLD_GRADIENT, ink(4)) +
  rect(34, -30, 18, 48, 7, GOLD_GRADIENT, ink(4.6)) +
  ellipse(52, -6, 5, 17, '#2A130D', ink(3));

/**
 * Turns the pillow by 82 degrees, so that it is nearly upright, and lifts it by 54 units, so that
 * the hand is near its lower end. The two teams' pillows differ only in colour.
 */
const pillowWeapon = (team: TeamColor): WeaponDrawing => ({
  drawing: at(2, -54, pillow(team), 1, 82),
  lean: 10,
  attack: 'slash',
});

/**
 * The Record type makes the compiler demand an entry for each Weapon. Shape order matters within a
 * drawing. The bone, for example, draws all its pieces with a line of 9 and then again without
 * one: the second pass removes the lines inside the joints and leaves about 4.5 units around the
 * whole. For weapons that shoot, both drawings start from the same constant, so the weapon itself
 * doesn't shift when the projectile disappears. The bow's string is pulled back to (-18, -9),
 * level with the arrow, and is straight once spent.
 */
export const WEAPONS: Record<Weapon, WeaponDrawing> = {
  coconut: {
    drawing:
      line('M8 -34L20 -70', INK, 10) +
      line('M8 -34L20 -70L30 -72', '#FF6B8A', 4.6) +
      path('M-22 -50C-18 -66 0 -70 10 -62L-4 -42Z', '#4FD0BC', ink(4)) +
      path('M-22 -30C-22 -6 -12 4 2 4C16 4 26 -6 26 -30Z', gradient(['#9A5B36', '#6B3A26']), ink()) +
      ellipse(2, -30, 24, 8, '#FFFDF4', ink(4)) +
      ellipse(2, -29, 15, 4.4, '#D9F3FF') +
      line('M-13 -18C-12 -12 -9 -8 -5 -5', '#fff', 3.6, { opacity: 0.5 }),
    lean: 10,
    attack: 'cast',
  },
  bluePillow: pillowWeapon('blue'),
  redPillow: pillowWeapon('red'),
  baton: { drawing: baton(), lean: 38, attack: 'cast' },
  /** Hot dog on a stick, for a character at the campfire. */
  hotDog: { drawing: weaponPole(-190, 240) + at(0, -216, sticker('hot-dog', 116), 1, -46), lean: 6, attack: 'thrust' },
  /** Fire extinguisher, for a character at the campfire. */
  extinguisher: { drawing: at(0, -14, sticker('fire-extinguisher', 88)), lean: -12, attack: 'slash' },
  sword: {
    drawing:
      path('M-5 -10L-6 -92L2 -108L10 -92L9 -10Z', STEEL_GRADIENT, ink(4.4)) +
      path('M2 -104L2 -12L8 -12L9 -92Z', STEEL_SHADE, { opacity: 0.55 }) +
      swordGuard() +
      weaponGrip('#7A3E24') +
      circle(2, 20, 6, GOLD_GRADIENT, ink(4)),
    lean: 24,
    attack: 'slash',
  },
  katana: {
    drawing:
      path('M-5 -10C-9 -50 -5 -90 16 -120C20 -88 15 -48 9 -10Z', STEEL_GRADIENT, ink(4.4)) +
      path('M15 -112C18 -84 13 -46 7 -12L3 -12C8 -48 11 -84 15 -112Z', STEEL_SHADE, { opacity: 0.6 }) +
      ellipse(2, -9, 14, 6, GOLD_GRADIENT, ink(4)) +
      rect(-3, -3, 10, 30, 4, '#43306B', ink(4)) +
      line('M0 4L4 8L0 12L4 16', '#FFE7A0', 2),
    lean: 30,
    attack: 'slash',
  },
  axe: {
    drawing:
      weaponPole(-104, 146) +
      path('M2 -106C22 -116 46 -106 52 -84C54 -66 46 -52 34 -46C30 -60 18 -68 2 -70Z', STEEL_GRADIENT, ink(4.6)) +
      path('M44 -98C50 -84 48 -62 36 -50C44 -62 46 -82 36 -102Z', '#fff', { opacity: 0.8 }) +
      path('M-4 -98L-20 -89L-4 -78Z', STEEL_GRADIENT, ink(4)) +
      rect(-8, -102, 18, 34, 4, '#E5482D', ink(4)),
    lean: 18,
    attack: 'slash',
  },
  glaive: {
    drawing:
      weaponPole(-92, 146) +
      path(
        'M-9 -92C-14 -122 -4 -152 28 -170C24 -154 40 -138 36 -114C34 -102 26 -94 14 -92Z',
        STEEL_GRADIENT,
        ink(4.6),
      ) +
      path('M26 -160C24 -146 36 -136 32 -114C30 -104 24 -98 16 -96C28 -116 16 -138 26 -160Z', STEEL_SHADE, {
        opacity: 0.5,
      }) +
      path('M-8 -88C-26 -84 -30 -70 -24 -58C-18 -70 -8 -74 2 -74Z', '#E5482D', ink(4)) +
      rect(-13, -98, 28, 14, 6, GOLD_GRADIENT, ink(4)),
    lean: 20,
    attack: 'slash',
  },
  scythe: {
    drawing:
      weaponPole(-118, 168) +
      path('M-4 -128C34 -142 78 -120 88 -76C66 -100 34 -108 -4 -102Z', STEEL_GRADIENT, ink(4.6)) +
      path('M2 -108C36 -112 64 -102 82 -84C64 -110 34 -120 2 -116Z', '#B79CF2', { opacity: 0.8 }) +
      circle(1, -115, 9, '#8A5BE0', ink(4)),
    lean: 12,
    attack: 'slash',
  },
  hammer: {
    drawing:
      rect(-4, -84, 10, 124, 4, WOOD_GRADIENT, ink(4)) +
      rect(-34, -114, 72, 42, 10, STEEL_GRADIENT, ink(4.6)) +
      rect(-34, -88, 72, 16, 8, STEEL_SHADE, { opacity: 0.5 }) +
      rect(-10, -116, 22, 46, 4, GOLD_GRADIENT, ink(4)),
    lean: 26,
    attack: 'slash',
  },
  bone: {
    drawing:
      [-8, 12].map((x) => circle(x, -96, 13, '#FFFBEF', ink(9))).join('') +
      [-6, 10].map((x) => circle(x, 22, 9, '#FFFBEF', ink(9))).join('') +
      rect(-6, -92, 16, 112, 6, '#FFFBEF', ink(9)) +
      [-8, 12].map((x) => circle(x, -96, 13, '#FFFBEF')).join('') +
      [-6, 10].map((x) => circle(x, 22, 9, '#FFFBEF')).join('') +
      rect(-6, -92, 16, 112, 6, '#FFFBEF') +
      path('M4 -90L10 -90L10 16L4 16Z', '#DCC7A4', { opacity: 0.8 }),
    lean: 28,
    attack: 'slash',
  },
  pan: {
    drawing:
      rect(-4, -44, 11, 62, 5, '#7A3E24', ink(4)) +
      circle(1, -76, 34, gradient(['#6C7C98', '#3F4C66']), ink(4.8)) +
      circle(1, -76, 25, '#2F3A52') +
      path('M-17 -78C-18 -92 -4 -96 6 -92C18 -94 24 -80 18 -70C14 -58 -14 -58 -17 -78Z', '#fff') +
      circle(2, -77, 8, '#FFC23D'),
    lean: 24,
    attack: 'slash',
  },
  spear: {
    drawing:
      weaponPole(-100, 150) +
      path('M0 -142C14 -124 16 -112 10 -98L-9 -98C-15 -112 -13 -124 0 -142Z', STEEL_GRADIENT, ink(4.4)) +
      path(
        'M-10 -98C-20 -92 -22 -80 -18 -72C-12 -80 -6 -84 0 -84C6 -84 12 -80 18 -72C22 -80 20 -92 10 -98Z',
        '#E5482D',
        ink(4),
      ),
    lean: 24,
    attack: 'thrust',
  },
  rapier: {
    drawing:
      path('M-2 -14L1 -122L5 -122L8 -14Z', STEEL_GRADIENT, ink(4)) +
      path('M-16 -10C-16 -28 20 -28 22 -10C12 -18 -6 -18 -16 -10Z', GOLD_GRADIENT, ink(4)) +
      weaponGrip('#B42A4B') +
      circle(2, 20, 5, GOLD_GRADIENT, ink(4)),
    lean: 28,
    attack: 'thrust',
  },
  dagger: {
    drawing:
      path('M-6 -10L-8 -52L2 -70L10 -52L8 -10Z', STEEL_GRADIENT, ink(4.4)) +
      rect(-13, -14, 30, 9, 4.5, GOLD_GRADIENT, ink(4)) +
      rect(-3, -6, 10, 18, 4, '#43306B', ink(4)),
    lean: 26,
    attack: 'thrust',
  },
  staff: {
    drawing:
      weaponPole(-78, 124) +
      path(
        'M-18 -96C-24 -76 -10 -66 1 -66C12 -66 26 -76 20 -96C18 -84 10 -80 1 -80C-8 -80 -16 -84 -18 -96Z',
        GOLD_GRADIENT,
        ink(4),
      ) +
      circle(1, -98, 14, gradient(['#C8FFF3', '#22B7B0']), ink(4.4)) +
      ellipse(-3, -103, 5, 4, '#fff', { opacity: 0.9 }),
    lean: 24,
    attack: 'cast',
  },
  wand: {
    drawing:
      weaponPole(-72, 104) +
      path(
        'M1 -116L8 -100L25 -98L12 -87L16 -70L1 -79L-14 -70L-10 -87L-23 -98L-6 -100Z',
        gradient(['#FFF2A0', '#FFB628']),
        ink(4.4),
      ),
    lean: 24,
    attack: 'cast',
  },
  flag: {
    drawing:
      weaponPole(-120, 168) +
      path('M4 -116C24 -124 42 -106 66 -116L62 -66C42 -56 24 -74 4 -66Z', gradient(['#F2573B', '#C4301F']), ink(4.6)) +
      circle(0, -124, 7, GOLD_GRADIENT, ink(4)),
    lean: 16,
    attack: 'cast',
  },
  lantern: {
    drawing:
      weaponPole(-96, 140) +
      line('M1 -94C4 -114 30 -114 32 -94', INK, 9) +
      line('M1 -94C4 -114 30 -114 32 -94', '#FFC93C', 3) +
      rect(15, -90, 34, 38, 12, gradient(['#FFF6B0', '#FF9D2E']), ink(4.4)) +
      ellipse(27, -74, 5, 9, '#fff', { opacity: 0.7 }) +
      rect(20, -95, 24, 8, 4, '#B42A1D', ink(3.6)) +
      rect(20, -56, 24, 8, 4, '#B42A1D', ink(3.6)),
    lean: 8,
    attack: 'cast',
  },
  book: {
    drawing:
      path('M2 -2L-42 -10L-42 -56L2 -46L46 -56L46 -10Z', '#B42A4B', ink(4.4)) +
      path('M2 -44C-8 -54 -24 -56 -36 -54L-36 -14C-24 -18 -8 -14 2 -6Z', '#FFFDF4', ink(3)) +
      path('M2 -44C12 -54 28 -56 40 -54L40 -14C28 -18 12 -14 2 -6Z', '#FFF3D9', ink(3)) +
      line('M-29 -44L-9 -40M-29 -34L-9 -30M-29 -24L-9 -20M13 -40L33 -44M13 -30L33 -34', '#A66C46', 3),
    lean: 6,
    attack: 'cast',
  },
  lute: {
    drawing:
      rect(-4, -98, 11, 74, 4, WOOD_GRADIENT, ink(4)) +
      rect(-9, -116, 21, 20, 5, '#7A3E24', ink(4)) +
      path(
        'M-24 -6C-28 -32 -10 -44 2 -44C14 -44 32 -32 28 -6C26 16 14 24 2 24C-10 24 -22 16 -24 -6Z',
        gradient(['#F2B45C', '#C9733E']),
        ink(4.6),
      ) +
      circle(2, -14, 9, '#5B3120', ink(3)) +
      line('M0 -94V12M4 -94V12', '#FFF3D8', 1.6),
    lean: 34,
    attack: 'cast',
  },
  bow: {
    drawing:
      BOW_DRAWING +
      line('M-6 -66L-18 -9L-6 48', '#FFF3D8', 3) +
      rect(-26, -12, 70, 6, 3, '#8A4B2E', ink(2.6)) +
      path('M40 -20L62 -9L40 2Z', STEEL_GRADIENT, ink(3.6)),
    spent: BOW_DRAWING + line('M-6 -66L-6 48', '#FFF3D8', 3),
    lean: 0,
    attack: 'shoot',
  },
  slingshot: {
    drawing: SLINGSHOT + line('M-21 -50L-34 -34L23 -50', '#FFE7A0', 5) + circle(-34, -35, 10, '#DFF3FF', ink(4)),
    spent: `${SLINGSHOT}${line('M-21 -50Q1 -42 23 -50', '#FFE7A0', 5)}`,
    lean: 14,
    attack: 'shoot',
  },
  cannon: {
    drawing:
      CANNON_BARREL + line('M-50 -22C-58 -30 -58 -38 -64 -42', '#FFF3D8', 4) + circle(-65, -43, 7, '#FF9D2E', ink(3)),
    spent: CANNON_BARREL,
    lean: 0,
    attack: 'shoot',
  },
};
