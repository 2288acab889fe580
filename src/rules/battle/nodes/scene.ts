import { deed } from '../../tree/deed';

/** What skills do with the one who acts, and with the scene. */

export const playAction = deed<{ Action: string; Loop?: number; Force?: boolean; Mix?: number }>(
  'PlayActionBtNodeVo',
  (board, { Action, Loop = 1, Force = true, Mix = 0 }, source) => {
    if (source > 0) board.playAction(source, Action, Loop, Force, Mix);
  },
);

export const playSound = deed<{ Sound: string }>('PlaySoundBtNodeVo', (board, { Sound }) => board.playSound(Sound));

export const setVisible = deed<{ IsVisible: boolean }>('SetVisibleBtNodeVo', (board, { IsVisible }, source) =>
  board.setEntityVisible(source, IsVisible),
);

export const setOpacity = deed<{ Opacity: number }>('SetOpacityBtNodeVo', (board, { Opacity }, source) =>
  board.setEntityOpatity(source, Opacity),
);

export const setTimeScale = deed<{ Scale: number }>('SetTimeScaleBtNodeVo', (board, { Scale }) =>
  board.setTimeScale(Scale),
);

/** The four numbers of the camera. */
export const shakeCamera = deed<{ Shake: readonly [number, number, number, number] }>(
  'CameraShakeBtNodeVo',
  (board, { Shake }) => board.shakeCamera(...Shake),
);

/** Lifts those who take part out of the others. */
export const focusEntities = deed('FocusEntityVo', (board, _data, source, results) =>
  board.focusEntites([source, ...results.map(({ entityId }) => entityId)]),
);
