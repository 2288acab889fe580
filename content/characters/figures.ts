import { bipedFigure } from './rig/biped';
import { catPieces } from './rig/cat';
import { dogPieces } from './rig/dog';
import type { Figure } from './rig/figure';
import { lumpFigure } from './rig/softBody';
import type { Character } from './roster';

export function figureOf(character: Character): Figure {
  const { look, actions } = character;
  const figure = shapeOf(character, look);
  return { ...figure, actions: { ...figure.actions, ...actions } };
}

function shapeOf(character: Character, look: Character['look']): Figure {
  if ('breed' in look) return bipedFigure(dogPieces(character, look));
  return look.foe === 'cat' ? bipedFigure(catPieces(look)) : lumpFigure(look.foe, look);
}
