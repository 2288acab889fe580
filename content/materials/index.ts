import type { ContentFile } from '../build/StepResult';

/** Effect of each material on sprites and skeletons. */
const SHADER_EFFECTS = {
  // Darkens the sprite instead of making it black, because the content of a cell has to stay visible.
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
