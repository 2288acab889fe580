/*
 * Picks the rig that fits a character's look, then lays the character's own actions over those of
 * the rig. An own action replaces one of the same name.
 */
import { bipedFigure } from './rig/biped';
import { catDrawings } from './rig/cat';
import { dogDrawings } from './rig/dog';
import type { Figure } from './rig/figure';
import { softBodyFigure } from './rig/softBody';
import type { Character } from './roster';

export function figureOf(character: Character): Figure {
  const { look, actions } = character;
  const figure = baseFigureOf(character, look);
  return { ...figure, actions: { ...figure.actions, ...actions } };
}

function baseFigureOf(character: Character, look: Character['look']): Figure {
  // This check comes first because it narrows the type: only looks without `breed` go on to `foe`.
  if ('breed' in look) return bipedFigure(dogDrawings(character, look));
  return look.foe === 'cat' ? bipedFigure(catDrawings(look)) : softBodyFigure(look.foe, look);
}
