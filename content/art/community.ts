import { figureOf } from '../characters/figures';
import { drawAtRest, type Part } from '../characters/rig/figure';
import { characterOf } from '../characters/roster';
import { at, boxOutline, circle, clip, ellipse, gradient, INK, ink, path, rect, type Stop } from './core';
import { frontRowSpectator } from './frontRow';
import { armOf, dressed, withoutParts } from './heads';
import { label } from './lettering';
import { castle, cloud, flower, glow, grassTuft, pine, scatter, tree } from './scenery';
import { sticker } from './stickers';
import { backdrop } from './tallScene';

// This file draws the community scene: characters that follow each other in a circle.

/** Characters in the circle. One of them is a cat. */
const FOLLOWERS = [
  'summoner_marshal',
  'husky_page',
  'corgi_rookie',
  'foe_cat_ginger',
  'poodle_cocoa',
  'shiba_chef',
  'samoyed_nurse',
  'bulldog_thief',
] as const;

const OMITTED_BONES = /^(weapon|strike|aura|spark|cape)/;

/** Characters in the circle; each holds on to the one in front. Origin: the feet. */
export const followers = (): string[] => FOLLOWERS.map(follower);

function follower(id: string): string {
  const parts = figureOf(characterOf(id)).parts.filter(
    ({ bone, name }) => !OMITTED_BONES.test(bone) && name !== 'shield' && name !== 'pennants',
  );
  const toLaughingPart = (part: Part): Part => {
    const { drawing } = part;
    return typeof drawing === 'string' ? part : { ...part, drawing: drawing.happy ?? drawing.shout ?? drawing };
  };
  const body = drawAtRest(parts.filter(({ bone }) => !bone.startsWith('arm')).map(toLaughingPart));
  return (
    ellipse(0, 2, 56, 11, '#2E5A26', { opacity: 0.3 }) + armOf(id, 'armFar', -42) + body + armOf(id, 'armNear', -96)
  );
}

const SKY: readonly Stop[] = [
  [0, '#3AA9EE'],
  [0.7, '#B6E7FB'],
  [1, '#FFF3CE'],
];

/** Centre of the circle on the lawn. */
const [CENTER_X, CENTER_Y] = [322, 408];

/** Lawn with trees and a castle. */
export const lawn = () =>
  backdrop(320, SKY) +
  scatter(
    [
      [96, 150, 0.62],
      [600, 190, 0.7],
      [480, -30, 0.8],
      [140, -120, 0.9],
    ],
    cloud,
  ) +
  path('M0 286L110 206L200 266L310 186L430 276L560 206L650 260L720 226V330H0Z', gradient(['#B9C9F2', '#D6E6F6'])) +
  at(196, 286, castle(), 0.5) +
  path('M0 296C160 272 300 278 400 284C520 272 640 278 720 288V350H0Z', gradient(['#A5DC96', '#8AD07A'])) +
  scatter(
    [
      [30, 304, 0.6],
      [76, 300, 0.5],
      [560, 296, 0.56],
      [612, 300, 0.7],
      [664, 298, 0.52],
    ],
    () => pine(['#7FCBA0', '#66B48E']),
  ) +
  rect(0, 300, 720, 260, 0, gradient(['#B4E46C', '#86CC50', '#58A53E'])) +
  at(690, 372, tree(), 0.9) +
  ellipse(CENTER_X, CENTER_Y + 6, 312, 122, '#5E9E34', { opacity: 0.4 }) +
  ellipse(CENTER_X, CENTER_Y, 306, 116, gradient(['#F7E6AE', '#E3C27A'])) +
  ellipse(CENTER_X, CENTER_Y + 3, 196, 62, '#C9A45E') +
  ellipse(CENTER_X, CENTER_Y + 6, 194, 59, gradient(['#A9DD63', '#7CC44C'])) +
  scatter(
    [
      [252, 404, 0.8],
      [392, 396, 0.7],
      [16, 520, 1.1],
      [640, 470, 1],
    ],
    () => grassTuft(),
  ) +
  at(284, 430, flower('#FFFFFF'), 1) +
  at(378, 434, flower('#FF9DB0'), 1.1) +
  at(668, 500, flower('#FFD24A'), 1.2);

/** Post in the middle of the circle, for the board that names the page. Origin: the foot. */
export const signpost = () =>
  ellipse(0, 2, 34, 9, '#2E5A26', { opacity: 0.3 }) +
  rect(-9, -210, 18, 214, 8, gradient(['#F7C07A', '#A0602E'], 'right'), ink(4.6));

const BOARD_ICONS = ['speech-balloon', 'megaphone', 'movie-camera', 'spiral-calendar', 'wrapped-gift'] as const;

/** Boards on the post, one for each page. */
export const boards = (): string[] =>
  BOARD_ICONS.map((icon) => {
    const frame = rect(-62, -54, 124, 108, 26, gradient(['#8FEBDD', '#1B7F7A']), ink());
    const paper = rect(-50, -42, 100, 84, 18, gradient(['#FFF6E2', '#FBE0B0']), ink(3.4));
    return at(0, 0, frame + paper + sticker(icon, 62, 2.8), 1, -4);
  });

/**
 * QR codes that contain the names of the game's public account and video account. Each word is a row of 25 dots,
 * written as a number in base 36.
 */
const QR_CODES = [
  'jv2wv a7681 eke3h ekv31 ekz8d a67gh jvfy7 2qkg 8clsv 7awgn j12pn e569u agtmw 2ml57 cenrn 9p53m ex3w3 2hhw jvtqr a670z el249 ejh0w ek8q9 a6vk2 jtlqr',
  'jvp1b a68u9 ekrj1 ekfa5 ej9el a7xvl jvfy7 1q0w 6uzn1 6nmxj g3len 1jps g7hfs 7mx2n b36m9 7u53m jvy7r 261i jvw43 a6x3r ejsaj ekvzk ej39x a6oi8 jtmhf',
];
const QR_SIZE = 25;
const DOT_SIZE = 6;

/** QR codes, 186 wide, including the white margin that scanners need. */
export const qrCodes = (): string[] =>
  QR_CODES.map((code) => {
    const rows = code.split(' ').map((word) => Number.parseInt(word, 36).toString(2).padStart(QR_SIZE, '0'));
    const dots = rows.flatMap((row, y) =>
      [...row].map((bit, x) =>
        bit === '1' ? `M${18 + DOT_SIZE * x} ${18 + DOT_SIZE * y}h${DOT_SIZE}v${DOT_SIZE}h${-DOT_SIZE}Z` : '',
      ),
    );
    return (
      rect(3, 3, 180, 180, 16, '#FFFFFF', ink(4.4)) + path(dots.join(''), INK, { 'shape-rendering': 'crispEdges' })
    );
  });

// The following functions draw the scene for live streams: a streamer, and an audience that films with phones.

const AUDIENCE = [
  ['up', { fur: '#F09A4A', ear: '#FBD9B0' }],
  ['low', { fur: '#F3C873', ear: '#D99B3E' }],
  ['puff', { fur: '#F7B8C4', ear: '#FBC9D2' }],
  ['up', { fur: '#8FA0B8', ear: '#E8EEF6' }],
] as const;

const streamingMarshal = () => dressed('summoner_marshal', withoutParts('shield', 'pennants'), 'happy', 'shout');

/** Streamer. Origin: the feet. */
export const streamer = () => ellipse(0, 2, 70, 13, '#1D1A2E', { opacity: 0.3 }) + streamingMarshal();

/** Spectator from behind, holding up a phone. Origin: middle of the lower edge of the back. */
const spectator = ([kind, colors]: (typeof AUDIENCE)[number]): string => {
  const screen = clip(
    boxOutline(-46, -64, 92, 128, 10),
    rect(-46, -64, 92, 128, 0, gradient(['#FF9CC4', '#FFE3EE'])) + at(0, 88, streamingMarshal(), 0.62),
  );
  const phone =
    rect(-54, -74, 108, 148, 18, gradient(['#FFF6E2', '#DDB577']), ink()) + screen + circle(-30, -48, 6, '#F2583C');
  const arm = path('M40 -74C66 -86 72 -130 66 -196L92 -200C102 -130 96 -70 62 -34Z', colors.fur, ink());
  const grip = ellipse(80, -204, 21, 16, colors.ear, ink(4.4));
  return arm + at(0, -150, frontRowSpectator(kind, colors), 0.8) + at(64, -262, phone, 0.84, 6) + grip;
};

export const audience = (): string[] => AUDIENCE.map(spectator);

/** Open-air stage in the evening. */
export const stage = () =>
  backdrop(600, ['#2C2F6E', '#5A4FA8', '#F08A8A']) +
  at(322, 240, glow(300, '#FFE7A8', 0.9)) +
  rect(-10, 346, 740, 214, 0, gradient(['#A8623A', '#5A2E1C'])) +
  rect(-10, 340, 740, 14, 0, '#D79A6A');

/** Three round pictures for the instructions on the live stream page. */
export const instructions = (): string[] =>
  (
    [
      ['mobile-phone', ['#FF9CC4', '#E8437E']],
      ['video-game', ['#8FDCFF', '#3D9BE6']],
      ['wrapped-gift', ['#FFE98A', '#F7A823']],
    ] as const
  ).map(
    ([icon, colors]) => circle(0, 0, 66, gradient(colors), ink()) + circle(0, 0, 54, '#FFF9EA') + sticker(icon, 78, 3),
  );

/** Poster of the official stream, with a crowd of characters. */
export const announcement = () => {
  const guests = ['husky_page', 'poodle_cocoa', 'corgi_rookie', 'samoyed_nurse'];
  const crowd = guests.map((id, i) =>
    at(
      84 + 130 * i + (i > 1 ? 6 : 0),
      372 + 14 * (i % 2),
      dressed(id, withoutParts('weapon', 'shield'), 'happy', 'shout'),
      0.86,
    ),
  );
  const picture = rect(0, 0, 560, 350, 0, gradient(['#FF9CC4', '#FFE3EE'])) + at(280, 190, glow(260, '#FFFFFF', 0.9));
  const liveBadge = rect(24, 24, 118, 46, 23, gradient(['#F2583C', '#C4301F']), ink(4)) + circle(48, 47, 8, '#FFFFFF');
  return (
    clip(boxOutline(4, 4, 552, 342, 24), picture + crowd.join('') + at(280, 400, streamingMarshal(), 1.16)) +
    rect(4, 4, 552, 342, 24, 'none', ink(6)) +
    liveBadge +
    at(92, 49, label('直播', 26, '#FFFFFF', '#8A1E14', 3.4))
  );
};
