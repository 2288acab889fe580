import { at, path } from '../core';
import { centered, onPage, type Picture } from '../picture';
import { sticker } from '../stickers';

/** It flies upwards. */
const rocket = at(0, 0, sticker('rocket', 96, 4), 1, -45);

export default onPage('guild_war', [
  centered('guild_war/ui/rocket', 130, 150, path('M-12 44L0 74L12 44Z', '#FFC23D') + rocket),
]) satisfies Picture[];
