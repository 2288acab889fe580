import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { JumpMgr } from '#core/jump/JumpMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { ResourseBarComponent } from '../../common/resource/ResourseBarComponent';
import { SummonerSkinModule, SummonerSkinModuleEventType } from '../../summoner/SummonerSkinModule';
import { EHeroEventType } from '../EHeroEventType';
import { followMeans } from '../followMeans';
import { HeroModule } from '../HeroModule';
import { type RosterRow, rosterRows } from './rosterRows';

/** The leader and those who fight for him, each with the next step of growth. */
@RefClass
export class HeroMainView extends BaseView {
  override skinName = 'hero/prefabs/heroMainView';

  override addEvents(): void {
    const redraw = () => this.soon(this.updateFormationHeroList);
    this.listen(HeroModule.Ins, EHeroEventType.HeroListUpdate, redraw);
    this.listen(SummonerSkinModule.Ins, SummonerSkinModuleEventType.SkinInfoUpdate, redraw);
    followMeans(this, this.updateFormationHeroList);
    this.onRowTap('content', this.showMore);
    for (const [button, view] of Object.entries(ENTRANCES)) {
      this.getElm(button)!.active = JumpMgr.Ins.hasTarget(view);
      this.onTap(button, () => JumpMgr.Ins.jumpTo(view));
    }
    this.showNotice(NoticeType.Hero_Bag_Entrance, 'heroBtn');
    this.showNotice(NoticeType.Hero_Put_On, 'formationBtn');
    this.showNotice(NoticeType.handBookEntryRedpoint, 'handBookBtn');
  }

  override updateView(): void {
    this.part('resourceBar', ResourseBarComponent).setData({
      data: [
        [Entity.EEntityTypeMoney, Money.EPropertyTypeGold, true],
        [Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond, true],
      ],
    });
    this.updateFormationHeroList();
  }

  updateFormationHeroList(): void {
    this.part('content', ScrollerListComponent).replaceAll(rosterRows());
    this.afterLayout(this.heroListRenderComplete);
  }

  heroListRenderComplete(): void {
    HeroModule.Ins.dispatchEvent(EHeroEventType.RosterDrawn);
  }

  private showMore({ heroInfo, isSelf }: RosterRow): void {
    const uuids = HeroModule.Ins.uuidListOnPos.filter(Boolean);
    if (isSelf) JumpMgr.Ins.jumpTo('SummonerMainPanel');
    else if (heroInfo) JumpMgr.Ins.jumpTo('HeroQuickTrainView', { heroUuid: heroInfo.uuid, uuids });
    else JumpMgr.Ins.jumpTo('HeroFormationView');
  }
}

/** Where the buttons lead. Those to what is not there are left out. */
const ENTRANCES = {
  heroBtn: 'HeroBagView',
  formationBtn: 'HeroFormationView',
  handBookBtn: 'HandBookMainView',
} as const;
