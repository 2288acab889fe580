import type { ContentFile } from '../build/StepResult';

/** Effect of each material on sprites and skeletons. */
const SHADER_EFFECTS = {
  // Makes the sprite darker instead of black, because the player still has to recognize it.
  '2d-black-sprite': 'dark',
  '2d-silhouette-sprite': 'black',
  'black-spine': 'black',
  '2d-gray-sprite': 'grey',
  'gray-spine': 'grey',
};

export const materialFiles = (): ContentFile[] =>
  Object.entries(SHADER_EFFECTS).map(([name, effect]) => ({
    path: `resources/materials/${name}.json`,
    data: JSON.stringify({ look: effect }),
  }));
