import * as cards from '../cardTable';
import { at } from '../core';
import { centeredPicture, type Picture, picture, placeOnPage } from '../picture';
import { sticker } from '../stickers';
import { tallScene } from '../tallScene';

const uiPath = (name: string) => `activity/ui/92/${name}`;

export default [
  ...placeOnPage('cardTable', [
    tallScene(uiPath('room'), 560, cards.backRoom()),
    centeredPicture(uiPath('light'), 760, 700, cards.lampLight()),
    picture(uiPath('lamp'), 210, 420, at(105, 400, cards.lamp(400)), 4),
    picture(uiPath('table'), 720, 888, at(360, 0, cards.table(888))),
    ...cards.PLAYERS.flatMap((id) =>
      cards.FACES.map((face) => picture(uiPath(`${id}_${face}`), 300, 280, at(150, 280, cards.player(id, face)))),
    ),
    centeredPicture(uiPath('lock'), 60, 60, sticker('locked', 46)),
    ...[3, 4, 5].map((count) => centeredPicture(uiPath(`hand${count}`), 140, 130, at(0, 12, cards.hand(count)))),
    ...Object.entries(cards.COURT_CARDS).flatMap(([name, court]) => [
      centeredPicture(uiPath(`92Small/huodong_icon_${name}`), 134, 196, cards.portrait(court)),
      picture(uiPath(`huodong_img_di${name}`), 218, 640, cards.courtCard(court, 218, 640), 12),
      centeredPicture(uiPath(`letter_${name}`), 74, 98, cards.letterCard(court)),
    ]),
  ]),
  ...placeOnPage('dreamCard', [picture('activity/ui/2009/dream', 692, 330, cards.dreamingDog(692, 330), 6)]),
] satisfies Picture[];
