import { FRUITS } from '#rules/games/fruits';
import { at } from '../core';
import * as pups from '../fruitPups';
import { headWithoutParts } from '../heads';
import * as judges from '../judges';
import * as moon from '../moonStage';
import { centeredPicture, type Picture, picture, placeOnPage } from '../picture';
import * as playroom from '../playroomBackground';
import { centeredScene, EXTRA_HEIGHT } from '../tallScene';

const uiPath = (name: string) => `activity/ui/${name}`;

const gameScene = (name: string, draw: (extraHeight: number) => string) => centeredScene(uiPath(name), draw);

const JUDGE_INDEXES = [0, 1, 2] as const;
const VOICE_INDEXES = [0, 1] as const;

export default [
  ...placeOnPage('playroom', [
    gameScene('1017/room', playroom.playroomBackground),
    centeredPicture(uiPath('1017/rug'), 740, 520, playroom.rug()),
    centeredPicture(uiPath('1017/field'), 134, 90, playroom.rugField()),
    ...Array.from({ length: playroom.HIGHLIGHT_COUNT }, (_, set) =>
      centeredPicture(uiPath(`1017/Chess_SuperSet_Bg_${set}`), 134, 90, playroom.highlightedField(set)),
    ),
    ...playroom.TOYS.map((_, i) =>
      centeredPicture(uiPath(`1017/Chess_Light_Item_${i}`), 150, 120, at(-4, 34, playroom.glowingToy(i))),
    ),
    ...playroom.TOYS.map((toy, i) =>
      centeredPicture(uiPath(`1017/Chess_Normal_Item_${i}`), 132, 100, at(-4, 34, toy())),
    ),
    centeredPicture(uiPath('1017/hose'), 28, 60, playroom.hoseSlice(false)),
    centeredPicture(uiPath('1017/hose_fold'), 28, 60, playroom.hoseSlice(true)),
    centeredPicture(uiPath('1017/hose_edge'), 28, 74, playroom.hoseOutline()),
    centeredPicture(uiPath('1017/lump'), 94, 94, playroom.hoseBulge()),
    centeredPicture(uiPath('1017/nozzle'), 148, 100, at(0, 56, playroom.hoseNozzle())),
  ]),
  ...placeOnPage('fruitPups', [
    gameScene('2017/orchard', pups.orchard),
    picture(uiPath('2017/basket'), 720, 964 + EXTRA_HEIGHT / 2, at(0, -316, pups.basket(EXTRA_HEIGHT / 2))),
    picture(uiPath('2017/beam'), 720, 46, at(0, 3, pups.beam())),
    centeredPicture(
      uiPath('2017/keeper'),
      210,
      160,
      at(0, 10, headWithoutParts('retriever_farmer', [], 'happy', 'shout'), 0.92),
    ),
    centeredPicture(uiPath('2017/arms'), 180, 124, at(0, -44, pups.holdingArms())),
    centeredPicture(uiPath('2017/wool'), 624, 30, at(0, -6, pups.heightLimit())),
    centeredPicture(uiPath('2017/pennant_red'), 42, 36, at(0, -14, pups.pennant('#FF6A55'))),
    centeredPicture(uiPath('2017/pennant_white'), 42, 36, at(0, -14, pups.pennant('#FFF6DC'))),
    centeredPicture(uiPath('2017/dots'), 10, 270, at(0, -130, pups.dropLine())),
    ...FRUITS.map(({ name, size }, kind) =>
      centeredPicture(uiPath(`2017/ssy_img_${name}`), size, size, pups.fruitPup(kind, size)),
    ),
    ...pups.PUP_MOODS.map((mood) =>
      centeredPicture(uiPath(`2017/face_${mood}`), 130, 110, at(0, -26, pups.pupFace(mood))),
    ),
  ]),
  ...placeOnPage('moonStage', [
    gameScene('17/clearing', moon.stageBackground),
    centeredPicture(uiPath('17/moonlight'), 800, 800, moon.moonlight()),
    ...JUDGE_INDEXES.map((i) => centeredPicture(uiPath(`17/moon${i + 1}`), 360, 360, moon.moon(i / 3))),
    picture(uiPath('17/runway'), 720, 640 + EXTRA_HEIGHT / 2, at(360, 0, moon.runway(640 + EXTRA_HEIGHT / 2))),
    ...VOICE_INDEXES.map((i) => centeredPicture(uiPath(`17/note${i + 1}`), 122, 122, moon.voiceNote(i))),
    ...VOICE_INDEXES.map((i) => centeredPicture(uiPath(`17/voice${i + 1}`), 240, 240, moon.voiceButton(i))),
    centeredPicture(uiPath('17/ring'), 240, 240, moon.targetRing()),
    centeredPicture(uiPath('17/wave'), 164, 164, moon.hitWave()),
    centeredPicture(uiPath('17/music'), 72, 76, moon.musicNote()),
    centeredPicture(uiPath('17/cloud'), 290, 100, at(0, -8, moon.stageCloud())),
    centeredPicture(uiPath('17/husky'), 200, 150, at(0, 70, moon.headlessSinger('husky_frost'))),
    centeredPicture(uiPath('17/husky_head'), 220, 250, moon.howlingHead('husky_frost')),
    centeredPicture(uiPath('17/collie'), 200, 150, at(0, 70, moon.headlessSinger('collie_bard'))),
    centeredPicture(uiPath('17/collie_head'), 220, 250, moon.howlingHead('collie_bard')),
  ]),
  ...placeOnPage('judges', [
    gameScene('games/stage', judges.stage),
    ...JUDGE_INDEXES.map((i) =>
      centeredPicture(uiPath(`games/judge${i + 1}`), 260, 360, at(0, 120, judges.chairFront(i))),
    ),
    ...JUDGE_INDEXES.map((i) =>
      centeredPicture(uiPath(`games/ears${i + 1}`), 220, 140, at(0, 280, judges.judgeEars(i))),
    ),
    ...judges.JUDGES.map((id, i) =>
      centeredPicture(uiPath(`games/head${i + 1}`), 200, 190, at(0, 14, headWithoutParts(id, [], 'happy', 'shout'))),
    ),
    centeredPicture(uiPath('games/back'), 260, 360, at(0, 120, judges.chairBack())),
    centeredPicture(uiPath('games/paws'), 120, 40, judges.judgePaws()),
  ]),
] satisfies Picture[];
