import { FRUITS } from '#rules/games/fruits';
import { at } from '../core';
import * as pups from '../fruitPups';
import { headWith } from '../heads';
import * as judges from '../judges';
import * as moon from '../moonStage';
import { centered, onPage, type Picture, picture } from '../picture';
import * as playroom from '../playroom';

const ui = (name: string) => `activity/ui/${name}`;

/** Extension of each scene above and below, for tall screens. */
const MORE = 200;
const scene = (name: string, draw: (more: number) => string) =>
  picture(ui(name), 720, 1280 + 2 * MORE, at(0, MORE, draw(MORE)));

const JUDGES = [0, 1, 2] as const;
const VOICES = [0, 1] as const;

export default [
  ...onPage('playroom', [
    scene('1017/room', playroom.playroom),
    centered(ui('1017/rug'), 740, 520, playroom.rug()),
    centered(ui('1017/field'), 134, 90, playroom.field()),
    ...Array.from({ length: playroom.LIT_SETS }, (_, set) =>
      centered(ui(`1017/Chess_SuperSet_Bg_${set}`), 134, 90, playroom.lit(set)),
    ),
    ...playroom.TOYS.map((_, i) =>
      centered(ui(`1017/Chess_Light_Item_${i}`), 150, 120, at(-4, 34, playroom.litToy(i))),
    ),
    ...playroom.TOYS.map((toy, i) => centered(ui(`1017/Chess_Normal_Item_${i}`), 132, 100, at(-4, 34, toy()))),
    centered(ui('1017/hose'), 28, 60, playroom.hosePiece(false)),
    centered(ui('1017/hose_fold'), 28, 60, playroom.hosePiece(true)),
    centered(ui('1017/hose_edge'), 28, 74, playroom.hoseEdge()),
    centered(ui('1017/lump'), 94, 94, playroom.lump()),
    centered(ui('1017/nozzle'), 148, 100, at(0, 56, playroom.nozzle())),
  ]),
  ...onPage('fruitPups', [
    scene('2017/orchard', pups.orchard),
    picture(ui('2017/basket'), 720, 964 + MORE, at(0, -316, pups.basket(MORE))),
    picture(ui('2017/beam'), 720, 46, at(0, 3, pups.beam())),
    centered(ui('2017/keeper'), 210, 160, at(0, 10, headWith('retriever_farmer', [], 'happy', 'shout'), 0.92)),
    centered(ui('2017/arms'), 180, 124, at(0, -44, pups.holdingArms())),
    centered(ui('2017/wool'), 624, 30, at(0, -6, pups.heightLimit())),
    centered(ui('2017/pennant_red'), 42, 36, at(0, -14, pups.pennant('#FF6A55'))),
    centered(ui('2017/pennant_white'), 42, 36, at(0, -14, pups.pennant('#FFF6DC'))),
    centered(ui('2017/dots'), 10, 270, at(0, -130, pups.dots())),
    ...FRUITS.map(({ name, size }, kind) =>
      centered(ui(`2017/ssy_img_${name}`), size, size, pups.fruitPup(kind, size)),
    ),
    ...pups.PUP_MOODS.map((mood) => centered(ui(`2017/face_${mood}`), 130, 110, at(0, -26, pups.pupFace(mood)))),
  ]),
  ...onPage('moonStage', [
    scene('17/clearing', moon.clearing),
    centered(ui('17/moonlight'), 800, 800, moon.moonlight()),
    ...JUDGES.map((i) => centered(ui(`17/moon${i + 1}`), 360, 360, moon.moon(i / 3))),
    picture(ui('17/runway'), 720, 640 + MORE, at(360, 0, moon.runway(640 + MORE))),
    ...VOICES.map((i) => centered(ui(`17/note${i + 1}`), 122, 122, moon.note(i))),
    ...VOICES.map((i) => centered(ui(`17/voice${i + 1}`), 240, 240, moon.voiceButton(i))),
    centered(ui('17/ring'), 240, 240, moon.ring()),
    centered(ui('17/wave'), 164, 164, moon.wave()),
    centered(ui('17/music'), 72, 76, moon.musicNote()),
    centered(ui('17/cloud'), 290, 100, at(0, -8, moon.stageCloud())),
    centered(ui('17/husky'), 200, 150, at(0, 70, moon.singer('husky_frost'))),
    centered(ui('17/husky_head'), 220, 250, moon.howlingHead('husky_frost')),
    centered(ui('17/collie'), 200, 150, at(0, 70, moon.singer('collie_bard'))),
    centered(ui('17/collie_head'), 220, 250, moon.howlingHead('collie_bard')),
  ]),
  ...onPage('judges', [
    scene('games/stage', judges.stage),
    ...JUDGES.map((i) => centered(ui(`games/judge${i + 1}`), 260, 360, at(0, 120, judges.front(i)))),
    ...JUDGES.map((i) => centered(ui(`games/ears${i + 1}`), 220, 140, at(0, 280, judges.ears(i)))),
    ...judges.JUDGES.map((id, i) =>
      centered(ui(`games/head${i + 1}`), 200, 190, at(0, 14, headWith(id, [], 'happy', 'shout'))),
    ),
    centered(ui('games/back'), 260, 360, at(0, 120, judges.back())),
    centered(ui('games/paws'), 120, 40, judges.paws()),
  ]),
] satisfies Picture[];
