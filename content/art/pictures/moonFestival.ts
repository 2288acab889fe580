import * as meal from '../cakeMoon';
import { at } from '../core';
import * as dinner from '../moonDinner';
import { blossom, lantern, plate } from '../moonNight';
import * as grove from '../moonTree';
import { centered, onPage, type Picture, picture } from '../picture';
import { sticker } from '../stickers';

const ui = (name: string) => `activity/ui/${name}`;

/** Extra sky for tall screens. */
const ABOVE = 300;

export default [
  ...onPage('moonCakes', [
    picture(ui('18/sky'), 720, 780 + ABOVE, at(0, ABOVE, meal.sky(ABOVE, 780))),
    ...Array.from({ length: meal.BITES + 1 }, (_, bites) =>
      centered(ui(`18/moon${bites}`), 460, 460, meal.cakeMoon(bites)),
    ),
    centered(ui('18/seat'), 240, 140, at(0, 12, meal.seat())),
    centered(ui('18/eater'), 320, 360, at(0, 130, meal.eater('shout'))),
    centered(ui('18/eater_bites'), 320, 360, at(0, 130, meal.eater('oh'))),
    centered(ui('18/dish'), 160, 44, plate(148, 34)),
    centered(ui('18/crumb'), 30, 24, meal.crumb()),
    picture(ui('lantern'), 152, 240, at(76, 70, lantern())),
  ]),
  ...onPage('moonTree', [
    picture(ui('19/land'), 720, 700 + ABOVE, at(0, ABOVE, grove.moonland(ABOVE))),
    picture(ui('19/trunk'), 180, 260, at(84, 244, grove.trunk(false))),
    picture(ui('19/trunk_hit'), 180, 260, at(84, 244, grove.trunk(true))),
    picture(ui('19/crown'), 430, 290, at(204, 460, grove.crown())),
    picture(ui('19/rabbit'), 200, 260, at(80, 248, grove.rabbit())),
    centered(ui('19/pestle'), 40, 110, at(0, -16, grove.pestle())),
    picture(ui('19/woodcutter'), 260, 264, at(120, 252, grove.woodcutter())),
    centered(ui('19/swung'), 160, 240, grove.swungAxe()),
    centered(ui('19/chip'), 26, 20, grove.chip()),
    centered(ui('19/clock'), 40, 40, sticker('alarm-clock', 32, 1.6)),
    picture(ui('19/yard'), 8, 628, grove.logListBackground(628)),
    ...grove.LOGS.map((name) => picture(ui(`midAutumn/${name}`), 690, 132, at(4, 3, grove.log(name)))),
    ...Object.entries(grove.TOOLS).map(([name, tool]) => centered(ui(`midAutumn/${name}`), 110, 132, at(0, 6, tool))),
  ]),
  ...onPage('moonDinner', [
    picture(ui('midAutumn/sky'), 720, 820 + ABOVE, at(0, ABOVE, dinner.sky(ABOVE, 820))),
    picture(ui('midAutumn/table'), 720, 520 + ABOVE, dinner.table(520 + ABOVE)),
    picture(ui('midAutumn/hair'), 320, 250, at(154, 236, dinner.hair())),
    centered(ui('midAutumn/guest'), 380, 380, dinner.guest()),
    centered(ui('midAutumn/pupil'), 28, 36, dinner.pupil()),
    centered(ui('midAutumn/blossom'), 18, 18, blossom()),
    centered(ui('midAutumn/drop'), 40, 56, dinner.drop()),
    picture(ui('midAutumn/napkin'), 400, 220, at(200, -54, dinner.napkin())),
    picture(ui('midAutumn/corgi'), 200, 270, at(94, 262, dinner.happyHost())),
    picture(ui('midAutumn/bulldog'), 220, 270, at(110, 262, dinner.hungryHost())),
    centered(ui('midAutumn/fork'), 60, 180, dinner.fork()),
    centered(ui('midAutumn/knife'), 60, 180, dinner.knife()),
    picture(ui('midAutumn/starter'), 270, 170, at(135, 48, dinner.starter())),
    ...Object.entries(dinner.DISHES).map(([name, dish]) => centered(ui(`midAutumn/dish_${name}`), 330, 260, dish)),
  ]),
] satisfies Picture[];
