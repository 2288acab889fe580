import { rect } from '../core';
import { type Picture, tile } from '../picture';

export default [tile('gm/ui/white_rect', 8, 8, rect(0, 0, 8, 8, 0, '#FFFFFF'))] satisfies Picture[];
