import { at } from '../core';
import { QUALITIES } from '../palette';
import { centered, onPage, type Picture, picture } from '../picture';
import * as socks from '../socks';
import * as dog from '../weekDog';

const ui = (name: string) => `activity/ui/${name}`;

const [GOLD, PLAIN] = [QUALITIES[4], QUALITIES[2]];

/** More sky than the usual screen shows. */
const ABOVE = 300;

export default [
  ...onPage('week', [
    picture(ui('12/garden'), 636, 956, dog.garden()),
    centered(ui('12/head'), 200, 160, at(0, 0, dog.weekHead('open'))),
    centered(ui('12/head_happy'), 200, 160, at(0, 0, dog.weekHead('happy'))),
    centered(ui('12/wool'), 20, 2 * dog.BODY, dog.slice('wool')),
    centered(ui('12/stripe'), 20, 2 * dog.BODY, dog.slice('stripe')),
    picture(ui('12/rump'), 120, 220, at(104, 116, dog.rump())),
    centered(ui('12/paw'), 48, 56, at(0, -12, dog.paw(false))),
    centered(ui('12/paw_far'), 48, 56, at(0, -12, dog.paw(true))),
    centered(ui('12/feast'), 320, 230, at(0, 20, dog.feast())),
    centered(ui('12/auto/qrqd_img_qdkhuang'), 104, 112, dog.dayCard(GOLD.frame, GOLD.ground)),
    centered(ui('12/auto/qrqd_img_qdkcheng'), 104, 112, dog.dayCard(PLAIN.frame, PLAIN.ground)),
    centered(ui('12/plate'), 108, 42, dog.dayPlate()),
    centered(ui('12/tick'), 84, 76, dog.tickMark(54)),
  ]),
  ...onPage('socks', [
    picture(ui('8/ground'), 720, 1290 + ABOVE, at(0, ABOVE, socks.dryingGround(ABOVE))),
    picture(ui('8/post'), 26, 876, at(13, 3, socks.post())),
    centered(ui('8/line'), 700, 30, at(0, -8, socks.washingLine())),
    ...Object.entries(socks.KNIT).map(([quality, knit]) =>
      picture(ui(`8/sock${quality}`), 96, 124, at(38, 18, socks.sock(knit))),
    ),
    picture(ui('8/gone'), 96, 124, at(38, 18, socks.gone())),
    centered(ui('8/thief'), 240, 250, at(0, 112, socks.sockThief())),
  ]),
] satisfies Picture[];
