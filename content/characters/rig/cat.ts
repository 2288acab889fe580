import { cape, leftArm, rightArm, roundPaw } from '../draw/body';
import { cat } from '../draw/cat';
import { HATS } from '../draw/hats';
import type { EnemyLook } from '../looks';
import type { BipedDrawings } from './biped';

/** The cat is built like a dog, so it uses the dogs' bones and movements. */
export function catDrawings({ tint, crown }: EnemyLook): BipedDrawings {
  const { fur, ...drawings } = cat(tint);
  return {
    ...drawings,
    armNear: leftArm(fur),
    armFar: rightArm(fur),
    paw: roundPaw(fur),
    hat: crown ? HATS.crown(['', '']) : undefined,
    cape: crown ? cape(['#B04BD8', '#5E2390']) : undefined,
    flashColor: '#E58CFF',
  };
}
