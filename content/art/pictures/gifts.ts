import {
  balloon,
  giftSky,
  harness,
  luckyBag,
  parcelBox,
  parcelLid,
  ring,
  rope,
  SKY_THEMES,
  string,
  valueBadge,
} from '../balloons';
import { at, line } from '../core';
import { QUALITIES } from '../palette';
import { centered, onPage, type Picture, picture } from '../picture';
import { sticker } from '../stickers';

const uiPath = (name: string) => `activity/ui/gift/${name}`;

/** Backgrounds of the gifts. Table rows refer to them by name. */
const giftBackgrounds = Object.entries(SKY_THEMES).flatMap(([name, theme]) =>
  onPage(`air_${name}`, [picture(`activity/ui/16/${name}`, 720, 1590, giftSky(theme))]),
);

const tab = (name: string, icon: string) => centered(uiPath(`tab_${name}`), 72, 72, sticker(icon, 60));

/** Gifts on balloons. */
export default [
  ...giftBackgrounds,
  ...onPage('balloons', [
    ...QUALITIES.map((_, quality) => centered(uiPath(`balloon${quality + 1}`), 160, 200, at(0, -8, balloon(quality)))),
    picture(uiPath('string'), 10, 300, at(5, 0, string(300))),
    centered(uiPath('box'), 156, 126, at(0, -46, parcelBox())),
    centered(uiPath('lid'), 176, 90, at(0, 18, parcelLid())),
    centered(uiPath('harness'), 190, 130, at(0, -58, harness())),
    picture(uiPath('rope'), 150, 350, at(138, 342, rope())),
    centered(uiPath('ring'), 52, 52, ring()),
    centered(uiPath('bargain'), 130, 130, valueBadge()),
    centered(uiPath('strike'), 150, 16, line('M-70 4L70 -4', '#F94B4B', 5)),
    centered(uiPath('lucky'), 120, 170, luckyBag()),
    tab('stage', 'wrapped-gift'),
    tab('time', 'alarm-clock'),
    tab('moon', 'moon-cake'),
    tab('star', 'sparkles'),
  ]),
] satisfies Picture[];
