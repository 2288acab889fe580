import { ICONS } from '../icons';
import { centered, onPages, type Picture } from '../picture';

export default onPages(
  'shuzhi/icons',
  36,
  Object.entries(ICONS).map(([name, drawing]) => centered(`shuzhi/${name}`, 96, 96, drawing)),
) satisfies Picture[];
