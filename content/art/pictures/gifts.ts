import {
  balloon,
  balloonString,
  giftSky,
  guestStraps,
  parcelBox,
  parcelLid,
  redEnvelope,
  ring,
  rope,
  SKY_THEMES,
  valueBadge,
} from '../balloons';
import { at, line } from '../core';
import { QUALITIES } from '../palette';
import { centeredPicture, type Picture, picture, placeOnPage } from '../picture';
import { sticker } from '../stickers';
import { tallScene } from '../tallScene';

const uiPath = (name: string) => `activity/ui/gift/${name}`;

/** Backgrounds of the gifts. Table rows refer to them by name. */
const giftBackgrounds = Object.entries(SKY_THEMES).flatMap(([name, theme]) =>
  placeOnPage(`air_${name}`, [tallScene(`activity/ui/16/${name}`, 1280, giftSky(theme))]),
);

const tab = (name: string, icon: string) => centeredPicture(uiPath(`tab_${name}`), 72, 72, sticker(icon, 60));

/** Gifts on balloons. */
export default [
  ...giftBackgrounds,
  ...placeOnPage('balloons', [
    ...QUALITIES.map((_, quality) =>
      centeredPicture(uiPath(`balloon${quality + 1}`), 160, 200, at(0, -8, balloon(quality))),
    ),
    picture(uiPath('string'), 10, 300, at(5, 0, balloonString(300))),
    centeredPicture(uiPath('box'), 156, 126, at(0, -46, parcelBox())),
    centeredPicture(uiPath('lid'), 176, 90, at(0, 18, parcelLid())),
    centeredPicture(uiPath('harness'), 190, 130, at(0, -58, guestStraps())),
    picture(uiPath('rope'), 150, 350, at(138, 342, rope())),
    centeredPicture(uiPath('ring'), 52, 52, ring()),
    centeredPicture(uiPath('bargain'), 130, 130, valueBadge()),
    centeredPicture(uiPath('strike'), 150, 16, line('M-70 4L70 -4', '#F94B4B', 5)),
    centeredPicture(uiPath('lucky'), 120, 170, redEnvelope()),
    tab('stage', 'wrapped-gift'),
    tab('time', 'alarm-clock'),
    tab('moon', 'moon-cake'),
    tab('star', 'sparkles'),
  ]),
] satisfies Picture[];
