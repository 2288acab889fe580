import { centered, onPanels, type Picture } from '../picture';
import { pupEar, pupEyes, pupFace, pupPaw } from '../pup';

const own = (name: string) => `resources/ui/common/pup/${name}`;

export default onPanels([
  centered(own('face'), 220, 150, pupFace()),
  centered(own('eyes'), 100, 36, pupEyes()),
  centered(own('ear'), 130, 150, pupEar()),
  centered(own('paw'), 80, 60, pupPaw()),
]) satisfies Picture[];
