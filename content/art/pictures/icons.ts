import { ICONS } from '../icons';
import { centered, type Picture } from '../picture';

export default Object.entries(ICONS).map(([name, drawing]) => ({
  ...centered(`shuzhi/${name}`, 96, 96, drawing),
  page: 'shuzhi/icons',
})) satisfies Picture[];
