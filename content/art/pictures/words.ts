/*
 * Draws the large words of results and rewards, the game's logo, and the rays, sparkles and other
 * effects that go with them. The words go through `word`, which derives the canvas from the text,
 * while the other pictures have fixed sizes. The text is part of the picture, so another wording
 * needs a new picture.
 */
import { GAME_TITLE } from '#define/GameTitle';
import { at, rect } from '../core';
import { bigWord, label, SILVER_WORD_COLORS } from '../lettering';
import { crown, ear, ears, hitFlash, ribbon, slashMark, sparkle } from '../marks';
import { RED, TEAL } from '../palette';
import { centeredPicture, type Picture, placeOnPanelsPage } from '../picture';
import { rays } from '../scenery';

const commonPath = (name: string) => `resources/ui/common/${name}`;

/** A large word without dog ears. The ears are pictures of their own, because they pop up later. */
const word = (name: string, text: string, size: number, colors?: typeof SILVER_WORD_COLORS) =>
  centeredPicture(
    commonPath(`word/${name}`),
    text.length * size * 1.1 + size * 0.6,
    size * 1.8,
    bigWord(text, size, colors),
  );

/**
 * The canvas of a word follows its length and size: two characters of size 200 give 2 * 200 * 1.1
 * + 120 = 560 by 360. Words without colours use the default of `bigWord`.
 */
export default [
  word('victory', '胜利', 200),
  word('defeat', '失败', 170, SILVER_WORD_COLORS),
  word('draw', '平局', 170, SILVER_WORD_COLORS),
  word('reward', '恭喜获得', 112),
  word('star_up', '升星', 150),
  word('rank_up', '进阶', 150),
  word('awaken', '觉醒', 150),
  word('stage_clear', '通关', 150),
  word('new_record', '新纪录', 130),
  word('new_feature', '新功能', 130),
  word('achievement', '成就', 130),
  centeredPicture(commonPath('word/ear'), 180, 160, at(-16, 36, ear(), 1.45)),
  ...placeOnPanelsPage([centeredPicture(commonPath('word/crown'), 170, 110, at(0, 24, crown()))]),

  centeredPicture(
    'ext_ui/announcement/gg_img_biaoti',
    400,
    100,
    ribbon(300, 62, RED, '#7A1A12') + at(0, -7, label('好消息', 38, '#FFFBEA', '#6E1710', 4, 0.2)),
  ),
  centeredPicture('login/ui/login/logo/icon_logo_default', 600, 320, at(0, 10, logo())),

  centeredPicture(commonPath('joy/rays'), 1000, 1000, rays(500, 20, '#FFFFFF', 0.42)),
  centeredPicture(commonPath('joy/sparkle'), 44, 44, sparkle(20)),
  centeredPicture(commonPath('joy/burst'), 80, 80, hitFlash(30)),
  centeredPicture(commonPath('joy/slash'), 170, 100, at(0, 14, slashMark())),
  centeredPicture(commonPath('joy/confetti'), 14, 10, rect(-6, -4, 12, 8, 2, '#fff')),
] satisfies Picture[];

/**
 * A function declaration, because the list above calls it before this point is reached. Later
 * shapes cover earlier ones, so the ears come first, behind the title, and the ribbon last.
 * `undefined` keeps the default colours.
 */
function logo() {
  return (
    at(0, -38, ears(300, 1.45)) +
    bigWord(GAME_TITLE, 96, undefined, 3) +
    at(0, 98, ribbon(300, 62, TEAL, '#125B58') + at(0, -7, label('冒险开始', 42, '#FFFBEA', '#0F4A47', 4, 0.3)))
  );
}
