import { CALENDAR, FESTIVALS } from '#rules/activities/calendar';
import { at } from '../core';
import { bigWord } from '../lettering';
import { centeredPicture, type Picture, picture, placeOnPage, tiledPicture } from '../picture';
import { POSTER_SIZE, poster } from '../posters';
import * as scenery from '../scenery';
import * as station from '../station';
import { sticker } from '../stickers';

const uiPath = (name: string) => `activity/ui/${name}`;

/** Titles of the activities. Each has an atlas page of its own, so it loads only with its activity. */
const titlePictures = CALENDAR.flatMap(({ code, name }) =>
  placeOnPage(`title${code}`, [
    centeredPicture(uiPath(`title/${code}`), 92 * name.length + 40, 116, bigWord(name, 76, undefined, 3)),
  ]),
);

const iconPictures = [...new Set(CALENDAR.map(({ icon }) => icon))].map((icon) =>
  centeredPicture(uiPath(`icon/${icon}`), 64, 64, sticker(icon, 54)),
);

const posterPictures = FESTIVALS.flatMap(({ name, picture: scene }) =>
  placeOnPage(`poster_${scene}`, [
    picture(uiPath(`34/${scene}`), POSTER_SIZE.width, POSTER_SIZE.height, poster(scene, name), 12),
  ]),
);

export default [
  ...titlePictures,
  ...posterPictures,
  centeredPicture('ext_ui/activity/title/pumpkin', 96, 96, sticker('jack-o-lantern', 82)),
  ...placeOnPage('station', [
    ...iconPictures,
    picture(uiPath('entrance/countryside'), 720, 400, station.countryside(720, 400)),
    tiledPicture(uiPath('entrance/rail'), 40, 58, station.railTrack(40)),
    tiledPicture(uiPath('entrance/bricks'), 92, 112, station.brickWall(92, 112)),
    centeredPicture(uiPath('entrance/cloud'), 150, 80, at(0, 14, scenery.cloud(), 0.7)),
    centeredPicture(uiPath('entrance/wagon'), 140, 300, station.wagon(false)),
    centeredPicture(uiPath('entrance/wagon_chosen'), 140, 300, station.wagon(true)),
    picture(uiPath('entrance/engine'), 200, 200, at(10, 196, station.locomotive()), 4),
    ...Array.from({ length: station.PASSENGER_COUNT }, (_, place) =>
      centeredPicture(uiPath(`entrance/passenger${place}`), 130, 110, at(0, 0, station.passenger(place), 0.46)),
    ),
    picture(uiPath('entrance/conductor'), 210, 230, at(90, 222, station.conductor(), 0.94)),
    picture(uiPath('entrance/clock'), 108, 200, at(54, 54, station.stationClock())),
    centeredPicture(uiPath('entrance/pointer'), 48, 44, station.selectionArrow()),
    picture(uiPath('list/ticket'), 684, 128, station.ticket(684, 128, 500), 9),
    picture(uiPath('list/ticket_used'), 684, 128, station.ticket(684, 128, 500, true), 9),
    centeredPicture(uiPath('list/punch'), 90, 90, station.ticketHole()),
  ]),
] satisfies Picture[];
