/*
 * Connects the general wardrobe panel to the skins of one hero. The panel keeps only the hero's
 * uuid and looks the record up whenever it needs it, so each refresh shows the current skin.
 * Buying and wearing go out through HeroDermaProxy; the modules then announce their changes, and
 * the panel rebuilds its cards on the next frame.
 */
import type { HeroDermaLO } from '#config/tables/hero';
import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { UILayerType } from '#extension/view/layers';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { type Costume, CostumeState } from '../../growth/wardrobe/Costume';
import { WardrobePanel } from '../../growth/wardrobe/WardrobePanel';
import { EHeroEventType } from '../EHeroEventType';
import { HeroModule } from '../HeroModule';
import { NewHeroSkinGetPanel } from '../newHero/NewHeroSkinGetPanel';
import { HeroDermaModule, HeroDermaModuleEventType } from './HeroDermaModule';
import { HeroDermaProxy } from './HeroDermaProxy';
import type { HeroSkinEntry } from './HeroSkinPanelItem';
import { listHeroCostumes } from './listHeroCostumes';
import './HeroSkinPanelItem';

export interface SkinWearer {
  readonly heroUuid: string;
}

/** Lets the player choose and buy the skins of a hero. */
@RefClass
export class HeroSkinPanel extends WardrobePanel<SkinWearer> {
  override readonly skinName = 'heroDerma/prefabs/heroSkinPanel';
  protected override readonly modelNode = 'heroDynamicModel';
  private heroUuid = '';

  private get hero(): Hero | undefined {
    return HeroModule.Ins.getHero(this.heroUuid);
  }

  override initRunData(data: SkinWearer): void {
    // The uuid has to be stored before the base class runs, because `hero`, and through it the
    // list of costumes, depends on it.
    this.heroUuid = data.heroUuid;
    super.initRunData(data);
  }

  override addEvents(): void {
    super.addEvents();
    this.listen(HeroDermaModule.Ins, HeroDermaModuleEventType.DermaInfoUpdate, this._onHeroDermaListUpdate);
    this.listen(HeroModule.Ins, EHeroEventType.HeroListUpdate, this._onHeroListUpdate);
  }

  _onHeroDermaListUpdate(): void {
    this.runOnNextFrame(this.refreshCostumes);
  }

  _onHeroListUpdate(): void {
    this.runOnNextFrame(this.refreshCostumes);
  }

  _showNewSkinGetPanel(heroCode: number, avatarCode: number): void {
    UIMgr.Ins.open(NewHeroSkinGetPanel, UILayerType.View, { heroCode, avatarCode });
  }

  protected override listCostumes(): Costume[] {
    // A missing or zero dermaCode means that the hero wears the original appearance, which then
    // gets the state `weared`. With any other code, the original is merely `actived`, since it
    // needs no purchase. Without a hero, the code is undefined and listHeroCostumes looks up hero
    // 0.
    const { code, dermaCode = 0 } = this.hero ?? {};
    const originalState = dermaCode ? CostumeState.actived : CostumeState.weared;
    return listHeroCostumes(code, (skin) => (skin ? costumeStateOf(skin, dermaCode) : originalState));
  }

  protected override cardDataOf(costume: Costume, selected: boolean): HeroSkinEntry {
    return { costume, selected };
  }

  protected override activateCostume(code: number, onEnd: OnEnd): void {
    const { code: heroCode = 0 } = this.hero ?? {};
    // The hero's code is read before the request goes out, so the panel that opens after the
    // purchase shows the hero for whom the skin was bought.
    const showNewSkin = this.whileShown(() => this._showNewSkinGetPanel(heroCode, code));
    HeroDermaProxy.Ins.ActiveDermaRequest({ code }, [showNewSkin], onEnd);
  }

  protected override wearCostume(code: number, onEnd: OnEnd): void {
    HeroDermaProxy.Ins.WearDermaRequest({ heroUuid: this.heroUuid, code }, [], onEnd);
  }

  protected override onCostumesSeen(): void {
    // This panel listens to the same event, so it refreshes itself too, along with other listeners
    // such as followMeans.
    HeroDermaModule.Ins.dispatchEvent(HeroDermaModuleEventType.DermaInfoUpdate);
  }
}

/**
 * The order of the checks matters: a worn skin is usually owned as well and must be reported as
 * worn, and an owned one must not be offered for sale again. Only a skin that is neither worn nor
 * owned is tested for whether it can be bought.
 */
function costumeStateOf(skin: HeroDermaLO, wornCode: number): CostumeState {
  if (skin.code === wornCode) return CostumeState.weared;
  if (HeroDermaModule.Ins.getDermaInfoByCode(skin.code)) return CostumeState.actived;
  return HeroDermaModule.Ins.canBuySkin(skin) ? CostumeState.canActive : CostumeState.unActive;
}
