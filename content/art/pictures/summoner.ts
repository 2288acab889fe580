/*
 * Gives each drawing of the summoner a file name, a canvas and, where needed, a shift. The shapes
 * mostly come from `parade` for the day and from `starwalk` for the night, while a few small
 * buttons and tabs are put together here. In a centred picture, (0, 0) is the middle of the
 * canvas, so `at(0, 50, ...)` moves a row of soldiers 50 down. Pairs such as `seal` and
 * `seal_next` come from one function with a flag and have equal canvases, so that one can replace
 * the other without a jump.
 */
import { roundButtonFace } from '../boxes';
import { at, circle, ink, path, stroke } from '../core';
import { headOf } from '../heads';
import { plus } from '../marks';
import * as parade from '../parade';
import { centeredPicture, type Picture, picture, tiledPicture } from '../picture';
import * as starwalk from '../sleepwalk';
import { sticker } from '../stickers';

/**
 * The name becomes part of the path: `seal` gives `summoner/ui/seal`. Changing a name here changes
 * the path by which the picture is found.
 */
const uiPath = (name: string) => `summoner/ui/${name}`;

/** Pictures of the summoner on the parade ground and in the night sky. */
export default [
  picture(uiPath('parade'), 636, 478, parade.paradeGround()),
  centeredPicture(uiPath('rank_left'), 220, 130, at(0, 50, parade.soldierRow('left'))),
  centeredPicture(uiPath('rank_right'), 220, 130, at(0, 50, parade.soldierRow('right'))),
  // Drum on which the summoner stands. The panel below it hides its lower edge.
  centeredPicture(uiPath('drum'), 420, 112, parade.drum()),
  centeredPicture(uiPath('seal'), 56, 56, parade.sectionMark(true)),
  centeredPicture(uiPath('seal_next'), 56, 56, parade.sectionMark(false)),
  centeredPicture(uiPath('tap'), 46, 46, parade.tapInvitation()),
  centeredPicture(
    uiPath('wardrobe'),
    88,
    88,
    roundButtonFace(36, ['#C79BFF', '#7A48CF']) +
      circle(0, 0, 31, 'none', { ...stroke('#fff', 2.5), opacity: 0.5 }) +
      at(0, -4, sticker('coat', 50, 2.8)),
  ),
  centeredPicture(uiPath('number'), 30, 30, circle(0, 0, 13, '#5A3020', ink(3))),
  centeredPicture(uiPath('add'), 40, 40, plus(11, '#fff', 12)),
  centeredPicture(uiPath('next_skill'), 24, 30, path('M-6 -9L7 0L-6 9Z', '#D9A45C', stroke('#D9A45C', 5))),
  centeredPicture(uiPath('tab_info'), 96, 80, at(0, 4, headOf('summoner_marshal'), 0.33)),
  centeredPicture(uiPath('tab_destiny'), 96, 80, sticker('crystal-ball', 56)),

  picture(uiPath('night'), 636, 862, starwalk.nightSky(636, 862)),
  picture(uiPath('hill'), 636, 240, starwalk.sleepingHill()),
  centeredPicture(uiPath('moon'), 400, 400, starwalk.boneMoon()),
  tiledPicture(uiPath('prints'), 52, 38, starwalk.pawPrints()),
  centeredPicture(uiPath('star'), 124, 124, starwalk.starPoint(true)),
  centeredPicture(uiPath('star_dark'), 124, 124, starwalk.starPoint(false)),
  centeredPicture(uiPath('lesson'), 124, 124, starwalk.moonPoint(true)),
  centeredPicture(uiPath('lesson_dark'), 124, 124, starwalk.moonPoint(false)),
  centeredPicture(uiPath('next'), 160, 160, starwalk.nextStarRing()),
] satisfies Picture[];
