import * as meal from '../cakeMoon';
import { at } from '../core';
import * as dinner from '../moonDinner';
import { blossom, lantern, plate } from '../moonNight';
import * as grove from '../moonTree';
import { centered, onPage, type Picture, picture } from '../picture';
import { sticker } from '../stickers';

const uiPath = (name: string) => `activity/ui/${name}`;

/** Extra sky for tall screens. */
const EXTRA_HEIGHT = 300;

export default [
  ...onPage('moonCakes', [
    picture(uiPath('18/sky'), 720, 780 + EXTRA_HEIGHT, at(0, EXTRA_HEIGHT, meal.sky(EXTRA_HEIGHT, 780))),
    ...Array.from({ length: meal.BITES + 1 }, (_, bites) =>
      centered(uiPath(`18/moon${bites}`), 460, 460, meal.cakeMoon(bites)),
    ),
    centered(uiPath('18/seat'), 240, 140, at(0, 12, meal.seat())),
    centered(uiPath('18/eater'), 320, 360, at(0, 130, meal.eater('shout'))),
    centered(uiPath('18/eater_bites'), 320, 360, at(0, 130, meal.eater('oh'))),
    centered(uiPath('18/dish'), 160, 44, plate(148, 34)),
    centered(uiPath('18/crumb'), 30, 24, meal.crumb()),
    picture(uiPath('lantern'), 152, 240, at(76, 70, lantern())),
  ]),
  ...onPage('moonTree', [
    picture(uiPath('19/land'), 720, 700 + EXTRA_HEIGHT, at(0, EXTRA_HEIGHT, grove.moonland(EXTRA_HEIGHT))),
    picture(uiPath('19/trunk'), 180, 260, at(84, 244, grove.trunk(false))),
    picture(uiPath('19/trunk_hit'), 180, 260, at(84, 244, grove.trunk(true))),
    picture(uiPath('19/crown'), 430, 290, at(204, 460, grove.crown())),
    picture(uiPath('19/rabbit'), 200, 260, at(80, 248, grove.rabbit())),
    centered(uiPath('19/pestle'), 40, 110, at(0, -16, grove.pestle())),
    picture(uiPath('19/woodcutter'), 260, 264, at(120, 252, grove.woodcutter())),
    centered(uiPath('19/swung'), 160, 240, grove.swungAxe()),
    centered(uiPath('19/chip'), 26, 20, grove.chip()),
    centered(uiPath('19/clock'), 40, 40, sticker('alarm-clock', 32, 1.6)),
    picture(uiPath('19/yard'), 8, 628, grove.logListBackground(628)),
    ...grove.LOGS.map((name) => picture(uiPath(`midAutumn/${name}`), 690, 132, at(4, 3, grove.log(name)))),
    ...Object.entries(grove.TOOLS).map(([name, tool]) =>
      centered(uiPath(`midAutumn/${name}`), 110, 132, at(0, 6, tool)),
    ),
  ]),
  ...onPage('moonDinner', [
    picture(uiPath('midAutumn/sky'), 720, 820 + EXTRA_HEIGHT, at(0, EXTRA_HEIGHT, dinner.sky(EXTRA_HEIGHT, 820))),
    picture(uiPath('midAutumn/table'), 720, 520 + EXTRA_HEIGHT, dinner.table(520 + EXTRA_HEIGHT)),
    picture(uiPath('midAutumn/hair'), 320, 250, at(154, 236, dinner.hair())),
    centered(uiPath('midAutumn/guest'), 380, 380, dinner.guest()),
    centered(uiPath('midAutumn/pupil'), 28, 36, dinner.pupil()),
    centered(uiPath('midAutumn/blossom'), 18, 18, blossom()),
    centered(uiPath('midAutumn/drop'), 40, 56, dinner.drop()),
    picture(uiPath('midAutumn/napkin'), 400, 220, at(200, -54, dinner.napkin())),
    picture(uiPath('midAutumn/corgi'), 200, 270, at(94, 262, dinner.happyHost())),
    picture(uiPath('midAutumn/bulldog'), 220, 270, at(110, 262, dinner.hungryHost())),
    centered(uiPath('midAutumn/fork'), 60, 180, dinner.fork()),
    centered(uiPath('midAutumn/knife'), 60, 180, dinner.knife()),
    picture(uiPath('midAutumn/starter'), 270, 170, at(135, 48, dinner.starter())),
    ...Object.entries(dinner.DISHES).map(([name, dish]) => centered(uiPath(`midAutumn/dish_${name}`), 330, 260, dish)),
  ]),
] satisfies Picture[];
