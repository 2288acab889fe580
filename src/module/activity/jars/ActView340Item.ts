import type { EntityRecord } from '#config/schema/entities';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';
import { Act340CanType } from '#rules/activities/jars';
import { EntityDataLoader } from '../../entity/EntityDataLoader';

export { Act340CanType };

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView340Item: ActView340Item;
  }
}

export interface JarData {
  /** Code of the content; 0 if the jar is unbroken. */
  readonly rewardCode: number;
  readonly type: Act340CanType;
  /** Content of a broken jar. */
  readonly found?: EntityRecord;
}

const ui = (name: string): string => `activity/ui/340/${name}`;

/** Returns the number that the picture names use for a kind of floor. The deepest kind has number 1. */
const pictureNumber = (type: Act340CanType): number => Act340CanType.HIGH + 1 - type;

/** A jar: unbroken, or broken with a light and its content. */
@RefClass
export class ActView340Item extends BaseComponent {
  icon: GameSprite | null = null;
  eye: GameSprite | null = null;
  light: Node | null = null;
  prize: GameSprite | null = null;
  num: Label | null = null;
  private jar: JarData | null = null;

  get data(): JarData | null {
    return this.jar;
  }

  /** Sets the jar. Its pictures are only updated if its content or the kind of floor has changed. */
  set data(jar: JarData | null) {
    const last = this.jar;
    this.jar = jar;
    if (!jar || (last?.rewardCode === jar.rewardCode && last.type === jar.type)) return;
    const { icon, eye, light, prize, num } = this;
    if (!icon || !eye || !light || !prize || !num) return;
    const { rewardCode, type, found } = jar;
    const isBroken = rewardCode > 0;
    icon.replace(ui(`auto/wsj_icon_${isBroken ? 'sui' : 'guan'}${pictureNumber(type)}`));
    eye.replace(ui(`peep${type}`));
    eye.node.active = false;
    light.active = isBroken;
    const loader = isBroken && found ? EntityDataLoader.Ins.getDataLoader(found) : undefined;
    prize.replace(loader?.icon ?? '');
    num.string = loader ? NumberFormatUtils.formatNumStyle1(loader.num) : '';
  }

  /** Opens or closes the eye of an unbroken jar. */
  setEyeOpen(isOpen: boolean): void {
    if (this.eye) this.eye.node.active = isOpen && this.jar?.rewardCode === 0;
  }
}
