import { RefClass } from '#engine/base/ClassUtils';
import type { Prefab } from '#engine/layout/Prefab';
import { BaseComponent } from '#extension/component/BaseComponent';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { BattleEntityData, BuffData } from '#rules/battle/BattleEntityData';
import { BattleBuffIcon } from './BattleBuffIcon';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleBuffList: BattleBuffList;
  }
}

/** Maximum number of buff icons above a unit. */
const MAX_ICONS = 4;

/** Row with the buffs of a unit. Buffs of the same type share an icon. */
@RefClass
export class BattleBuffList extends BaseComponent {
  cell: Prefab | null = null;
  private readonly icons: BattleBuffIcon[] = [];

  updateList(buffs: BattleEntityData['buffs']): void {
    let iconCount = 0;
    for (let i = 0; i < buffs.length && iconCount < MAX_ICONS; i++) {
      const { config } = buffs[i];
      const isSameType = (buff: BuffData) => buff.config === config;
      if (!config?.icon || buffs.getIndexByFunc(isSameType) < i) continue;
      this.iconAt(iconCount++)?.show(ResPathUtils.getShuzhiPath(config.icon), buffs.filter(isSameType).length);
    }
    for (let i = 0; i < this.icons.length; i++) this.icons[i].node.active = i < iconCount;
  }

  private iconAt(index: number): BattleBuffIcon | undefined {
    const node = this.icons[index] ? undefined : this.cell?.instantiate();
    const icon = node?.getComponent(BattleBuffIcon);
    if (node && icon) {
      this.node.addChild(node);
      this.icons.push(icon);
    }
    return this.icons[index];
  }
}
