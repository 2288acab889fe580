import { AvatarLO } from '#config/tables/item';
import { SummonerDermaLO } from '#config/tables/summoner';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { Json } from '#extension/collection/Json';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { UILayerType } from '#extension/view/layers';
import { sumOf } from '../../growth/HeroRuneAttrDetailView';
import type { Costume } from '../../growth/wardrobe/Costume';
import { WardrobePanel } from '../../growth/wardrobe/WardrobePanel';
import { SummonerDermaProxy } from '../SummonerDermaProxy';
import { SummonerModule, SummonerModuleEventType } from '../SummonerModule';
import { SummonerSkinModule, SummonerSkinModuleEventType } from '../SummonerSkinModule';
import { NewSummonerSkinGetView } from './NewSummonerSkinGetView';
import type { SummonerSkinEntry } from './SummonerSkinItem';
import './SummonerSkinItem';

/** The wardrobe of the player's leader. */
@RefClass
export class SummonerSkinSubView extends WardrobePanel {
  override skinName = 'summoner/prefabs/summonerSkinSubView';
  protected override readonly modelNode = 'model';

  override addEvents(): void {
    super.addEvents();
    this.onTap('attrNumNode', this.showSum);
    this.listen(SummonerSkinModule.Ins, SummonerSkinModuleEventType.SkinInfoUpdate, () => this.soon(this.refresh));
    this.listen(SummonerModule.Ins, SummonerModuleEventType.SummonerInfoUpdate, () => this.soon(this.refresh));
  }

  _showNewSkinGetPanel(skinCode: number): void {
    UIMgr.Ins.open(NewSummonerSkinGetView, UILayerType.View, { skinCode });
  }

  protected override listCostumes(): Costume[] {
    return SummonerDermaLO.store
      .getValues()
      .map((row) => ({
        code: row.code,
        color: row.color,
        state: SummonerSkinModule.Ins.getSkinState(row),
        isClassic: row.startDerma === 1,
        costs: Json.parse(row.costs) ?? [],
        attr: Json.parse(row.attr) ?? [],
      }))
      .sort((a, b) => Number(b.isClassic) - Number(a.isClassic));
  }

  protected override entryOf({ code, state, isClassic }: Costume, isChoose: boolean): SummonerSkinEntry {
    return { itemData: SummonerDermaLO.get(code)!, itemState: state, isChoose, isDefault: isClassic };
  }

  protected override modelOf(code: number): string {
    return AvatarLO.get(code)?.model ?? '';
  }

  /** The cards name it. */
  protected override showQuality(): void {
    this.getElm('quality')!.active = false;
  }

  protected override activate(code: number, onEnd: OnEnd): void {
    SummonerDermaProxy.Ins.ActiveDermaRequest({ code }, [() => this._showNewSkinGetPanel(code)], onEnd);
  }

  protected override wear(code: number, onEnd: OnEnd): void {
    SummonerDermaProxy.Ins.WearDermaRequest({ code }, [], onEnd);
  }

  /** What all his skins add, worn or not. */
  private showSum(): void {
    const owned = this.costumes.filter(({ code }) => SummonerSkinModule.Ins.checkSkinHasGet(code));
    JumpMgr.Ins.jumpTo('HeroRuneAttrDetailView', sumOf(owned.map(({ attr }) => attr)));
  }
}
