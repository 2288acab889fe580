import type { ListView } from '#component/list/ListView';
import type { HeroAttr } from '#component/widget/HeroAttrItemComponent';
import { HeroEquipUtils } from '#config/growth/gear/HeroEquipUtils';
import type { MathLabel } from '#extension/component/MathLabel';
import type { Equip_GameDef_S2C as Equip } from '#proxy/GameDefProto';
import { AnimatedNumbers } from '../growth/AnimatedNumbers';
import '#component/widget/HeroAttrItemComponent';

const ATTRIBUTE_FORMAT = { valuePrefix: '+' };

/** Shows the level and the attributes of a piece. They count up when the piece is upgraded. */
export class PieceNumbers {
  private piece: Equip = {};
  private readonly numberAnimation = new AnimatedNumbers((numbers) => this.writeNumbers(numbers));

  constructor(
    private readonly attributes: ListView,
    private readonly level?: MathLabel,
  ) {}

  show(piece: Equip): void {
    const previous = this.piece;
    this.piece = piece;
    const { uuid, level = 0 } = piece;
    const numbers = [level, ...HeroEquipUtils.getOwnAttributes(piece).map(([, value]) => value)];
    if (uuid !== previous.uuid) this.numberAnimation.set(numbers);
    else if (level !== previous.level) this.numberAnimation.animateTo(numbers);
  }

  stop(): void {
    this.numberAnimation.stop();
  }

  private writeNumbers([level, ...values]: readonly number[]): void {
    const { attributes } = this;
    if (this.level) this.level.tempValue = level;
    const rows = HeroEquipUtils.getOwnAttributes(this.piece).map(
      ([type], i): HeroAttr => ({ type, value: values[i], ...ATTRIBUTE_FORMAT }),
    );
    if (attributes.dataProvider.length !== rows.length) attributes.dataProvider = rows;
    else for (const [i, row] of rows.entries()) attributes.updateOneItem(i, row);
  }
}
