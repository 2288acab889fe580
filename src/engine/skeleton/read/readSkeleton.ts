/*
 * Builds a `Skeleton` from parsed JSON and an atlas. The rig comes first, since skins refer to its
 * bones and slots, and the animations come last, as they are given both the rig and the skins.
 * Invalid fields throw, while missing pictures, path constraints and dark colours only cause a
 * warning.
 */
import { Log } from '../../base/Log';
import type { Animation } from '../pose/Animation';
import { Pose } from '../pose/Pose';
import type { Skeleton } from '../Skeleton';
import { AnimationReader } from './AnimationReader';
import type { Atlas } from './Atlas';
import { Fields } from './Fields';
import { readRig } from './readRig';
import { SkinReader } from './SkinReader';

/**
 * Reads a skeleton. Throws an error that says what is wrong with the file, so a skeleton that was read never fails
 * later.
 */
export function readSkeleton(name: string, json: unknown, atlas: Atlas): Skeleton {
  const root = Fields.of(json, `skeleton ${name}`);
  const rigData = readRig(root);
  const reader = new SkinReader(rigData, atlas);
  const skins = reader.read(root);
  const animations = new Map<string, Animation>();
  for (const fields of root.child('animations').children()) {
    animations.set(fields.name, new AnimationReader(fields, rigData, skins, root.child('events')).read());
  }
  if (reader.missingPaths.size > 0)
    Log.warn(`${root.path} uses pictures that are missing in its atlas:`, ...reader.missingPaths);
  if (root.list('path').length > 0) Log.warn(`${root.path} has path constraints, which are not supported`);
  if (root.list('slots').some((slot) => slot.has('dark'))) {
    Log.warn(`${root.path} has dark colours for slots, which are not supported`);
  }
  // Maps keep the order of insertion, so each bone and slot stands at the position given by its
  // `index`.
  const bones = [...rigData.bones.values()];
  const slots = [...rigData.slots.values()];
  // The drawing order at rest is that of the file: 0, 1, 2 and so on.
  const rest = new Pose(
    bones.length,
    Float32Array.from(rigData.restValues),
    slots.map((slot) => slot.attachment),
    Uint16Array.from(slots, (slot) => slot.index),
  );
  return { bones, slots, skins, constraints: rigData.constraints, animations, restPose: rest };
}
