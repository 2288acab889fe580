import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { UILayerType } from '#extension/view/layers';
import { attributeSumOf } from '../../growth/HeroRuneAttrDetailView';
import type { Costume } from '../../growth/wardrobe/Costume';
import { WardrobePanel } from '../../growth/wardrobe/WardrobePanel';
import { SummonerDermaProxy } from '../SummonerDermaProxy';
import { SummonerModule, SummonerModuleEventType } from '../SummonerModule';
import { SummonerSkinModule, SummonerSkinModuleEventType } from '../SummonerSkinModule';
import { createCostumeEntry, getSummonerCostumes } from './getSummonerCostumes';
import { NewSummonerSkinGetView } from './NewSummonerSkinGetView';
import type { SummonerSkinEntry } from './SummonerSkinItem';
import './SummonerSkinItem';

/** Wardrobe with the leader's skins. */
@RefClass
export class SummonerSkinSubView extends WardrobePanel {
  override readonly skinName = 'summoner/prefabs/summonerSkinSubView';
  protected override readonly modelNode = 'model';

  override addEvents(): void {
    super.addEvents();
    this.onTap('attrNumNode', this.showTotalAttributes);
    this.listen(SummonerSkinModule.Ins, SummonerSkinModuleEventType.SkinInfoUpdate, () =>
      this.runOnNextFrame(this.refreshCostumes),
    );
    this.listen(SummonerModule.Ins, SummonerModuleEventType.SummonerInfoUpdate, () =>
      this.runOnNextFrame(this.refreshCostumes),
    );
  }

  _showNewSkinGetPanel(skinCode: number): void {
    UIMgr.Ins.open(NewSummonerSkinGetView, UILayerType.View, { skinCode });
  }

  protected override listCostumes(): Costume[] {
    return getSummonerCostumes();
  }

  protected override cardDataOf(costume: Costume, isChoose: boolean): SummonerSkinEntry {
    return createCostumeEntry(costume, isChoose);
  }

  /** Hides the quality, because the skin cards already show it. */
  protected override showQuality(): void {
    this.node('quality').active = false;
  }

  protected override activateCostume(code: number, onEnd: OnEnd): void {
    SummonerDermaProxy.Ins.ActiveDermaRequest(
      { code },
      [this.whileShown(() => this._showNewSkinGetPanel(code))],
      onEnd,
    );
  }

  protected override wearCostume(code: number, onEnd: OnEnd): void {
    SummonerDermaProxy.Ins.WearDermaRequest({ code }, [], onEnd);
  }

  protected override onCostumesSeen(): void {
    SummonerSkinModule.Ins.dispatchEvent(SummonerSkinModuleEventType.SkinInfoUpdate);
  }

  /** Shows the sum of the attributes of all skins that the player owns, including those that aren't in use. */
  private showTotalAttributes(): void {
    const ownedCostumes = this.costumes.filter(({ code }) => SummonerSkinModule.Ins.checkSkinHasGet(code));
    JumpMgr.Ins.jumpTo('HeroRuneAttrDetailView', attributeSumOf(ownedCostumes.map(({ attr }) => attr)));
  }
}
