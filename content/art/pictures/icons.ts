import { ICONS } from '../icons';
import { acrossPages, centered, type Picture } from '../picture';

export default acrossPages(
  'shuzhi/icons',
  36,
  Object.entries(ICONS).map(([name, drawing]) => centered(`shuzhi/${name}`, 96, 96, drawing)),
) satisfies Picture[];
