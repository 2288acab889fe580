import { CALENDAR, FESTIVALS } from '#rules/activities/calendar';
import { at } from '../core';
import { bigWord } from '../lettering';
import { centered, onPage, type Picture, picture, tile } from '../picture';
import { POSTER, poster } from '../posters';
import * as scenery from '../scenery';
import * as station from '../station';
import { sticker } from '../stickers';

const uiPath = (name: string) => `activity/ui/${name}`;

/** Titles of the activities. Each has an atlas page of its own, so it loads only with its activity. */
const titlePictures = CALENDAR.flatMap(({ code, name }) =>
  onPage(`title${code}`, [
    centered(uiPath(`title/${code}`), 92 * name.length + 40, 116, bigWord(name, 76, undefined, 3)),
  ]),
);

const iconPictures = [...new Set(CALENDAR.map(({ icon }) => icon))].map((icon) =>
  centered(uiPath(`icon/${icon}`), 64, 64, sticker(icon, 54)),
);

const posterPictures = FESTIVALS.flatMap(({ name, picture: scene }) =>
  onPage(`poster_${scene}`, [picture(uiPath(`34/${scene}`), POSTER.width, POSTER.height, poster(scene, name), 12)]),
);

export default [
  ...titlePictures,
  ...posterPictures,
  centered('ext_ui/activity/title/pumpkin', 96, 96, sticker('jack-o-lantern', 82)),
  ...onPage('station', [
    ...iconPictures,
    picture(uiPath('entrance/countryside'), 720, 400, station.countryside(720, 400)),
    tile(uiPath('entrance/rail'), 40, 58, station.rail(40)),
    tile(uiPath('entrance/bricks'), 92, 112, station.bricks(92, 112)),
    centered(uiPath('entrance/cloud'), 150, 80, at(0, 14, scenery.cloud(), 0.7)),
    centered(uiPath('entrance/wagon'), 140, 300, station.wagon(false)),
    centered(uiPath('entrance/wagon_chosen'), 140, 300, station.wagon(true)),
    picture(uiPath('entrance/engine'), 200, 200, at(10, 196, station.engine()), 4),
    ...Array.from({ length: station.PASSENGER_NUM }, (_, place) =>
      centered(uiPath(`entrance/passenger${place}`), 130, 110, at(0, 0, station.passenger(place), 0.46)),
    ),
    picture(uiPath('entrance/conductor'), 210, 230, at(90, 222, station.conductor(), 0.94)),
    picture(uiPath('entrance/clock'), 108, 200, at(54, 54, station.clock())),
    centered(uiPath('entrance/pointer'), 48, 44, station.pointer()),
    picture(uiPath('list/ticket'), 684, 128, station.ticket(684, 128, 500), 9),
    picture(uiPath('list/ticket_used'), 684, 128, station.ticket(684, 128, 500, true), 9),
    centered(uiPath('list/punch'), 90, 90, station.punch()),
  ]),
] satisfies Picture[];
