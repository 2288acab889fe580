import { CARRIER_LOADS } from '#define/CarrierLoads';
import { bottomTab, tab } from '../boxes';
import { LOBBY, lobby } from '../butler';
import { at, rect } from '../core';
import * as litter from '../litter';
import * as loads from '../loads';
import { paw } from '../marks';
import { PANEL_LINE } from '../palette';
import { centeredPicture, type Picture, picture, placeOnPage, placeOnPanelsPage, stretchedPicture } from '../picture';
import { sticker } from '../stickers';
import { tallScene } from '../tallScene';

const uiPath = (name: string) => `recharge/ui/${name}`;
const vipPath = (name: string) => `activity/ui/94/${name}`;

const LOAD_SIZES = [...CARRIER_LOADS.keys()];

const goodsPicture = (name: string, size: number, drawGoods: loads.DrawGoods): Picture =>
  picture(
    uiPath(name),
    loads.LOAD_PICTURE_SIZE.width,
    loads.LOAD_PICTURE_SIZE.height,
    at(
      loads.LOAD_PICTURE_SIZE.width / 2,
      loads.LOAD_PICTURE_SIZE.height - loads.LOAD_PICTURE_SIZE.feet,
      loads.carrierWithLoad(size, drawGoods),
    ),
  );

export default [
  ...placeOnPage('loads', [
    ...LOAD_SIZES.map((size) =>
      picture(
        uiPath(`cz_img_pzk0${size + 1}`),
        loads.LOAD_CARD_SIZE.width,
        loads.LOAD_CARD_SIZE.height,
        loads.loadCard(size),
        6,
      ),
    ),
    // The file name of the largest load has number 7 instead of 6.
    ...LOAD_SIZES.map((size) => goodsPicture(`cz_img_dq${size === 5 ? 7 : size + 1}`, size, loads.drawDiamond)),
    ...LOAD_SIZES.slice(0, 5).map((size) => goodsPicture(`cz_img_jq${size + 1}`, size, loads.drawCoupon)),
    stretchedPicture(uiPath('cz_img_yeqian1'), [36, 36, 36, 4], (w, h) => bottomTab(w, h, true), [4, 126]),
    stretchedPicture(uiPath('cz_img_yeqian2'), [36, 36, 36, 4], (w, h) => bottomTab(w, h, false), [4, 86]),
    stretchedPicture(uiPath('banner'), [40, 40, 40, 40], loads.rankBanner, [4, 30]),
    centeredPicture(uiPath('bonus'), 84, 84, loads.bonusSeal()),
    centeredPicture(uiPath('note'), 64, 42, at(0, 0, loads.banknote(), 1, -5)),
    centeredPicture(uiPath('crown'), 124, 108, at(0, 8, loads.rankCrown(true))),
    centeredPicture(uiPath('tab_diamonds'), 64, 64, sticker('gem-stone', 50)),
    centeredPicture(uiPath('tab_vouchers'), 64, 64, sticker('wrapped-gift', 50)),
  ]),
  ...placeOnPanelsPage([picture('activity/ui/21/butler', LOBBY.width, LOBBY.height, lobby())]),
  ...placeOnPage('litter', [
    tallScene(vipPath('hall'), litter.HALL_HEIGHT, litter.hall()),
    picture(vipPath('sofa'), 310, 200, at(155, 150, litter.sofa())),
    picture(vipPath('passenger'), 240, 240, at(120, 230, litter.passenger())),
    picture(vipPath('poles'), 640, 140, at(320, 50, litter.sedanChairFront())),
    ...Array.from({ length: litter.BEARER_COUNT }, (_, i) =>
      picture(vipPath(`bearer${i + 1}`), 170, 220, at(84, 208, litter.bearer(i))),
    ),
    centeredPicture(vipPath('crown'), 124, 108, at(0, 8, loads.rankCrown(true))),
    centeredPicture(vipPath('crown_locked'), 124, 108, at(0, 8, loads.rankCrown(false))),
    centeredPicture(vipPath('lock'), 44, 44, sticker('locked', 34, 3)),
    stretchedPicture(vipPath('row'), [16, 16, 16, 16], (w, h) =>
      rect(1.5, 1.5, w - 3, h - 3, 15, '#FFFDF8', { stroke: PANEL_LINE, 'stroke-width': 3 }),
    ),
    centeredPicture(vipPath('paw'), 34, 30, at(0, 0, paw('#C98F50'), 0.62)),
    centeredPicture(vipPath('tag'), 120, 74, litter.discountTag()),
    picture(vipPath('wall'), 8, 676, litter.lowerWall(676)),
    stretchedPicture(vipPath('chosen'), [28, 28, 28, 4], (w, h) => tab(w, h, true)),
  ]),
] satisfies Picture[];
