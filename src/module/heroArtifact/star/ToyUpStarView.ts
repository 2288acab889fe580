/*
 * Shows a toy's current and next star with the costs, and requests that star. `showToy` stores the
 * toy and chooses between the section for the next star and the one for the highest star; the
 * getters `row` and `changes` read the stored toy. A tap runs `requestStar`, which keeps a
 * snapshot of the change before it sends the request. When the module reports the star,
 * `onStarRaised` passes that snapshot to the success view, then shows the upgraded toy or closes.
 * Updates of the toy list and of currencies refresh the view in between.
 */
import { BaseItem } from '#component/item/BaseItem';
import { HeroStarComponent } from '#component/item/HeroStarComponent';
import { ListView } from '#component/list/ListView';
import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { SkillItemComponent } from '#component/widget/SkillItemComponent';
import { getNextToy, getToyStarCost } from '#config/growth/gear/toys';
import { toRecord } from '#config/schema/entities';
import { HeroArtifactLO } from '#config/tables/toy';
import { GameMgr } from '#core/game/GameMgr';
import { JumpMgr } from '#core/jump/JumpMgr';
import { BasePanel } from '#core/view/BasePanel';
import { BTN_COLOR } from '#define/Button';
import { RefClass } from '#engine/base/ClassUtils';
import { RequestFailure } from '#extension/socket/ProtoInfo';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { HeroArtifact_GameDef_S2C as Toy } from '#proxy/GameDefProto';
import { EntityDataLoader, EntityGetWayType } from '../../entity/EntityDataLoader';
import { HeroArtifactEventType, HeroArtifactModule } from '../../gear/HeroArtifactModule';
import { HeroArtifactProxy } from '../../gear/HeroArtifactProxy';
import { showRedDot } from '../../growth/showRedDot';
import { watchCurrencies } from '../../growth/watchCurrencies';
import { attrsOf, createAttributeChangeRows, findChangedSkill, skillsOf, type ToyAttribute } from '../toyAttributes';
import { intendedHeroOf } from '../toyDetails';
import './ToyUpStarPropertyComp';
import type { ToyStarChange } from './ToyUpStarSuccessView';

/** Lets the player give a toy its next star. */
@RefClass
export class ToyUpStarView extends BasePanel<{ readonly toyInfo: Toy }> {
  override readonly skinName = 'toyMain/prefabs/view/toyUpStarView';
  /**
   * Empty until `updateView` runs. Its missing code is looked up as 0 in `row`.
   */
  private toy: Toy = {};
  /**
   * The toy and its attribute changes when the star was requested. They are stored, because the toy's new state may
   * arrive before the answer.
   */
  private requestedChange: ToyStarChange | null = null;

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('upStarBtn', this.requestStar);
    this.listen(HeroArtifactModule.Ins, HeroArtifactEventType.ToyUpStar, this.onStarRaised);
    // The refresh waits a frame, so an `onStarRaised` that runs in the same frame finishes first
    // and may already have replaced the toy or closed the view.
    this.listen(HeroArtifactModule.Ins, HeroArtifactEventType.ArtifactListUpdate, () =>
      this.runOnNextFrame(this.refreshToy),
    );
    // A change of currencies affects only the costs and the button, so the rest of the view isn't
    // rebuilt.
    watchCurrencies(this, this.showCosts);
  }

  override updateView({ toyInfo }: { readonly toyInfo: Toy }): void {
    this.showToy(toyInfo);
  }

  private get row(): HeroArtifactLO | undefined {
    return HeroArtifactLO.get(this.toy.code ?? 0);
  }

  /** Attributes that the next star changes, including the exclusive ones. */
  private get changes(): ToyAttribute[] {
    const next = getNextToy(this.toy.code);
    // Base attributes come before the exclusive ones. `row` must exist here, which `showToy`
    // checks before it shows a section. At the highest star `next` is undefined and is passed on
    // as such.
    return (['baseAttr', 'exAttr'] as const).flatMap((column) =>
      createAttributeChangeRows(attrsOf(this.row![column]), next && attrsOf(next[column])),
    );
  }

  private showToy(toy: Toy): void {
    // Must come first, because `row`, `changes` and `showCosts` read the stored toy and would
    // otherwise describe the previous one.
    this.toy = toy;
    const { row } = this;
    if (!row) {
      this.close();
      return;
    }
    const next = getNextToy(row.code);
    this.component('toyItem', BaseItem).data = { type: Entity.EEntityTypeHeroArtifact, code: row.code };
    // Exactly one of `starView` and `maxStarView` is active; the star patches go with the former.
    for (const name of ['patches', 'starView']) this.node(name).active = next !== undefined;
    this.node('maxStarView').active = next === undefined;
    if (next) this.showNext(row, next);
    else this.showMaxStar(row);
  }

  private showNext(row: HeroArtifactLO, next: HeroArtifactLO): void {
    this.component('curStars', HeroStarComponent).setData(row.sectionLevel);
    this.component('upStars', HeroStarComponent).setData(next.sectionLevel);
    this.component('propertyList', ListView).dataProvider = this.changes;
    const intendedHero = intendedHeroOf(row);
    this.node('special').active = intendedHero !== undefined;
    this.label('specialName').string = intendedHero?.name ?? '';
    const skills = findChangedSkill(row, next);
    this.node('skills').active = skills !== null;
    for (const [i, name] of ['curSkill', 'upSkill'].entries()) {
      // Without a changed skill the cells keep their old data, which isn't visible because their
      // parent `skills` is inactive.
      if (skills) this.component(name, SkillItemComponent).setData({ code: skills[i], showSkillType: false });
    }
    this.showCosts();
  }

  private showMaxStar(row: HeroArtifactLO): void {
    this.component('maxStarList', ListView).dataProvider = this.changes;
    // Of several skills only the last one is shown; an empty list gives undefined and hides the
    // node.
    const code = skillsOf(row).at(-1);
    this.node('maxSkillNode').active = code !== undefined;
    if (code) this.component('maxSkill', SkillItemComponent).setData({ code, showSkillType: false });
  }

  /**
   * Shows the costs of the next star. If the star costs copies of the toy, neither the toy itself nor copies that a
   * hero wears can be used.
   */
  private showCosts(): void {
    const costs = getToyStarCost(this.toy.code).map(toRecord);
    // Only costs paid in toys get their own `owned` count. Other costs go to the list unchanged.
    this.component('costList', ListView).dataProvider = costs.map((cost) =>
      cost.type === Entity.EEntityTypeHeroArtifact
        ? { ...cost, owned: HeroArtifactModule.Ins.countCopies(this.toy, cost.code) }
        : cost,
    );
    const canAffordStar = HeroArtifactModule.Ins.isArtifactCanUpStar(this.toy);
    // The grey colour doesn't block taps. `requestStar` checks the costs itself and returns if
    // they can't be paid.
    this.component('upStarBtn', CommonButtonComponent).color = canAffordStar ? BTN_COLOR.YELLOW : BTN_COLOR.GRAY;
    showRedDot(this.node('upStarBtn'), canAffordStar);
  }

  /** Shows the current state of the toy, or closes the view if the toy is gone. */
  private refreshToy(): void {
    // Looks the toy up again by uuid, because the stored object may be older than the module's
    // list.
    const toy = HeroArtifactModule.Ins.getArtifact(this.toy.uuid);
    if (toy) this.showToy(toy);
    else this.close();
  }

  private requestStar(): void {
    const { uuid, code } = this.toy;
    const next = getNextToy(code);
    const costs = HeroArtifactModule.Ins.getStarNeeds(this.toy);
    // Nothing is stored or sent at the highest star or when the check of the costs fails.
    if (!next || !EntityDataLoader.Ins.checkEnough(costs, true, EntityGetWayType.Panel)) return;
    // Must be set before the request goes out: `onStarRaised` ignores the event without it, and
    // `changes` has to be read while `toy` still has its old star.
    this.requestedChange = { toyInfo: this.toy, mainList: this.changes };
    // Closes the view if the request gets no answer. The server may already have given the toy its star, and another
    // tap could pay for a second toy.
    const closeIfUnknown = (failure?: RequestFailure) => {
      // A refusal leaves the view open for another try. A call without a failure does nothing
      // here, since success is handled by `onStarRaised`.
      if (failure && failure !== RequestFailure.Refused) this.close();
    };
    // The callback that unlocks the button also runs `closeIfUnknown`, and the timeout handling
    // wraps both.
    const onEnd = GameMgr.Ins.reconnectOnTimeout(this.lockButton('upStarBtn', closeIfUnknown));
    // The request names the code of the wanted star, not the toy's current code.
    HeroArtifactProxy.Ins.HeroArtifactNewUpStarRequest({ uuid, code: next.code }, [], onEnd);
  }

  private onStarRaised(_event: HeroArtifactEventType, [upgradedToy]: [Toy | undefined]): void {
    const { requestedChange } = this;
    // Accepts only the star that was requested. If the requested toy has code 101 and its next
    // code is 102, an event with 102 passes, while one with 103 is ignored.
    if (!upgradedToy || !requestedChange || getNextToy(requestedChange.toyInfo.code)?.code !== upgradedToy.code) return;
    // Passes the toy from before the star, because the success view derives the new star from it.
    // Passing `upgradedToy` would show one star too many.
    JumpMgr.Ins.jumpTo('ToyUpStarSuccessView', requestedChange);
    // The view stays open only while the toy can be given yet another star.
    if (HeroArtifactModule.Ins.isArtifactCanUpStar(upgradedToy)) this.showToy(upgradedToy);
    else this.close();
  }
}
