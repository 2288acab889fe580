import * as house from '../chatHouse';
import { at } from '../core';
import { dressed, removePart } from '../heads';
import { centeredPicture, type Picture, picture, placeOnPage, stretchedPicture, tiledPicture } from '../picture';
import { sticker } from '../stickers';
import { hangingScene } from '../tallScene';

const uiPath = (name: string) => `chat/ui/${name}`;

/**
 * Emoji in the order of their numbers. Players' texts store these numbers, so the order must not change; a new emoji
 * has to replace an old one.
 */
const EMOJI =
  'dog-face grinning-face-with-smiling-eyes face-with-tears-of-joy smiling-face-with-heart-eyes smiling-face-with-sunglasses ' +
  'winking-face face-blowing-a-kiss hugging-face star-struck partying-face ' +
  'face-holding-back-tears loudly-crying-face crying-face pleading-face face-screaming-in-fear ' +
  'exploding-head thinking-face face-with-rolling-eyes smirking-face fire ' +
  'sleeping-face yawning-face drooling-face face-savoring-food zany-face ' +
  'squinting-face-with-tongue winking-face-with-tongue nerd-face face-with-monocle cowboy-hat-face ' +
  'shushing-face zipper-mouth-face grimacing-face flushed-face melting-face ' +
  'angry-face pouting-face face-with-steam-from-nose face-with-symbols-on-mouth angry-face-with-horns ' +
  'cold-face hot-face woozy-face face-with-spiral-eyes knocked-out-face ' +
  'face-with-head-bandage sneezing-face face-with-thermometer saluting-face smiling-face-with-halo ' +
  'thumbs-up thumbs-down clapping-hands raising-hands folded-hands ' +
  'waving-hand ok-hand victory-hand flexed-biceps handshake ' +
  'red-heart sparkling-heart broken-heart heart-on-fire two-hearts ' +
  'poodle wolf fox guide-dog paw-prints ' +
  'cat-face smiling-cat-with-heart-eyes crying-cat weary-cat pouting-cat ' +
  'bone meat-on-bone poultry-leg hot-dog hamburger ' +
  'pizza birthday-cake cookie doughnut bubble-tea ' +
  'party-popper wrapped-gift trophy crown gem-stone ' +
  'crossed-swords shield bomb collision high-voltage ' +
  'hundred-points zzz sun full-moon-face rainbow';

const SHUTTER_COLORS = [
  ['#F2785C', '#B93A38'],
  ['#B48CF0', '#6A45B8'],
  ['#8FDC6E', '#3F8F48'],
  ['#FFD35C', '#D98A1E'],
  ['#45C9B8', '#157B74'],
] as const;

/** Pictures of the chat: an apartment house and the emoji. */
export default [
  ...placeOnPage('chat_house', [
    hangingScene(uiPath('street'), 216, house.nightSky(216)),
    picture(uiPath('roof'), 720, 72, house.roof(720, 72)),
    tiledPicture(uiPath('wall'), 720, 540, house.wall(720, 540)),
    centeredPicture(uiPath('light'), 304, 256, house.windowLight()),
    centeredPicture(uiPath('pane'), 136, 120, house.litWindow()),
    ...SHUTTER_COLORS.map(([light, dark], i) =>
      centeredPicture(uiPath(`shutter${i}`), 32, 120, house.shutter(light, dark)),
    ),
    centeredPicture(uiPath('sill'), 158, 22, house.sill()),
    centeredPicture(uiPath('paws'), 104, 32, house.paws()),
    stretchedPicture(uiPath('speech_other'), [44, 46, 26, 30], (w, h) => house.speechBubble(w, h)),
    stretchedPicture(uiPath('speech_self'), [26, 46, 44, 30], (w, h) => house.speechBubble(w, h, true)),
    stretchedPicture(uiPath('ledge'), [4, 12, 4, 12], house.ledge),
    stretchedPicture(uiPath('own_sill'), [4, 20, 4, 12], house.inputSill, [4, 80]),
    centeredPicture(uiPath('loudspeaker'), 56, 56, sticker('loudspeaker', 44)),
    centeredPicture(uiPath('laughing_dog'), 80, 86, house.laughingDog()),
    centeredPicture(uiPath('cat'), 190, 200, at(0, 92, dressed('foe_cat', { weapon: removePart }), [-0.72, 0.72])),
    picture(uiPath('shelf'), 140, 18, house.catShelf(140)),
  ]),
  ...placeOnPage(
    'chat_emoji',
    EMOJI.split(' ').map((name, i) =>
      centeredPicture(
        uiPath(`emoji/bq_icon_expression${String(i + 1).padStart(3, '0')}`),
        64,
        64,
        sticker(name, 54, 2.5),
      ),
    ),
  ),
] satisfies Picture[];
