import { rect } from '../core';
import { type Picture, tiledPicture } from '../picture';

export default [tiledPicture('gm/ui/white_rect', 8, 8, rect(0, 0, 8, 8, 0, '#FFFFFF'))] satisfies Picture[];
