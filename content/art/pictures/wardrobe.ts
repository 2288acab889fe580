/*
 * Puts the parts of the wardrobe on separate canvases, so that doors, rail, hangers and cards can
 * be placed one by one. The file names of the bones come from the order of `QUALITIES`: the first
 * entry gives `bone_1`, so reordering that list changes which file has which colours. The keys of
 * `COSTUME_SCENES` become file names too, and all scenes share `SCENE_SIZE`.
 */
import { at, circle } from '../core';
import { COSTUME_SCENES, SCENE_SIZE } from '../costumeScenes';
import { QUALITIES } from '../palette';
import { centeredPicture, type Picture, picture, stretchedPicture } from '../picture';
import {
  bonePlate,
  cardSelectionRing,
  closetDoor,
  clothesHanger,
  clothesRail,
  costumeCard,
  mirrorDoor,
  wardrobeFrame,
} from '../wardrobe';

/**
 * Used for the wardrobe's own parts; the scenes have their paths under `shuzhi/place`.
 */
const uiPath = (name: string) => `hero/ui/wardrobe/${name}`;

/** The wardrobe in which a hero's costume is chosen, and the scenes behind its doors. */
export default [
  picture(uiPath('carcass'), 720, 700, wardrobeFrame()),
  picture(uiPath('door_mirror'), 128, 640, at(124, 50, mirrorDoor())),
  picture(uiPath('door_closet'), 128, 640, at(4, 50, closetDoor())),
  stretchedPicture(uiPath('rail'), [20, 10, 20, 14], (w) => clothesRail(w)),
  centeredPicture(uiPath('hanger'), 40, 64, at(-3, 10, clothesHanger())),
  picture(uiPath('card'), 138, 230, costumeCard(), 6),
  centeredPicture(uiPath('halo'), 124, 124, circle(0, 0, 58, '#FFF7C9', { opacity: 0.36 })),
  picture(uiPath('card_ring'), 146, 238, cardSelectionRing(), 8),
  centeredPicture(uiPath('bone'), 124, 56, bonePlate(['#FFFFFF', '#F1DBB4'])),
  ...QUALITIES.map(({ frame }, i) => centeredPicture(uiPath(`bone_${i + 1}`), 124, 56, bonePlate(frame))),

  ...Object.entries(COSTUME_SCENES).map(([name, draw]) =>
    picture(`shuzhi/place/${name}`, SCENE_SIZE.width, SCENE_SIZE.height, draw()),
  ),
] satisfies Picture[];
