import { balancingPup, pupils } from '../circus';
import { at } from '../core';
import { type Picture, picture, placeOnPage } from '../picture';

const circusPicture = (name: string, drawing: string) =>
  picture(`resources/ui/common/circus/${name}`, 160, 200, at(80, 140, drawing));

export default placeOnPage('circus', [
  circusPicture('artist', balancingPup()),
  circusPicture('pupils', pupils()),
]) satisfies Picture[];
