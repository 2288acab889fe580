import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { RefClass } from '#engine/base/ClassUtils';
import type { Point } from '#engine/scene/BaseNode';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { HeroModule } from '../hero/HeroModule';
import { HandBookType, ITEM_TYPE_CONFIG } from './categories';
import { FILTER_ALL } from './selectors/IHandBoolSelector';

export enum HandBookEventType {
  /** The player has claimed points. Stars fly from the position `from` to the score. */
  PointsClaimed,
}

interface EventArgs {
  [HandBookEventType.PointsClaimed]: [from: Point];
}

const {
  HeroMenu,
  handBookArtifact,
  handBookEntryRedpoint,
  handBookHero,
  handBookMagic,
  handBookSkin,
  handBookSkin_Hero,
  handBookSkin_Summoner,
} = NoticeType;

/** Updates the red dots of the handbook. The player's items and claimed points are stored in other modules. */
@MVCRegister
@RefClass
export class HandBookModule extends BaseModule<Events<HandBookEventType, EventArgs>> {
  static get Ins(): HandBookModule {
    return singleton(HandBookModule);
  }

  override onEnterGame(): void {
    const { Hero, Artifact, Skin, Magic } = HandBookType;
    this.registerRedDot(handBookHero, Hero);
    this.registerRedDot(handBookArtifact, Artifact, FILTER_ALL, Module.HeroArtifact);
    this.registerRedDot(handBookSkin_Hero, Skin, Entity.EEntityTypeDerma);
    this.registerRedDot(handBookSkin_Summoner, Skin, Entity.EEntityTypeSummonerDerma);
    this.registerRedDot(handBookMagic, Magic, FILTER_ALL, Module.Magical);
    // Lights the red dot of the handbook's entrance when a score reward can be claimed. The rewards' own red dot can't
    // be used, because it has the same id as the red dot of the skins.
    this.addCleanup(
      NoticeMgr.Ins.registerCB(handBookEntryRedpoint, () => HeroModule.Ins.handbook.claimableRewards.length > 0, this),
    );
    NoticeMgr.Ins.setChildType(handBookSkin, [handBookSkin_Hero, handBookSkin_Summoner]);
    NoticeMgr.Ins.setChildType(handBookEntryRedpoint, [handBookHero, handBookArtifact, handBookSkin, handBookMagic]);
    NoticeMgr.Ins.setChildType(HeroMenu, handBookEntryRedpoint);
    for (const { selector } of Object.values(ITEM_TYPE_CONFIG)) {
      for (const [source, event] of selector.changeEvents)
        this.listen(source, event, () => this.runOnNextFrame(this.updateRedDots));
    }
  }

  private registerRedDot(id: number, type: HandBookType, filter = FILTER_ALL, moduleId?: number): void {
    this.addCleanup(
      NoticeMgr.Ins.registerCB(id, () => ITEM_TYPE_CONFIG[type].selector.hasClaimablePoint(filter), this, moduleId),
    );
  }

  private updateRedDots(): void {
    NoticeMgr.Ins.updateNotice([
      ...[handBookEntryRedpoint, handBookHero, handBookArtifact, handBookMagic],
      ...[handBookSkin_Hero, handBookSkin_Summoner],
    ]);
  }
}
