import { at } from '../core';
import * as digging from '../digging';
import { centered, onPage, type Picture, picture } from '../picture';
import { sticker } from '../stickers';
import { roundIcon } from '../tokens';

/** Height of the scene above the list of levels, and how much is added for tall screens, in pixels. */
const [TOP, MORE] = [540, 340];

const ui = (name: string) => `activity/ui/123/${name}`;

/** Picture of a level. It reaches up to the previous level, so that the shaft has no gaps. */
const level = (path: string, body: string) => picture(path, 720, digging.LEVEL, at(0, 13, body));

export default onPage('warOrder', [
  picture(ui('meadow'), 720, TOP + MORE, at(0, MORE, digging.meadow(TOP, MORE))),
  picture(ui('earth'), 720, 940, digging.earth(TOP - digging.MEADOW, 940)),
  level('activity/ui/5/tgzl_img_lbk1', digging.freeChamber(true)),
  level('activity/ui/5/tgzl_img_lbk2', digging.freeChamber(false)),
  level(ui('rich1'), digging.paidChamber(true)),
  level(ui('rich2'), digging.paidChamber(false)),
  centered('activity/ui/5/ticket', 88, 88, roundIcon('ticket', 'blue')),
  picture(ui('foot'), 720, 150, digging.planks(150)),
  centered(ui('digger'), 150, 148, digging.digger()),
  centered(ui('seal'), 140, 140, digging.seal()),
  centered('activity/ui/94/ui/viptq_img_suo', 56, 56, sticker('locked', 46)),
]) satisfies Picture[];
