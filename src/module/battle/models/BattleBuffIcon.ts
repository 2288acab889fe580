import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleBuffIcon: BattleBuffIcon;
  }
}

/** Icon of one type of buff, with the number of such buffs. */
@RefClass
export class BattleBuffIcon extends BaseComponent {
  icon: GameSprite | null = null;
  level: Label | null = null;

  show(path: string, count: number): void {
    this.icon?.replace(path);
    if (this.level) this.level.string = count > 1 ? String(count) : '';
  }
}
