import { CHARACTERS } from '../../characters/roster';
import { roundButtonFace } from '../boxes';
import { at } from '../core';
import * as race from '../headBalloons';
import { headOf } from '../heads';
import { GOLD } from '../palette';
import { centeredPicture, type Picture, picture, placeOnPage, splitAcrossPages } from '../picture';
import { sticker } from '../stickers';
import { tallScene } from '../tallScene';

const uiPath = (name: string) => `activity/ui/23/${name}`;

/** Characters that a player can have as portrait. */
const portraitCharacters = CHARACTERS.filter(({ kind }) => kind === 'hero' || kind === 'summoner');

export default [
  ...placeOnPage('race', [
    tallScene(uiPath('sky'), 960, race.sky()),
    picture(uiPath('clouds'), 720, 700, race.clouds()),
    picture(uiPath('land'), 720, 480, race.land()),
    picture(uiPath('ropes'), 160, 130, at(80, -46, race.ropes())),
    picture(uiPath('basket'), 150, 84, at(75, -150, race.basket())),
    centeredPicture(uiPath('wind'), 130, 100, at(70, 0, race.wind())),
    picture(uiPath('stoker'), 190, 150, at(104, -36, race.coalShoveler())),
    picture(uiPath('fire'), 60, 84, at(30, 4, race.fire())),
    centeredPicture(uiPath('btn_rank_person'), 88, 88, roundButtonFace(36, GOLD) + sticker('1st-place-medal', 48)),
    centeredPicture(
      uiPath('btn_rank_guild'),
      88,
      88,
      roundButtonFace(36, ['#FF9C7D', '#E8492F']) + sticker('wrapped-gift', 48),
    ),
  ]),
  // Heads of the characters. Each has an atlas page of its own, because a race shows only a few of them.
  ...splitAcrossPages(
    'raceHeads',
    1,
    portraitCharacters.map(({ id }) => centeredPicture(uiPath(`head/${id}`), 520, 520, at(0, 0, headOf(id), 1.25))),
  ),
] satisfies Picture[];
