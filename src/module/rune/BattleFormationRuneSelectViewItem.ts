import { RefClass } from '#engine/base/ClassUtils';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { Rune_GameDef_S2C as Rune } from '#proxy/GameDefProto';
import { BattleFormationModule } from '../formation/teams/BattleFormationModule';
import { RuneShowItemComp } from './RuneShowItemComp';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleFormationRuneSelectViewItem: BattleFormationRuneSelectViewItem;
  }
}

/** Row with a rune that a hero could wear in a battle team. */
@RefClass
export class BattleFormationRuneSelectViewItem extends RuneShowItemComp {
  protected override putOn({ uuid = '' }: Rune, onEnd: OnEnd): void {
    this.changeRune(this.data.heroSlot.pos, uuid, onEnd);
  }

  protected override takeOff({ pos = 0 }: Rune, onEnd: OnEnd): void {
    this.changeRune(pos, '', onEnd);
  }

  private changeRune(pos: number, uuid: string, onEnd: OnEnd): void {
    const { teamId, heroUuid } = this.data.heroSlot;
    BattleFormationModule.Ins.changeGear({ teamId, heroUuid, type: Entity.EEntityTypeRune, pos, uuid }, onEnd);
  }
}
