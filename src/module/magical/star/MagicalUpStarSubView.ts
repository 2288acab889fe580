/*
 * Runs the star page of a relic. `updateView` reads the relic and settles on a position, `select`
 * redraws the positions and the comparison, and `showPrice` works out which relics would be spent.
 * The result stays in `price`, which both the select panel and `upStar` start from, so the player
 * pays what the slot shows. A manual choice is kept apart in `chosen` and gives way to the
 * automatic one when it can no longer be paid.
 */
import { BaseItem } from '#component/item/BaseItem';
import { ListView } from '#component/list/ListView';
import { MagicalUtil } from '#config/growth/gear/MagicalUtil';
import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { UILayerType } from '#extension/view/layers';
import type { Magical_GameDef_S2C as Magical } from '#proxy/GameDefProto';
import { nameColor } from '../../common/nameColor';
import { MagicalModule, MagicalModuleEventType } from '../../gear/MagicalModule';
import { MagicalProxy } from '../../gear/MagicalProxy';
import { showRedDot } from '../../growth/showRedDot';
import { MagicalBigItem } from '../MagicalBigItem';
import { entityRecordOf, magicalRowOf, upgradeMaterialsFor } from '../magicalData';
import { SelectedMagical } from '../SelectedMagical';
import { MagicalUpStarAttrItem } from './MagicalUpStarAttrItem';
import { MagicalUpStarEffectView } from './MagicalUpStarEffectView';
import { MagicalUpStarItemSelectPanel } from './MagicalUpStarItemSelectPanel';
import type { StarPositionEntry } from './MagicalUpStarSubViewAttrItem';
import {
  canPay,
  findCheapestStarPrice,
  findNextStarPosition,
  pieceCountOf,
  type StarPrice,
  starCostOf,
  starPositionsOf,
} from './starUpgrades';
import '../MagicalDetailPanelRandomAttrItem';
import './MagicalUpStarSubViewAttrItem';

/** Page that adds stars to the positions of a relic, one after the other. */
@RefClass
export class MagicalUpStarSubView extends BaseView<SelectedMagical> {
  override readonly skinName = 'magical/prefabs/magicalUpStarSubView';
  private selected = new SelectedMagical('');
  private magical: Magical | undefined;
  /** Number of the chosen position, from 1. 0 stands for the next position that gets a star. */
  private pos = 0;
  /** The relic that the player has chosen to spend on the next star; undefined for the automatic choice. */
  private chosen: StarPrice | undefined;
  /**
   * What the slot shows and `upStar` sends. Only `showPrice` sets it, after checking it against
   * the current materials.
   */
  private price: StarPrice = new Map();

  override initRunData(selected: SelectedMagical): void {
    this.selected = selected;
    // Another relic starts at its own next position. This also gets rid of the old choice, because
    // `select` then sees a changed number.
    this.pos = 0;
  }

  override addEvents(): void {
    this.onTap('slot', this.choosePrice);
    this.onTap('btn_upStar', this.upStar);
    this.listen(MagicalModule.Ins, MagicalModuleEventType.MagicalListUpdate, () =>
      this.runOnNextFrame(this.updateView),
    );
  }

  override updateView(): void {
    const { magical } = this.selected;
    if (!magical) return;
    this.magical = magical;
    const { name = '', color = 1 } = magicalRowOf(magical) ?? {};
    const entries = [...(magical.entries ?? [])];
    this.component('bigItem', MagicalBigItem).data = magical;
    this.label('lb_name').string = name;
    this.label('lb_name').color = nameColor(color);
    this.component('entries', ListView).dataProvider = entries;
    this.node('lb_random').active = entries.length === 0;
    // A position that is already selected stays selected when the relics change. With 0 the next
    // one due is taken, then the first of the list if none is due, and 1 if the relic has no
    // positions. The argument is therefore never 0.
    this.select(this.pos || (findNextStarPosition(magical) ?? starPositionsOf(magical)[0])?.pos || 1);
  }

  private get position() {
    // Looked up on each access, so that it belongs to the relic of the last update and not to an
    // older copy.
    return this.magical && starPositionsOf(this.magical).find(({ pos }) => pos === this.pos);
  }

  private select(pos: number): void {
    const { magical } = this;
    if (!magical) return;
    // A choice is made for the cost of one position, so it does not move on to another. Selecting
    // the same position again keeps it.
    if (pos !== this.pos) this.chosen = undefined;
    this.pos = pos;
    const onClickItem = (chosen: number) => this.select(chosen);
    this.component('positions', ListView).dataProvider = starPositionsOf(magical).map((info): StarPositionEntry => {
      const { pos: entryPos = 0, level = 0 } = info;
      // A position at its maximum costs 0 and is not marked as blocked, although it cannot get a
      // star either.
      const isBlocked = starCostOf(info) > 0 && !MagicalUtil.isMagicalCanUpStar(magical, { level });
      return { pos: entryPos, info, actived: level > 0, selected: entryPos === pos, isBlocked, onClickItem };
    });
    const { position } = this;
    if (!position) return;
    this.component('comparison', MagicalUpStarAttrItem).data = position;
    this.showPrice();
  }

  private showPrice(): void {
    const { magical, position, chosen } = this;
    if (!magical || !position) return;
    const neededCount = starCostOf(position);
    const materials = upgradeMaterialsFor(magical);
    // The player's choice counts only while all of it is still there and unlocked. An empty choice
    // passes this test too, so a player who removed every relic sees an empty slot and not the
    // automatic price. At the maximum `neededCount` is 0 and the automatic price is empty.
    const price = chosen && canPay(materials, chosen) ? chosen : findCheapestStarPrice(materials, neededCount);
    this.price = price;
    const count = pieceCountOf(price);
    // The slot has room for one relic, so it shows the first of the price, while the count covers
    // all of them.
    const [uuid] = price.keys();
    const firstMagical = MagicalModule.Ins.getMagical(uuid);
    const isMaxStar = neededCount === 0;
    for (const name of ['slot', 'btn_upStar']) this.node(name).active = !isMaxStar;
    this.node('maxStarTips').active = isMaxStar;
    this.node('cost').active = firstMagical !== undefined;
    this.node('slot_add').active = firstMagical === undefined;
    if (firstMagical) this.component('cost', BaseItem).data = entityRecordOf(firstMagical);
    this.label('lb_count').string = `${count}/${neededCount}`;
    const { level } = position;
    // The dot needs a full price and a position whose turn it is: 2/2 can light it, 1/2 cannot.
    showRedDot(
      this.node('btn_upStar'),
      !isMaxStar && count === neededCount && MagicalUtil.isMagicalCanUpStar(magical, { level }),
    );
  }

  private choosePrice(): void {
    const { magical, position, price } = this;
    if (!magical || !position) return;
    // The choice is not used directly: `showPrice` checks it again, as relics may have gone since
    // it was made.
    const onChoose = (chosen: StarPrice) => {
      this.chosen = chosen;
      this.showPrice();
    };
    UIMgr.Ins.open(MagicalUpStarItemSelectPanel, UILayerType.View, {
      target: magical,
      neededCount: starCostOf(position),
      price,
      onChoose,
    });
  }

  private upStar(): void {
    const { magical, position, price } = this;
    if (!magical || !position) return;
    const { pos = 0, level = 0 } = position;
    // The turn of the position is checked first, so that nobody picks relics for a star that is
    // not possible yet. If pieces are missing, the tap opens the select panel instead of sending a
    // request.
    if (!MagicalUtil.isMagicalCanUpStar(magical, { level })) PopMgr.Ins.showReason('先让其他位置跟上来');
    else if (pieceCountOf(price) < starCostOf(position)) this.choosePrice();
    else {
      const costs = [...price].map(([uuid, num]) => ({ uuid, num }));
      // `level` is the level to reach, not the present one: a position with 2 stars sends 3.
      const message = { uuid: magical.uuid, pos, level: level + 1, costs };
      const onSuccess = this.whileShown(() => {
        UIMgr.Ins.open(MagicalUpStarEffectView, UILayerType.PopTip);
        // 0 stands for the next position that gets a star.
        this.pos = 0;
        // Since 0 differs from every number that `select` gets, the spent choice is dropped even
        // if the same position is next again.
        this.updateView();
      });
      MagicalProxy.Ins.UpStarMagicalRequest(message, [onSuccess], this.lockButton('btn_upStar'));
    }
  }
}
