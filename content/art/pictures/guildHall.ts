import { roundButtonFace } from '../boxes';
import { at, ellipse } from '../core';
import { headOf } from '../heads';
import { centeredPicture, type Picture, picture, placeOnPage, stretchedPicture } from '../picture';
import { cloud } from '../scenery';
import { sticker } from '../stickers';
import { tallScene } from '../tallScene';
import * as village from '../village';

const uiPath = (name: string) => `guild/ui/hall/${name}`;

/** Building that stands `footMargin` pixels above the lower edge of the picture. */
const building = (name: string, width: number, height: number, body: string, scale = 1, footMargin = 24): Picture =>
  picture(uiPath(name), width, height, at(width / 2, height - footMargin, body, scale));

export default placeOnPage('guild_hall', [
  tallScene(uiPath('land'), 1280, village.villageLand()),
  building('hydrant', 400, 370, village.hydrant(), 1.1, 30),
  picture(uiPath('jet'), 124, 220, at(6, 40, village.waterJet(), 1.1)),
  building('ball', 260, 264, village.tennisBall()),
  building('bowl', 280, 230, village.foodBowl(), 0.93),
  building('cupboard', 256, 284, village.bossCage.back),
  building('bars', 256, 284, village.bossCage.front),
  building('slipper', 296, 230, village.slipper()),
  picture(uiPath('cloud'), 124, 80, at(62, 56, cloud())),
  centeredPicture(uiPath('shadow'), 80, 18, ellipse(0, 0, 38, 7, '#1D3A1E', { opacity: 0.28 })),
  centeredPicture(uiPath('member'), 38, 32, at(0, 0, headOf('shiba_flame'), 0.2)),
  centeredPicture(uiPath('pen'), 52, 52, roundButtonFace(20, ['#FFFBEF', '#F5D596'], 3.6) + sticker('pencil', 26, 2)),
  picture(uiPath('binding'), 560, 60, village.notebookRings()),
  stretchedPicture(uiPath('signboard'), [24, 20, 24, 24], village.signboard),
  stretchedPicture(uiPath('nameplate'), [36, 36, 36, 40], village.nameplate),
]) satisfies Picture[];
