import * as boxes from '../boxes';
import { portraitCone } from '../cones';
import { at, circle, ellipse, gradient, INK, ink, path, rect, stroke } from '../core';
import { headOf } from '../heads';
import { bowl } from '../marks';
import { type GradientColors, PROGRESS_TRACK_COLOR } from '../palette';
import { centeredPicture, type Picture, picture, placeOnPage, placeOnPanelsPage, stretchedPicture } from '../picture';

const SPEECH_BUBBLE_COLORS: GradientColors = ['#FFFEF8', '#FFF8E4'];

/** Background for the factor by which a reward is multiplied. */
const multiplierBadge = (name: string, colors: GradientColors, edge: string) =>
  centeredPicture(
    `touchGold/ui/common_img_zhekou${name}`,
    88,
    44,
    rect(-41, -19, 82, 38, 13, gradient(colors), { ...ink(4), stroke: edge }),
  );

const skillFrame = (name: string, quality: number) =>
  picture(`resources/ui/skill/jspy_img_jinengk${name}`, 112, 112, boxes.cell(quality, 112), 20);

const skillMark = (name: string, colors: GradientColors) =>
  centeredPicture(`resources/ui/skill/jspy_img_${name}`, 68, 36, rect(-31, -14, 62, 28, 10, gradient(colors), ink(3)));

const coloredRing = (name: string, color: string, width: number) =>
  centeredPicture(
    `resources/ui/common/ring/${name}`,
    220,
    220,
    circle(0, 0, 90, 'none', ink(width + 7)) + circle(0, 0, 90, 'none', stroke(color, width)),
  );

/** Hungry recruit behind an empty bowl. */
const emptyListPicture = () =>
  ellipse(0, 76, 66, 10, INK, { opacity: 0.22 }) + at(0, 8, headOf('corgi_rookie'), 0.86) + at(0, 46, bowl(), 0.62);

export default [
  // Picture for empty lists.
  centeredPicture('resources/ui/common/nothing', 180, 170, emptyListPicture()),
  // Veterinary cone that the loser of a fight wears. It is drawn behind the loser's portrait.
  ...placeOnPage('cone', [centeredPicture('resources/ui/common/cone', 136, 150, portraitCone())]),
  // Speech bubble. The tail is a separate picture that covers the outline of the body, so it can be anywhere.
  stretchedPicture('resources/ui/common/bubble/body', [22, 22, 22, 27], (w, h) =>
    boxes.bar(w, h, 18, SPEECH_BUBBLE_COLORS, 0),
  ),
  centeredPicture(
    'resources/ui/common/bubble/tail',
    44,
    28,
    path('M-18 14L0 -10L18 14', SPEECH_BUBBLE_COLORS[0], ink(3.5)),
  ),
  multiplierBadge('lv', ['#B4E863', '#5FB83A'], '#235C1F'),
  multiplierBadge('lan', ['#8FDCFF', '#3D9BE6'], '#174A85'),
  multiplierBadge('zi', ['#D6A4FF', '#9457E0'], '#4A2089'),
  skillFrame('1', 5),
  skillFrame('2', 2),
  skillFrame('hui', 0),
  skillMark('zbdkhong', ['#FF8A68', '#D83A26']),
  skillMark('zbdkh', ['#8FDCFF', '#3D9BE6']),
  skillMark('zbdkhui', ['#DCD8D2', '#ACA69E']),
  ...placeOnPanelsPage([coloredRing('trough', PROGRESS_TRACK_COLOR, 20), coloredRing('gold', '#FDB93A', 20)]),
] satisfies Picture[];
