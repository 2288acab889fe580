import * as conveyor from '../conveyor';
import { at } from '../core';
import * as luggage from '../luggage';
import * as meal from '../moonMeal';
import { QUALITIES } from '../palette';
import { centeredPicture, type Picture, picture, placeOnPage, tiledPicture } from '../picture';
import * as pumpkins from '../pumpkinPorch';
import * as socks from '../socks';
import { tallScene } from '../tallScene';
import * as dog from '../weekDog';

const uiPath = (name: string) => `activity/ui/${name}`;

const [GOLD, PLAIN] = [QUALITIES[4], QUALITIES[2]];

export default [
  ...placeOnPage('week', [
    picture(uiPath('12/garden'), 636, 956, dog.garden()),
    centeredPicture(uiPath('12/head'), 200, 160, at(0, 0, dog.weekHead('open'))),
    centeredPicture(uiPath('12/head_happy'), 200, 160, at(0, 0, dog.weekHead('happy'))),
    centeredPicture(uiPath('12/wool'), 20, 2 * dog.HALF_BODY_HEIGHT, dog.bodySlice('wool')),
    centeredPicture(uiPath('12/stripe'), 20, 2 * dog.HALF_BODY_HEIGHT, dog.bodySlice('stripe')),
    picture(uiPath('12/rump'), 120, 220, at(104, 116, dog.dogRear())),
    centeredPicture(uiPath('12/paw'), 48, 56, at(0, -12, dog.dogPaw(false))),
    centeredPicture(uiPath('12/paw_far'), 48, 56, at(0, -12, dog.dogPaw(true))),
    centeredPicture(uiPath('12/feast'), 320, 230, at(0, 20, dog.sausageBowl())),
    centeredPicture(uiPath('12/auto/qrqd_img_qdkhuang'), 104, 112, dog.dayCard(GOLD.frame, GOLD.ground)),
    centeredPicture(uiPath('12/auto/qrqd_img_qdkcheng'), 104, 112, dog.dayCard(PLAIN.frame, PLAIN.ground)),
    centeredPicture(uiPath('12/plate'), 108, 42, dog.dayPlate()),
    centeredPicture(uiPath('12/tick'), 84, 76, dog.tickMark(54)),
  ]),
  ...placeOnPage('socks', [
    tallScene(uiPath('8/ground'), 1290, socks.gardenBackground()),
    picture(uiPath('8/post'), 26, 876, at(13, 3, socks.linePost())),
    centeredPicture(uiPath('8/line'), 700, 30, at(0, -8, socks.washingLine())),
    ...Object.entries(socks.SOCK_COLORS).map(([quality, knit]) =>
      picture(uiPath(`8/sock${quality}`), 96, 124, at(38, 18, socks.sock(knit))),
    ),
    picture(uiPath('8/gone'), 96, 124, at(38, 18, socks.emptyPegs())),
    centeredPicture(uiPath('8/thief'), 240, 250, at(0, 112, socks.sockThief())),
  ]),
  ...placeOnPage('luggage', [
    picture(uiPath('333/ground'), 700, 816, luggage.drillGround(700, 816)),
    centeredPicture(uiPath('333/porter'), 260, 250, at(0, 118, luggage.luggageCarrier())),
    ...luggage.BLANKET_COLORS.map((quality, i) =>
      centeredPicture(uiPath(`333/bundle${i + 2}`), 244, 72, luggage.rolledBlanket(quality, 232, 58)),
    ),
    centeredPicture(uiPath('333/belt'), 264, 90, luggage.goldenOutline(240, 66)),
  ]),
  ...placeOnPage('moonMeal', [
    picture(uiPath('68/night'), 700, 816, meal.night(700, 816)),
    ...Array.from({ length: 7 }, (_, i) => centeredPicture(uiPath(`68/moon${i + 1}`), 98, 98, meal.moon(i + 1))),
    centeredPicture(uiPath('68/glow'), 300, 300, meal.moonGlow()),
    centeredPicture(uiPath('68/feeder'), 260, 360, at(-20, 170, meal.moonFeeder())),
  ]),
  ...placeOnPage('pumpkins', [
    picture(uiPath('336/porch'), 700, 430, pumpkins.porch(700, 430, [230, 372])),
    centeredPicture(uiPath('336/dark'), 130, 130, at(0, 14, pumpkins.pumpkin())),
    ...pumpkins.PUMPKIN_PUPPIES.map((tenant, i) =>
      centeredPicture(uiPath(`336/lit${i + 1}`), 140, 190, at(0, 44, pumpkins.pumpkin(tenant))),
    ),
    centeredPicture(uiPath('336/light'), 190, 190, pumpkins.lampLight()),
    centeredPicture(uiPath('336/pointer'), 44, 42, pumpkins.selectionArrow()),
  ]),
  ...placeOnPage('conveyor', [
    picture(uiPath('10336/hall'), 636, 400, conveyor.backWall(636, 400)),
    tiledPicture(uiPath('10336/belt'), 40, 70, conveyor.conveyorBelt(40)),
    centeredPicture(uiPath('10336/parcel'), 180, 190, at(0, 88, conveyor.parcel(164, 170, 'shut'))),
    centeredPicture(uiPath('10336/opened'), 240, 240, at(0, 88, conveyor.parcel(164, 170, 'open'))),
    centeredPicture(uiPath('10336/rider'), 220, 280, at(0, 130, conveyor.courier())),
  ]),
] satisfies Picture[];
