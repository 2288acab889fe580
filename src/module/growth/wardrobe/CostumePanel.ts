import { ListView } from '#component/list/ListView';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { toHeroAttrs } from '#component/widget/HeroAttrItemComponent';
import { AvatarLO } from '#config/tables/item';
import { BasePanel } from '#core/view/BasePanel';
import { COLOR_CONFIG } from '#define/Quality';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { preloadAsset } from '#extension/component/AssetSlot';
import { skeletonSourceOf } from '#extension/component/loadSkeleton';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { HeroDynamicModel } from '../../common/hero/HeroDynamicModel';
import type { Costume } from './Costume';
import { qualityBonePath } from './WardrobeItem';

/** Shows the costumes of a hero or the leader. */
export abstract class CostumePanel<D = unknown> extends BasePanel<D> {
  override isOpaque = true;
  protected costumes: readonly Costume[] = [];
  protected chosenIndex = 0;

  /** Name of the node with the wearer's model. */
  protected abstract readonly modelNode: string;
  /** Returns all costumes in the order in which they are shown. */
  protected abstract listCostumes(): Costume[];
  /** Returns the data for the card of a costume. */
  protected abstract cardDataOf(costume: Costume, isChosen: boolean): unknown;

  /** Nodes with an opening animation: all except the wall, which is visible at once. */
  override get animatedNodes(): readonly Node[] {
    return super.animatedNodes.filter(({ name }) => !name.startsWith('wall'));
  }

  override initRunData(_data: D): void {
    this.resetData();
    this.costumes = this.listCostumes();
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onRowTap('content', (_, index) => this.chooseCostume(index));
  }

  override updateView(_data: D): void {
    this.showCostumes();
  }

  override show(): void {
    for (const name of ['door_left', 'door_right']) {
      const door = this.node(name);
      door.scaleX = 0.1;
      tween(door).to(0.35, { scaleX: 1 }, { easing: 'outBack' }).start();
    }
    this.preloadModels();
  }

  resetData(): void {
    this.chosenIndex = 0;
  }

  /** Updates the view after costumes, their prices or their wearer have changed. */
  protected refreshCostumes(): void {
    this.costumes = this.listCostumes();
    this.showCostumes();
  }

  protected modelOf(code: number): string {
    return AvatarLO.get(code)?.model ?? '';
  }

  /** Shows the details of the chosen costume. */
  protected showCostume(costume: Costume): void {
    this.updateModel(costume);
    this.showQuality(costume);
    this.node('attrBg').active = costume.attr.length > 0;
    this.component('attrList', ListView).dataProvider = toHeroAttrs(costume.attr, '+');
  }

  protected updateModel({ code }: Costume): void {
    this.component(this.modelNode, HeroDynamicModel).model = ResPathUtils.getCharacterPath(this.modelOf(code));
    this.sprite('place').source = ResPathUtils.getShuzhiPath(AvatarLO.get(code)?.dermaPic ?? '');
  }

  protected showQuality({ color }: Costume): void {
    this.sprite('qualityBg').source = qualityBonePath(color);
    this.label('qualityName').string = COLOR_CONFIG[color]?.qualityName ?? '';
  }

  /** Preloads all models, so that each costume shows at the first tap. */
  private preloadModels(): void {
    const { qualityLevel } = this.component(this.modelNode, HeroDynamicModel);
    for (const { code } of this.costumes) {
      const modelSlot = preloadAsset(skeletonSourceOf(qualityLevel), ResPathUtils.getCharacterPath(this.modelOf(code)));
      this.addCleanup(() => modelSlot.clear());
    }
  }

  private chooseCostume(index: number): void {
    this.chosenIndex = index;
    this.showCostumes();
  }

  private showCostumes(): void {
    const { costumes, chosenIndex } = this;
    const costume = costumes[chosenIndex];
    this.component('content', ScrollerListComponent).dataProvider = costumes.map((each) =>
      this.cardDataOf(each, each === costume),
    );
    if (costume) this.showCostume(costume);
    this.showHangers();
  }

  /** Shows empty hangers if there are fewer than four costumes. */
  private showHangers(): void {
    const { length } = this.costumes;
    const hangers = this.node('hangers');
    hangers.active = length < 4;
    hangers.children[0].active = length % 2 === 0;
  }
}
