import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { FOOD } from '#config/food';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { BaseView } from '#core/view/BaseView';
import { FORMATION_SIZE } from '#define/Hero';
import { RefClass } from '#engine/base/ClassUtils';
import { engine } from '#engine/frame/Engine';
import type { Node } from '#engine/scene/Node';
import { UIEventType } from '#extension/view/BaseUIMgr';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { ResourseBarComponent } from '../../common/resource/ResourseBarComponent';
import { autoContinue } from '../../growth/autoContinue';
import { SummonerSkinModule, SummonerSkinModuleEventType } from '../../summoner/SummonerSkinModule';
import { EHeroEventType } from '../EHeroEventType';
import { canRankUp, openRankPanel } from '../growHero';
import { HeroModule } from '../HeroModule';
import { watchUpgradeConditions } from '../watchUpgradeConditions';
import { listRosterRows, type RosterRow } from './listRosterRows';

/** Lists the leader and the heroes of the formation, each with its next upgrade. */
@RefClass
export class HeroMainView extends BaseView {
  override readonly skinName = 'hero/prefabs/heroMainView';
  /** Heroes whose next rank was offered automatically, as `uuid+rank` with the current rank. */
  private readonly offeredRanks = new Set<string>();

  override get strengthChangeNode(): Node | null {
    return this.getElm('strength_place');
  }

  /** Makes the rows higher and the figures in the rows larger on tall screens. */
  override init(root: Node, isWindow?: boolean): void {
    super.init(root, isWindow);
    const rowGrowth = Math.min(MAX_ROW_GROWTH, engine.extraHeight / ROW_COUNT);
    for (const name of ['hero_row', 'some_bg']) this.node(name).height += rowGrowth;
    this.node('baseItemNode').scale = 1 + rowGrowth / TILE_WIDTH;
  }

  override addEvents(): void {
    const updateSoon = () => this.runOnNextFrame(this.updateFormationHeroList);
    this.listen(HeroModule.Ins, EHeroEventType.HeroListUpdate, updateSoon);
    this.listen(SummonerSkinModule.Ins, SummonerSkinModuleEventType.SkinInfoUpdate, updateSoon);
    watchUpgradeConditions(this, this.updateFormationHeroList);
    this.onRowTap('content', this.openRowDetails);
    this.listen(UIMgr.Ins, UIEventType.Close, (_, [view]) => {
      if (RANK_SUCCESS_VIEWS.includes(view)) autoContinue(this.root!, () => this.offerNextRank());
    });
    for (const [button, view] of Object.entries(BUTTON_VIEWS)) {
      this.node(button).active = JumpMgr.Ins.hasTarget(view);
      this.onTap(button, () => JumpMgr.Ins.jumpTo(view));
    }
    this.showNotice(NoticeType.Hero_Bag_Entrance, 'heroBtn');
    this.showNotice(NoticeType.Hero_Put_On, 'formationBtn');
    this.showNotice(NoticeType.handBookEntryRedpoint, 'handBookBtn');
  }

  /**
   * Also closes the panels that offer a rank, because one may have opened while the player was changing to another
   * page.
   */
  override onClose(): void {
    for (const panel of RANK_PANELS) UIMgr.Ins.close(panel);
  }

  override updateView(): void {
    this.offeredRanks.clear();
    this.component('resourceBar', ResourseBarComponent).setData({
      data: [
        [...FOOD, true],
        [Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond, true],
      ],
    });
    this.updateFormationHeroList();
  }

  updateFormationHeroList(): void {
    this.component('content', ScrollerListComponent).replaceAll(listRosterRows());
    this.runAfterLayout(this.heroListRenderComplete);
  }

  heroListRenderComplete(): void {
    HeroModule.Ins.dispatchEvent(EHeroEventType.RosterLaidOut);
  }

  /**
   * Offers a new rank for the next hero that can get one. Each rank is offered only once, because the player may have
   * declined it.
   */
  private offerNextRank(): void {
    const rankKeyOf = ({ uuid, sectionLevel = 0 }: Hero) => `${uuid}+${sectionLevel}`;
    const next = HeroModule.Ins.getOnPosHerosInfo().find(
      (hero) => canRankUp(hero) && !this.offeredRanks.has(rankKeyOf(hero)),
    );
    if (!next) return;
    this.offeredRanks.add(rankKeyOf(next));
    openRankPanel(next.uuid);
  }

  private openRowDetails({ heroInfo, isSelf }: RosterRow): void {
    const uuids = HeroModule.Ins.uuidListOnPos.filter(Boolean);
    if (isSelf) JumpMgr.Ins.jumpTo('SummonerMainPanel');
    else if (heroInfo) JumpMgr.Ins.jumpTo('HeroQuickTrainView', { heroUuid: heroInfo.uuid, uuids });
    else JumpMgr.Ins.jumpTo('HeroFormationView');
  }
}

/** Panels that offer a rank. */
const RANK_PANELS = ['HeroUpSectionView', 'SummonerUpSectionPanel'];
/** Views that celebrate a new rank. */
const RANK_SUCCESS_VIEWS = ['HeroUpSectionSuccessView', 'SummonerUpSectionSuccessView'];

/** Number of rows: the leader and the heroes of the formation. */
const ROW_COUNT = FORMATION_SIZE + 1;
/** Maximum number of pixels by which a row and its tile grow on tall screens. */
const MAX_ROW_GROWTH = 36;
/** Width of the tile before it grows. */
const TILE_WIDTH = 190;

/** View that each button opens. A button is hidden if its view doesn't exist. */
const BUTTON_VIEWS = {
  heroBtn: 'HeroBagView',
  formationBtn: 'HeroFormationView',
  handBookBtn: 'HandBookMainView',
} as const;
