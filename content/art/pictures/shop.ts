import * as coat from '../coat';
import { at } from '../core';
import { FEATURE_ICONS } from '../features';
import { centeredPicture, type Picture, picture, placeOnPage } from '../picture';
import { sticker } from '../stickers';

const uiPath = (name: string) => `shop/ui/${name}`;

const ICONS = {
  jjsd: sticker('boxing-glove', 54),
  fjsd: FEATURE_ICONS.ShopDecompose,
  sksd: sticker('hourglass-done', 54),
  yzsd: sticker('compass', 54),
  ghsd: sticker('classical-building', 54),
  jrsz: sticker('full-moon-face', 54),
};

export default [
  ...placeOnPage('coat', [
    picture(uiPath('lane'), 720, 1280, coat.alley()),
    picture(uiPath('coat'), 720, 740, at(0, -300, coat.coat())),
    picture(uiPath('keeper'), 720, 344, at(0, -70, coat.shopkeeper())),
    picture(uiPath('flap'), 308, 644, coat.coatHalf(), 4),
    picture(uiPath('pocket'), 180, 92, coat.pocket(['#B4703F', '#7A4527'], '#F0BE84'), 4),
    picture(uiPath('pocket_gone'), 180, 92, coat.pocket(['#7E6A72', '#5A4A56'], '#A8949C'), 4),
    centeredPicture(uiPath('moth'), 90, 110, coat.moth()),
    centeredPicture(uiPath('tag'), 72, 84, at(0, 4, coat.priceTag())),
    centeredPicture(uiPath('market'), 64, 64, sticker('top-hat', 54)),
  ]),
  ...Object.entries(ICONS).map(([name, icon]) => centeredPicture(`ui/shop/icon/icon_sd_${name}`, 64, 64, icon)),
] satisfies Picture[];
