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

const ui = (name: string) => `recharge/ui/${name}`;
const vip = (name: string) => `activity/ui/94/${name}`;

const SIZES = [...CARRIER_LOADS.keys()];

const carried = (name: string, size: number, piece: loads.DrawGoods): Picture =>
  picture(
    ui(name),
    loads.LOAD.width,
    loads.LOAD.height,
    at(loads.LOAD.width / 2, loads.LOAD.height - loads.LOAD.feet, loads.load(size, piece)),
  );

export default [
  ...onPage('loads', [
    ...SIZES.map((size) =>
      picture(ui(`cz_img_pzk0${size + 1}`), loads.CARD.width, loads.CARD.height, loads.loadCard(size), 6),
    ),
    // The file name of the largest load has number 7 instead of 6.
    ...SIZES.map((size) => carried(`cz_img_dq${size === 5 ? 7 : size + 1}`, size, loads.GEM)),
    ...SIZES.slice(0, 5).map((size) => carried(`cz_img_jq${size + 1}`, size, loads.COUPON)),
    stretched(ui('cz_img_yeqian1'), [36, 36, 36, 4], (w, h) => bottomTab(w, h, true), [4, 126]),
    stretched(ui('cz_img_yeqian2'), [36, 36, 36, 4], (w, h) => bottomTab(w, h, false), [4, 86]),
    stretched(ui('banner'), [40, 40, 40, 40], loads.rankBanner, [4, 30]),
    centered(ui('bonus'), 84, 84, loads.bonusSeal()),
    centered(ui('note'), 64, 42, at(0, 0, loads.note(), 1, -5)),
    centered(ui('crown'), 124, 108, at(0, 8, loads.rankCrown(true))),
    centered(ui('tab_diamonds'), 64, 64, sticker('gem-stone', 50)),
    centered(ui('tab_vouchers'), 64, 64, sticker('wrapped-gift', 50)),
  ]),
  ...onPanelsPage([picture('activity/ui/21/butler', LOBBY.width, LOBBY.height, lobby())]),
  ...onPage('litter', [
    picture(vip('hall'), 720, 940, litter.hall(940)),
    picture(vip('sofa'), 310, 200, at(155, 150, litter.sofa())),
    picture(vip('passenger'), 240, 240, at(120, 230, litter.passenger())),
    picture(vip('poles'), 640, 140, at(320, 50, litter.poles())),
    ...Array.from({ length: litter.BEARER_NUM }, (_, i) =>
      picture(vip(`bearer${i + 1}`), 170, 220, at(84, 208, litter.bearer(i))),
    ),
    centered(vip('crown'), 124, 108, at(0, 8, loads.rankCrown(true))),
    centered(vip('crown_locked'), 124, 108, at(0, 8, loads.rankCrown(false))),
    centered(vip('lock'), 44, 44, sticker('locked', 34, 3)),
    stretched(vip('row'), [16, 16, 16, 16], (w, h) =>
      rect(1.5, 1.5, w - 3, h - 3, 15, '#FFFDF8', { stroke: BISCUIT_LINE, 'stroke-width': 3 }),
    ),
    centered(vip('paw'), 34, 30, at(0, 0, paw('#C98F50'), 0.62)),
    centered(vip('tag'), 120, 74, litter.discountTag()),
    picture(vip('wall'), 8, 676, litter.lowerWall(676)),
    stretched(vip('chosen'), [28, 28, 28, 4], (w, h) => tab(w, h, true)),
  ]),
] satisfies Picture[];
