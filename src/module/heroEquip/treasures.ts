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

/** Who wears a treasure, and where the player looks at it. */
export interface Wearer {
  readonly heroUuid: string;
  readonly teamId?: number;
  /** Of somebody else's hero. */
  readonly otherPlayerHeroCode?: number;
}

/** One of the two slots beside the four pieces: what can be in it belongs to a feature of its own. */
export interface TreasureKind {
  readonly type: Entity;
  readonly moduleId: Module;
  readonly emptyImg: string;
  /** On the button of an empty slot, and in place of a name. */
  readonly invitation: string;
  readonly nothing: string;
  readonly chooser: string;
  /** The same for a battle team. */
  readonly teamChooser: string;
  showDetails(worn: Toy | Magical, wearer: Wearer, opener: Rect): void;
  putDown(uuid: string | undefined, onEnd: OnEnd): void;
  /** There is one to put on. */
  isOffered(heroUuid: string): boolean;
  /** The worn one can be raised. */
  canGrow(heroUuid: string): boolean;
}

/** Offers what could be put on, or says when that will be. */
export function choose({ moduleId, chooser, teamChooser }: TreasureKind, { heroUuid, teamId }: Wearer): void {
  const view = teamId === undefined ? chooser : teamChooser;
  if (UnlockMgr.Ins.checkPass(moduleId, true).allow) JumpMgr.Ins.jumpTo(view, { heroUuid, teamId });
}

export const TOY: TreasureKind = {
  type: Entity.EEntityTypeHeroArtifact,
  moduleId: Module.HeroArtifact,
  emptyImg: 'heroEquip/ui/mainView/toy_icon_07',
  invitation: '玩具选择',
  nothing: '暂无玩具穿戴',
  chooser: 'ToySelectView',
  teamChooser: 'BattleFormationArtifactSelectView',
  showDetails: (toyInfo, { heroUuid: heroUUid, ...wearer }) =>
    JumpMgr.Ins.jumpTo('ToyDetailView', { toyInfo, heroUUid, ...wearer }),
  putDown: (uuid, onEnd) => HeroArtifactProxy.Ins.HeroArtifactPutDownRequest({ uuid }, [], onEnd),
  isOffered: (heroUuid) => HeroEquipModule.Ins.haveArtifactEquip(heroUuid),
  canGrow: (heroUuid) => HeroEquipModule.Ins.isArtifactCanUpStar(heroUuid),
};

export const MAGICAL: TreasureKind = {
  type: Entity.EEntityTypeMagical,
  moduleId: Module.Magical,
  emptyImg: 'heroEquip/ui/mainView/magical_icon_607',
  invitation: '神器选择',
  nothing: '暂无神器穿戴',
  chooser: 'MagicalSelectPanel',
  teamChooser: 'MagicalSelectPanel',
  showDetails(worn, { heroUuid, teamId, otherPlayerHeroCode }, opener) {
    const { uuid: myMagicalUuid, code = 0 } = worn;
    if (otherPlayerHeroCode === undefined) {
      // Beside the battle teams it can be trained there, too: the panel offers that when it isn't told the hero.
      const place = teamId === undefined ? {} : { heroUuid, teamId };
      JumpMgr.Ins.jumpTo('MagicalDetailPanel', { myMagicalUuid, ...place });
    } else {
      const loader = EntityDataLoader.Ins.getDataLoader({ type: MAGICAL.type, code, originData: worn });
      loader?.showDetails(EntityActionType.Detial, opener);
    }
  },
  putDown: (uuid, onEnd) => MagicalProxy.Ins.PutDownMagicalRequest({ uuid }, [], onEnd),
  isOffered: (heroUuid) => HeroEquipModule.Ins.haveMagicalEquip(heroUuid),
  canGrow: (heroUuid) => MagicalModule.Ins.isHeroMagicalHaveRed(heroUuid),
};
