import { balancingPup, pupils } from '../circus';
import { at } from '../core';
import { onPage, type Picture, picture } from '../picture';

const own = (name: string, drawing: string) =>
  picture(`resources/ui/common/circus/${name}`, 160, 200, at(80, 140, drawing));

export default onPage('circus', [own('artist', balancingPup()), own('pupils', pupils())]) satisfies Picture[];
