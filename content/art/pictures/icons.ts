import { ICONS } from '../icons';
import { centeredPicture, type Picture, splitAcrossPages } from '../picture';

export default splitAcrossPages(
  'shuzhi/icons',
  36,
  Object.entries(ICONS).map(([name, drawing]) => centeredPicture(`shuzhi/${name}`, 96, 96, drawing)),
) satisfies Picture[];
