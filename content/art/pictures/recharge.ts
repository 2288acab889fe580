import { CARRIER_LOADS } from '#define/Loads';
import { bottomTab, tab } from '../boxes';
import { LOBBY, lobby } from '../butler';
import { at, rect } from '../core';
import * as litter from '../litter';
import * as loads from '../loads';
import { paw } from '../marks';
import { BISCUIT_LINE } from '../palette';
import { centered, onPage, onPanelsPage, type Picture, picture, stretched } from '../picture';
import { sticker } from '../stickers';

const uiPath = (name: string) => `recharge/ui/${name}`;
const vipPath = (name: string) => `activity/ui/94/${name}`;

const LOAD_SIZES = [...CARRIER_LOADS.keys()];

const goodsPicture = (name: string, size: number, drawGoods: loads.DrawGoods): Picture =>
  picture(
    uiPath(name),
    loads.LOAD.width,
    loads.LOAD.height,
    at(loads.LOAD.width / 2, loads.LOAD.height - loads.LOAD.feet, loads.load(size, drawGoods)),
  );

export default [
  ...onPage('loads', [
    ...LOAD_SIZES.map((size) =>
      picture(uiPath(`cz_img_pzk0${size + 1}`), loads.CARD.width, loads.CARD.height, loads.loadCard(size), 6),
    ),
    // The file name of the largest load has number 7 instead of 6.
    ...LOAD_SIZES.map((size) => goodsPicture(`cz_img_dq${size === 5 ? 7 : size + 1}`, size, loads.GEM)),
    ...LOAD_SIZES.slice(0, 5).map((size) => goodsPicture(`cz_img_jq${size + 1}`, size, loads.COUPON)),
    stretched(uiPath('cz_img_yeqian1'), [36, 36, 36, 4], (w, h) => bottomTab(w, h, true), [4, 126]),
    stretched(uiPath('cz_img_yeqian2'), [36, 36, 36, 4], (w, h) => bottomTab(w, h, false), [4, 86]),
    stretched(uiPath('banner'), [40, 40, 40, 40], loads.rankBanner, [4, 30]),
    centered(uiPath('bonus'), 84, 84, loads.bonusSeal()),
    centered(uiPath('note'), 64, 42, at(0, 0, loads.note(), 1, -5)),
    centered(uiPath('crown'), 124, 108, at(0, 8, loads.rankCrown(true))),
    centered(uiPath('tab_diamonds'), 64, 64, sticker('gem-stone', 50)),
    centered(uiPath('tab_vouchers'), 64, 64, sticker('wrapped-gift', 50)),
  ]),
  ...onPanelsPage([picture('activity/ui/21/butler', LOBBY.width, LOBBY.height, lobby())]),
  ...onPage('litter', [
    picture(vipPath('hall'), 720, 940, litter.hall(940)),
    picture(vipPath('sofa'), 310, 200, at(155, 150, litter.sofa())),
    picture(vipPath('passenger'), 240, 240, at(120, 230, litter.passenger())),
    picture(vipPath('poles'), 640, 140, at(320, 50, litter.poles())),
    ...Array.from({ length: litter.BEARER_NUM }, (_, i) =>
      picture(vipPath(`bearer${i + 1}`), 170, 220, at(84, 208, litter.bearer(i))),
    ),
    centered(vipPath('crown'), 124, 108, at(0, 8, loads.rankCrown(true))),
    centered(vipPath('crown_locked'), 124, 108, at(0, 8, loads.rankCrown(false))),
    centered(vipPath('lock'), 44, 44, sticker('locked', 34, 3)),
    stretched(vipPath('row'), [16, 16, 16, 16], (w, h) =>
      rect(1.5, 1.5, w - 3, h - 3, 15, '#FFFDF8', { stroke: BISCUIT_LINE, 'stroke-width': 3 }),
    ),
    centered(vipPath('paw'), 34, 30, at(0, 0, paw('#C98F50'), 0.62)),
    centered(vipPath('tag'), 120, 74, litter.discountTag()),
    picture(vipPath('wall'), 8, 676, litter.lowerWall(676)),
    stretched(vipPath('chosen'), [28, 28, 28, 4], (w, h) => tab(w, h, true)),
  ]),
] satisfies Picture[];
