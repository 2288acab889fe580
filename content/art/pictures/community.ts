import * as club from '../community';
import { at, gradient, ink, path, rect } from '../core';
import { centered, onPage, type Picture, picture, stretched } from '../picture';

const ui = (name: string) => `communityWelfare/ui/${name}`;

/** Extra sky for tall screens. */
const ABOVE = 300;
const SCENE = 560;

const tab = (colors: readonly [string, string]) => (width: number, height: number) =>
  path(`M0 2H${width - 22}a20 20 0 0 1 20 20V${height - 22}a20 20 0 0 1 -20 20H0Z`, gradient(colors), ink(4));

export default [
  ...onPage('welfare', [
    stretched(ui('auto/sq_btn_xuankuang1'), [4, 26, 26, 26], tab(['#FFE98A', '#FDB93A'])),
    stretched(ui('auto/sq_btn_xuankuang2'), [4, 26, 26, 26], tab(['#A0613D', '#7A4229'])),
  ]),
  ...onPage('followers', [
    picture(ui('lawn'), 720, SCENE + ABOVE, at(0, ABOVE, club.lawn(ABOVE))),
    picture(ui('grass'), 8, 64, rect(0, 0, 8, 64, 0, gradient(['#58A53E', '#58A53E', '#3C7F34']))),
    ...club.followers().map((dog, i) => centered(ui(`follower${i}`), 260, 290, at(0, 138, dog))),
    picture(ui('post'), 76, 232, at(38, 218, club.post())),
    ...club.boards().map((board, i) => centered(ui(`board${i}`), 142, 128, board)),
    ...club.codes().map((code, i) => picture(ui(`code${i + 1}`), 186, 186, code)),
  ]),
  ...onPage('streamer', [
    picture(ui('stage'), 720, SCENE + ABOVE, at(0, ABOVE, club.stage(ABOVE))),
    picture(ui('boards'), 8, 64, rect(0, 0, 8, 64, 0, gradient(['#5A2E1C', '#5A2E1C', '#42200F']))),
    centered(ui('streamer'), 320, 290, at(0, 134, club.streamer())),
    ...club.steps().map((step, i) => centered(ui(`step${i}`), 150, 150, step)),
    picture(ui('ad'), 560, 350, club.announcement()),
    ...club.audience().map((guest, i) => centered(ui(`watcher${i}`), 240, 360, at(-20, 178, guest))),
  ]),
] satisfies Picture[];
