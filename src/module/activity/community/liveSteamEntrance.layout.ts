/*
 * Builds the entrance window of the live streaming welfare: a streamer on a stage, four viewers in
 * front, and a description whose text starts empty.
 */
import { component, frame, label, pinned, sprite, TEXT_COLORS, withComponents } from '#component/kit';
import { ui, welfareWindow } from './communityElements';

/**
 * The anchor lies on the lower edge, so scaling leaves the feet in place.
 */
const breathingSprite = (name: string, at: [number, number], scale: number, seconds: number) =>
  withComponents(
    sprite(name, ui(name), { at, scale, anchor: [0.5, 0] }),
    component('SwayAnimation', { breath: 0.025, seconds }),
  );

/**
 * Odd viewers stand 18 lower, at -68 instead of -50, and their periods run from 1.8 to 2.7
 * seconds, so they don't breathe in step.
 */
const VIEWER_X = [-254, -142, 90, 222];

export default welfareWindow(
  'communityWelfare/prefabs/LiveSteamEntrance',
  '直播福利',
  'boards',
  [
    sprite('stage', ui('stage'), { at: [0, -48], anchor: [0.5, 0] }),
    breathingSprite('streamer', [-38, 144], 0.84, 0.9),
    ...VIEWER_X.map((x, i) => breathingSprite(`watcher${i}`, [x, -50 - 18 * (i % 2)], 0.94, 1.8 + 0.3 * i)),
  ],
  [
    pinned(
      frame('desc', 'pill/cocoa', { size: [330, 50] }, [
        label('lb_desc', '', { style: { size: 25, color: TEXT_COLORS.number } }),
      ]),
      { top: '38%', left: 163 },
    ),
  ],
);
