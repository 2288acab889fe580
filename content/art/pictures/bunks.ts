import { BUNKS } from '#define/Bunks';
import { bedroom, beds, bundle } from '../bunks';
import { centered, onPage, type Picture, stretched, tile } from '../picture';

const uiPath = (name: string) => `resources/ui/common/bunks/${name}`;

export default onPage('bunks', [
  tile(uiPath('beds'), BUNKS.width, BUNKS.height, beds()),
  centered(uiPath('bundle'), 52, 56, bundle()),
  stretched(uiPath('room'), [22, 22, 22, 22], bedroom),
]) satisfies Picture[];
