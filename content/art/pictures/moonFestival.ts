import * as meal from '../cakeMoon';
import { at } from '../core';
import * as dinner from '../moonDinner';
import { blossom, lantern, plate } from '../moonNight';
import * as grove from '../moonTree';
import { centeredPicture, type Picture, picture, placeOnPage } from '../picture';
import { sticker } from '../stickers';
import { tallScene } from '../tallScene';

const uiPath = (name: string) => `activity/ui/${name}`;

export default [
  ...placeOnPage('moonCakes', [
    tallScene(uiPath('18/sky'), 780, meal.sky(780)),
    ...Array.from({ length: meal.BITE_COUNT + 1 }, (_, bites) =>
      centeredPicture(uiPath(`18/moon${bites}`), 460, 460, meal.cakeMoon(bites)),
    ),
    centeredPicture(uiPath('18/seat'), 240, 140, at(0, 12, meal.cloudSeat())),
    centeredPicture(uiPath('18/eater'), 320, 360, at(0, 130, meal.eatingMarshal('shout'))),
    centeredPicture(uiPath('18/eater_bites'), 320, 360, at(0, 130, meal.eatingMarshal('oh'))),
    centeredPicture(uiPath('18/dish'), 160, 44, plate(148, 34)),
    centeredPicture(uiPath('18/crumb'), 30, 24, meal.crumb()),
    picture(uiPath('lantern'), 152, 240, at(76, 70, lantern())),
  ]),
  ...placeOnPage('moonTree', [
    tallScene(uiPath('19/land'), 700, grove.moonSurface()),
    picture(uiPath('19/trunk'), 180, 260, at(84, 244, grove.trunk(false))),
    picture(uiPath('19/trunk_hit'), 180, 260, at(84, 244, grove.trunk(true))),
    picture(uiPath('19/crown'), 430, 290, at(204, 460, grove.treetop())),
    picture(uiPath('19/rabbit'), 200, 260, at(80, 248, grove.moonRabbit())),
    centeredPicture(uiPath('19/pestle'), 40, 110, at(0, -16, grove.pestle())),
    picture(uiPath('19/woodcutter'), 260, 264, at(120, 252, grove.woodcutter())),
    centeredPicture(uiPath('19/swung'), 160, 240, grove.swungAxe()),
    centeredPicture(uiPath('19/chip'), 26, 20, grove.woodChip()),
    centeredPicture(uiPath('19/clock'), 40, 40, sticker('alarm-clock', 32, 1.6)),
    picture(uiPath('19/yard'), 8, 628, grove.logListBackground(628)),
    ...grove.LOG_NAMES.map((name) => picture(uiPath(`midAutumn/${name}`), 690, 132, at(4, 3, grove.logRow(name)))),
    ...Object.entries(grove.TOOLS).map(([name, tool]) =>
      centeredPicture(uiPath(`midAutumn/${name}`), 110, 132, at(0, 6, tool)),
    ),
  ]),
  ...placeOnPage('moonDinner', [
    tallScene(uiPath('midAutumn/sky'), 820, dinner.sky(820)),
    picture(uiPath('midAutumn/table'), 720, 820, dinner.table(820)),
    picture(uiPath('midAutumn/hair'), 320, 250, at(154, 236, dinner.moonTreeHair())),
    centeredPicture(uiPath('midAutumn/guest'), 380, 380, dinner.moonWithFace()),
    centeredPicture(uiPath('midAutumn/pupil'), 28, 36, dinner.pupil()),
    centeredPicture(uiPath('midAutumn/blossom'), 18, 18, blossom()),
    centeredPicture(uiPath('midAutumn/drop'), 40, 56, dinner.sweatDrop()),
    picture(uiPath('midAutumn/napkin'), 400, 220, at(200, -54, dinner.napkin())),
    picture(uiPath('midAutumn/corgi'), 200, 270, at(94, 262, dinner.happyHost())),
    picture(uiPath('midAutumn/bulldog'), 220, 270, at(110, 262, dinner.hungryHost())),
    centeredPicture(uiPath('midAutumn/fork'), 60, 180, dinner.fork()),
    centeredPicture(uiPath('midAutumn/knife'), 60, 180, dinner.knife()),
    picture(uiPath('midAutumn/starter'), 270, 170, at(135, 48, dinner.moonCakePlate())),
    ...Object.entries(dinner.DISHES).map(([name, dish]) =>
      centeredPicture(uiPath(`midAutumn/dish_${name}`), 330, 260, dish),
    ),
  ]),
] satisfies Picture[];
