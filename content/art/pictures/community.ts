import * as club from '../community';
import { at, gradient, ink, path, rect } from '../core';
import { centeredPicture, type Picture, picture, placeOnPage, stretchedPicture } from '../picture';
import { tallScene } from '../tallScene';

const uiPath = (name: string) => `communityWelfare/ui/${name}`;

/** Height of both scenes on the lowest screen. */
const SCENE_HEIGHT = 560;

const drawTab = (colors: readonly [string, string]) => (width: number, height: number) =>
  path(`M0 2H${width - 22}a20 20 0 0 1 20 20V${height - 22}a20 20 0 0 1 -20 20H0Z`, gradient(colors), ink(4));

export default [
  ...placeOnPage('welfare', [
    stretchedPicture(uiPath('auto/sq_btn_xuankuang1'), [4, 26, 26, 26], drawTab(['#FFE98A', '#FDB93A'])),
    stretchedPicture(uiPath('auto/sq_btn_xuankuang2'), [4, 26, 26, 26], drawTab(['#A0613D', '#7A4229'])),
  ]),
  ...placeOnPage('followers', [
    tallScene(uiPath('lawn'), SCENE_HEIGHT, club.lawn()),
    picture(uiPath('grass'), 8, 64, rect(0, 0, 8, 64, 0, gradient(['#58A53E', '#58A53E', '#3C7F34']))),
    ...club.followers().map((dog, i) => centeredPicture(uiPath(`follower${i}`), 260, 290, at(0, 138, dog))),
    picture(uiPath('post'), 76, 232, at(38, 218, club.signpost())),
    ...club.boards().map((board, i) => centeredPicture(uiPath(`board${i}`), 142, 128, board)),
    ...club.qrCodes().map((code, i) => picture(uiPath(`code${i + 1}`), 186, 186, code)),
  ]),
  ...placeOnPage('streamer', [
    tallScene(uiPath('stage'), SCENE_HEIGHT, club.stage()),
    picture(uiPath('boards'), 8, 64, rect(0, 0, 8, 64, 0, gradient(['#5A2E1C', '#5A2E1C', '#42200F']))),
    centeredPicture(uiPath('streamer'), 320, 290, at(0, 134, club.streamer())),
    ...club.instructions().map((step, i) => centeredPicture(uiPath(`step${i}`), 150, 150, step)),
    picture(uiPath('ad'), 560, 350, club.announcement()),
    ...club.audience().map((guest, i) => centeredPicture(uiPath(`watcher${i}`), 240, 360, at(-20, 178, guest))),
  ]),
] satisfies Picture[];
