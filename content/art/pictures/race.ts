import { ROSTER } from '../../characters/roster';
import { roundButtonFace } from '../boxes';
import { at } from '../core';
import * as race from '../headBalloons';
import { headOf } from '../heads';
import { GOLD } from '../palette';
import { acrossPages, centered, onPage, type Picture, picture } from '../picture';
import { sticker } from '../stickers';

const ui = (name: string) => `activity/ui/23/${name}`;

/** Extra sky for tall screens. */
const ABOVE = 300;

/** Characters that a player can have as portrait. */
const flyers = ROSTER.filter(({ kind }) => kind === 'hero' || kind === 'summoner');

export default [
  ...onPage('race', [
    picture(ui('sky'), 720, 960 + ABOVE, at(0, ABOVE, race.sky(ABOVE))),
    picture(ui('clouds'), 720, 700, race.clouds()),
    picture(ui('land'), 720, 480, race.land()),
    picture(ui('ropes'), 160, 130, at(80, -46, race.ropes())),
    picture(ui('basket'), 150, 84, at(75, -150, race.basket())),
    centered(ui('wind'), 130, 100, at(70, 0, race.wind())),
    picture(ui('stoker'), 190, 150, at(104, -36, race.stoker())),
    picture(ui('fire'), 60, 84, at(30, 4, race.fire())),
    centered(ui('btn_rank_person'), 88, 88, roundButtonFace(36, GOLD) + sticker('1st-place-medal', 48)),
    centered(ui('btn_rank_guild'), 88, 88, roundButtonFace(36, ['#FF9C7D', '#E8492F']) + sticker('wrapped-gift', 48)),
  ]),
  // Each head has a page of its own, because a race shows only a few of them.
  ...acrossPages(
    'raceHeads',
    1,
    flyers.map(({ id }) => centered(ui(`head/${id}`), 520, 520, at(0, 0, headOf(id), 1.25))),
  ),
] satisfies Picture[];
