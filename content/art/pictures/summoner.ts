import { roundButtonFace } from '../boxes';
import { at, circle, ink, path, stroke } from '../core';
import { headOf } from '../heads';
import { plus } from '../marks';
import * as parade from '../parade';
import { centered, type Picture, picture, tile } from '../picture';
import * as starwalk from '../starwalk';
import { sticker } from '../stickers';

const own = (name: string) => `summoner/ui/${name}`;

/** Summoner on the parade ground and in the night sky. */
export default [
  picture(own('parade'), 636, 478, parade.paradeGround()),
  centered(own('rank_left'), 220, 130, at(0, 50, parade.rank('left'))),
  centered(own('rank_right'), 220, 130, at(0, 50, parade.rank('right'))),
  // The drum's lower edge is hidden behind the panel below it.
  centered(own('drum'), 420, 112, parade.drum()),
  centered(own('seal'), 56, 56, parade.seal(true)),
  centered(own('seal_next'), 56, 56, parade.seal(false)),
  centered(own('tap'), 46, 46, parade.tapMark()),
  centered(
    own('wardrobe'),
    88,
    88,
    roundButtonFace(36, ['#C79BFF', '#7A48CF']) +
      circle(0, 0, 31, 'none', { ...stroke('#fff', 2.5), opacity: 0.5 }) +
      at(0, -4, sticker('coat', 50, 2.8)),
  ),
  centered(own('number'), 30, 30, circle(0, 0, 13, '#5A3020', ink(3))),
  centered(own('add'), 40, 40, plus(11, '#fff', 12)),
  centered(own('next_skill'), 24, 30, path('M-6 -9L7 0L-6 9Z', '#D9A45C', stroke('#D9A45C', 5))),
  centered(own('tab_info'), 96, 80, at(0, 4, headOf('summoner_marshal'), 0.33)),
  centered(own('tab_destiny'), 96, 80, sticker('crystal-ball', 56)),

  picture(own('night'), 636, 862, starwalk.nightSky(636, 862)),
  picture(own('hill'), 636, 240, starwalk.sleepingHill()),
  centered(own('moon'), 400, 400, starwalk.boneMoon()),
  tile(own('prints'), 52, 38, starwalk.pawPrints()),
  centered(own('star'), 124, 124, starwalk.starPoint(true)),
  centered(own('star_dark'), 124, 124, starwalk.starPoint(false)),
  centered(own('lesson'), 124, 124, starwalk.moonPoint(true)),
  centered(own('lesson_dark'), 124, 124, starwalk.moonPoint(false)),
  centered(own('next'), 160, 160, starwalk.nextRing()),
] satisfies Picture[];
