import { card, roundButtonFace } from '../boxes';
import { at, circle, rect, stroke } from '../core';
import { broom, compartment, glowingEyes } from '../cupboard';
import { label } from '../lettering';
import { GOLD, type GradientColors } from '../palette';
import { centeredPicture, type Picture, picture, placeOnPage, stretchedPicture, tiledPicture } from '../picture';
import { sticker } from '../stickers';
import * as hall from '../throneRoom';

const uiPath = (name: string) => `guild/ui/boss/${name}`;

const { width, shoulder, hem } = hall.ROBE_TRAIN;
const halfWidth = width / 2 - 2;

const iconButton = (name: string, colors: GradientColors, icon: string) =>
  centeredPicture(
    uiPath(name),
    88,
    88,
    roundButtonFace(36, colors) +
      circle(0, 0, 31, 'none', { ...stroke('#fff', 2.5), opacity: 0.5 }) +
      sticker(icon, 46, 2.4),
  );

const DEFEATED_COLORS = [['#CFC4D8', '#A99BB8'], '#7A6C8C', ['#EFE7F4', '#B9ABC8']] as const;
const ROW_COLORS = [['#8A72DC', '#5640A8'], '#3C2A86', ['#B9A5FF', '#7A62D0']] as const;

/** Stamp across a defeated boss. */
const defeatedStamp =
  rect(-62, -25, 124, 50, 12, '#FFF6E2', { ...stroke('#C4301F', 5), opacity: 0.94 }) +
  at(0, 0, label('已击败', 32, '#C4301F', '#FFF6E2', 0));

/** Hall in which guilds fight bosses. */
export default placeOnPage('guildBoss', [
  picture(uiPath('room'), 720, hall.ROOM_HEIGHT, hall.throneHall()),
  tiledPicture(uiPath('floor'), 8, 720, hall.floor(720)),
  stretchedPicture(
    uiPath('train'),
    [halfWidth, shoulder, halfWidth, hem],
    (_, height) => hall.robeTrain(height),
    [4, 260],
  ),
  centeredPicture(uiPath('ermine'), 660, 90, at(0, -8, hall.ermineTrim())),
  ...['shiba_flame', 'husky_page'].map((id, i) =>
    centeredPicture(uiPath(`biter${i + 1}`), 300, 280, at(0, 120, hall.bitingDog(id))),
  ),
  stretchedPicture(uiPath('own'), [20, 24, 20, 26], (w, h) => card(w, h, GOLD, '#8A5230')),
  iconButton('stages', ['#6BE0C6', '#1B7F7A'], 'world-map'),
  iconButton('team', ['#8FDCFF', '#3D7BE0'], 'crossed-swords'),
  iconButton('reward', ['#FF9A6B', '#DE432E'], 'wrapped-gift'),
  centeredPicture(uiPath('beaten'), 150, 96, at(0, 0, defeatedStamp, 1, -10)),
  stretchedPicture(
    'guild/ui/sl_img_juesekuang1',
    [26, 24, 22, 26],
    (w, h) => compartment(w, h, DEFEATED_COLORS),
    [4, 60],
  ),
  stretchedPicture('guild/ui/sl_img_juesekuang2', [26, 24, 22, 26], (w, h) => compartment(w, h, ROW_COLORS), [4, 60]),
  centeredPicture(uiPath('eyes'), 44, 20, glowingEyes()),
  centeredPicture(uiPath('broom'), 70, 150, broom()),
]) satisfies Picture[];
