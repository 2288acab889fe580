import { centeredPicture, type Picture } from '../picture';
import { sticker } from '../stickers';

const ATTRIBUTE_ICONS = {
  attack: 'crossed-swords',
  life: 'red-heart',
  defence: 'shield',
  speed: 'high-voltage',
  hit: 'bullseye',
  dodge: 'dashing-away',
  critical: 'collision',
  critical_damage: 'bomb',
  block: 'stop-sign',
  pierce: 'dagger',
  healing: 'sparkling-heart',
  damage: 'fire',
  protection: 'umbrella',
  control: 'dizzy',
  resistance: 'four-leaf-clover',
};

/** Small icons beside a hero's attributes. */
export default Object.entries(ATTRIBUTE_ICONS).map(([name, icon]) =>
  centeredPicture(`resources/ui/common/attr/${name}`, 44, 44, sticker(icon, 36, 2)),
) satisfies Picture[];
