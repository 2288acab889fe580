import { EntityActionType } from '#component/item/entities';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import type { Rect } from '#engine/scene/BaseNode';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Magical_GameDef_S2C as Magical, HeroArtifact_GameDef_S2C as Toy } from '#proxy/GameDefProto';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { HeroArtifactProxy } from '../gear/HeroArtifactProxy';
import { HeroEquipModule } from '../gear/HeroEquipModule';
import { MagicalModule } from '../gear/MagicalModule';
import { MagicalProxy } from '../gear/MagicalProxy';

/** Hero that wears a toy or relic. `teamId` is the battle team in which the player looks at this hero. */
export interface Wearer {
  readonly heroUuid: string;
  readonly teamId?: number;
  /** Code of the hero, if it belongs to another player. */
  readonly otherPlayerHeroCode?: number;
}

/**
 * Kind of gear that a hero wears besides its four pieces of equipment: toy or relic. Each kind belongs to a separate
 * feature.
 */
export interface TreasureKind {
  readonly type: Entity;
  readonly moduleId: Module;
  readonly emptyImg: string;
  /** Caption of the button on an empty slot. */
  readonly buttonCaption: string;
  /** Text that an empty slot shows instead of the item's name. */
  readonly emptyText: string;
  readonly chooserView: string;
  /**
   * View in which the player chooses a toy or relic for a hero in a battle team. Outside battle teams, `chooserView` is
   * used.
   */
  readonly teamChooserView: string;
  showDetails(worn: Toy | Magical, wearer: Wearer, openerRect: Rect): void;
  putDown(uuid: string | undefined, onEnd: OnEnd): void;
  /** Whether the player has a toy or relic that the hero could put on. */
  hasCandidate(heroUuid: string): boolean;
  /** Whether the toy or relic that the hero wears can be upgraded. */
  canUpgrade(heroUuid: string): boolean;
}

/**
 * Opens the view in which the player chooses a toy or relic for the hero. If the feature is locked, shows when it
 * unlocks.
 */
export function openChooser(
  { moduleId, chooserView, teamChooserView }: TreasureKind,
  { heroUuid, teamId }: Wearer,
): void {
  const view = teamId === undefined ? chooserView : teamChooserView;
  if (UnlockMgr.Ins.checkPass(moduleId, true).allow) JumpMgr.Ins.jumpTo(view, { heroUuid, teamId });
}

export const TOY: TreasureKind = {
  type: Entity.EEntityTypeHeroArtifact,
  moduleId: Module.HeroArtifact,
  emptyImg: 'heroEquip/ui/mainView/toy_icon_07',
  buttonCaption: '玩具选择',
  emptyText: '暂无玩具穿戴',
  chooserView: 'ToySelectView',
  teamChooserView: 'BattleFormationArtifactSelectView',
  showDetails: (toyInfo, { heroUuid: heroUUid, ...wearer }) =>
    JumpMgr.Ins.jumpTo('ToyDetailView', { toyInfo, heroUUid, ...wearer }),
  putDown: (uuid, onEnd) => HeroArtifactProxy.Ins.HeroArtifactPutDownRequest({ uuid }, [], onEnd),
  hasCandidate: (heroUuid) => HeroEquipModule.Ins.haveArtifactEquip(heroUuid),
  canUpgrade: (heroUuid) => HeroEquipModule.Ins.isArtifactCanUpStar(heroUuid),
};

export const MAGICAL: TreasureKind = {
  type: Entity.EEntityTypeMagical,
  moduleId: Module.Magical,
  emptyImg: 'heroEquip/ui/mainView/magical_icon_607',
  buttonCaption: '神器选择',
  emptyText: '暂无神器穿戴',
  chooserView: 'MagicalSelectPanel',
  teamChooserView: 'MagicalSelectPanel',
  showDetails(worn, { heroUuid, teamId, otherPlayerHeroCode }, openerRect) {
    const { uuid: myMagicalUuid, code = 0 } = worn;
    if (otherPlayerHeroCode === undefined) {
      // Hero and battle team for the panel. They are left out outside battle teams, so that the panel also offers to
      // upgrade the relic.
      const teamOptions = teamId === undefined ? {} : { heroUuid, teamId };
      JumpMgr.Ins.jumpTo('MagicalDetailPanel', { myMagicalUuid, ...teamOptions });
    } else {
      const loader = EntityDataLoader.Ins.getDataLoader({ type: MAGICAL.type, code, originData: worn });
      loader?.showDetails(EntityActionType.Detial, openerRect);
    }
  },
  putDown: (uuid, onEnd) => MagicalProxy.Ins.PutDownMagicalRequest({ uuid }, [], onEnd),
  hasCandidate: (heroUuid) => HeroEquipModule.Ins.haveMagicalEquip(heroUuid),
  canUpgrade: (heroUuid) => MagicalModule.Ins.isHeroMagicalHaveRed(heroUuid),
};
