import type { ContentFile } from '../build/Made';

/** How sprites and skeletons look when a material shows them. */
const LOOKS = {
  // What lies on a cell has to stay visible.
  '2d-black-sprite': 'dark',
  '2d-silhouette-sprite': 'black',
  'black-spine': 'black',
  '2d-gray-sprite': 'grey',
  'gray-spine': 'grey',
};

export const materialFiles = (): ContentFile[] =>
  Object.entries(LOOKS).map(([name, look]) => ({
    path: `resources/materials/${name}.json`,
    data: JSON.stringify({ look }),
  }));
