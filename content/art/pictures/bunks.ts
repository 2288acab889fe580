import { BUNKS } from '#define/Bunks';
import { bedroom, beds, bundle } from '../bunks';
import { centered, onPage, type Picture, stretched, tile } from '../picture';

const own = (name: string) => `resources/ui/common/bunks/${name}`;

export default onPage('bunks', [
  tile(own('beds'), BUNKS.width, BUNKS.height, beds()),
  centered(own('bundle'), 52, 56, bundle()),
  stretched(own('room'), [22, 22, 22, 22], bedroom),
]) satisfies Picture[];
