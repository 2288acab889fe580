import type { EntityTriple } from '#config/schema/entities';
import { GashaponEntryLO } from '#config/tables/toy';
import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { GameMgr } from '#core/game/GameMgr';
import { GameDataOrder, onGameData } from '#core/game/gameData';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { ReportType } from '#core/sdk/ReportType';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { GashaponConfig } from '#define/GashaConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Catch_Gashapon_S2C as Catch, UserGashaponInfo_Gashapon_S2C as PoolInfo } from '#proxy/GashaponProto';
import { BagModule, BagModuleEventType } from '../bag/BagModule';
import { setResourceSource } from '../common/resource/ResourceBarConfig';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { openItemSource } from '../entity/openItemSource';
import { PlayerModule } from '../player/PlayerModule';
import { PlayerModuleEventType } from '../player/PlayerModuleEventType';
import { type CatchResult, toCatchResults } from './catchResults';
import { GashaponProxy } from './GashaponProxy';
import { showNewHeroes } from './showNewHeroes';

export enum EGashaEventType {
  /** The player's data about a recruitment pool has changed. */
  InfoUpdate,
  /** A draw was requested. */
  DrawStart,
  /** The results of a draw have arrived. */
  Drawn,
  /** A draw has failed. */
  DrawFail,
  /** The player has turned skipping of the animation on or off. */
  SkipChange,
}

interface EventArgs {
  [EGashaEventType.Drawn]: [catches: readonly CatchResult[]];
}

interface DrawResult {
  readonly catches: readonly CatchResult[];
  /** Whether the animation that shows the results is over. */
  effectPlayDone: boolean;
}

const SKIP_KEY = 'GashaponMainView';
const MAIN_VIEW = 'GashaponMainView';
const { High } = GashaponConfig;
const RED_DOTS = [NoticeType.gashapon1, NoticeType.gashapon10];

const costsOf = (code: number) => GashaponEntryLO.get(code)?.itemCosts;

/** Price of a draw; undefined if it has none. */
export const priceOf = (code: number): EntityTriple | undefined => costsOf(code)?.triples[0];

/** State and requests of the recruitment of heroes. */
@MVCRegister
@RefClass
export class GashaponModule extends BaseModule<Events<EGashaEventType, EventArgs>> {
  static get Ins(): GashaponModule {
    return singleton(GashaponModule);
  }

  /** The last draw, until the player has closed its result. */
  temData: DrawResult | null = null;
  private readonly infos = new Map<number, PoolInfo>();
  private isDrawing = false;

  override onEnterGame(): void {
    this.addCleanup(JumpMgr.Ins.addModuleJumpConfig(Module.HeroGaCha, MAIN_VIEW));
    this.addCleanup(NoticeMgr.Ins.registerCB(NoticeType.gashapon1, this.gashapon1Redpoint, this, Module.HeroGaCha));
    this.addCleanup(NoticeMgr.Ins.registerCB(NoticeType.gashapon10, this.gashapon10Redpoint, this, Module.HeroGaCha));
    NoticeMgr.Ins.setChildType(NoticeType.gashapon, RED_DOTS);
    this.listen(BagModule.Ins, BagModuleEventType.Update, () => this.runOnNextFrame(this.updateRedPoint));
    // The player gets a free draw each day, so the data is requested again on a new day.
    this.listen(PlayerModule.Ins, PlayerModuleEventType.OnNewDayPush, () => GashaponProxy.Ins.GetGashaponInfoRequest());
    this.registerTicketSource();
  }

  override onExitGame(): void {
    this.infos.clear();
    this.temData = null;
    this.isDrawing = false;
  }

  updateInfo(info: PoolInfo): void {
    this.infos.set(info.type ?? 0, info);
    this.updateRedPoint();
    this.dispatchEvent(EGashaEventType.InfoUpdate);
  }

  getInfoByType(type: number): PoolInfo | undefined {
    return this.infos.get(type);
  }

  hasFree(code: number): boolean {
    return code === High.Once && (this.getInfoByType(High.Type)?.freeTimes ?? 0) > 0;
  }

  gashapon1Redpoint(): boolean {
    return this.hasFree(High.Once) || (costsOf(High.Once)?.checkEnough(false) ?? false);
  }

  gashapon10Redpoint(): boolean {
    return costsOf(High.Ten)?.checkEnough(false) ?? false;
  }

  hasResultNotShow(): boolean {
    return this.temData?.effectPlayDone ?? false;
  }

  /** Whether the animation of draws is skipped. */
  get isSkipping(): boolean {
    return UserCacheMgr.Ins.getData<boolean>(SKIP_KEY) === true;
  }
  set isSkipping(on: boolean) {
    UserCacheMgr.Ins.saveBaseTypeData(SKIP_KEY, on);
    this.dispatchEvent(EGashaEventType.SkipChange);
  }

  /**
   * Draws heroes, once or ten times depending on the table row `code`. If the player can't pay, shows where to get the
   * missing items.
   */
  draw(code: number): void {
    if (this.isDrawing) return;
    if (!this.hasFree(code) && !costsOf(code)?.checkEnough()) {
      this.showSources(code);
      return;
    }
    this.isDrawing = true;
    this.dispatchEvent(EGashaEventType.DrawStart);
    const onEnd = GameMgr.Ins.reconnectOnTimeout((failure) => {
      this.isDrawing = false;
      if (failure !== undefined) this.dispatchEvent(EGashaEventType.DrawFail);
    });
    GashaponProxy.Ins.DrawRequest({ code, draws: this.getInfoByType(High.Type)?.draws }, [], onEnd);
  }

  /** Opens the view for buying the item that a draw costs. If no shop sells the item, shows where to get it. */
  showSources(code: number): void {
    const [type, itemCode, num] = priceOf(code) ?? [0, 0, 0];
    const loader = EntityDataLoader.Ins.getDataLoader({ type, code: itemCode, num });
    if (loader) openItemSource(loader);
  }

  onDrawn(catches: Iterable<Catch>): void {
    const results = toCatchResults(catches);
    if (results.length === 0) {
      // An answer without catches means that the draw was requested twice.
      this.dispatchEvent(EGashaEventType.DrawFail);
      return;
    }
    SDKMgr.Ins.nodeRecord(ReportType.FirstGashaponSucc);
    this.temData = { catches: results, effectPlayDone: false };
    this.dispatchEvent(EGashaEventType.Drawn, results);
    // If the player has left the recruitment screen, shows the catches without the animation.
    if (!UIMgr.Ins.isOpen(MAIN_VIEW)) showNewHeroes(this, results, () => this.showResult());
  }

  showResult(): void {
    if (!this.temData) return;
    this.temData.effectPlayDone = true;
    UIMgr.Ins.openByName('GashaponResultView', UILayerType.View);
  }

  private updateRedPoint(): void {
    NoticeMgr.Ins.updateNotice(RED_DOTS);
  }

  /**
   * Registers where the player gets more recruitment tickets. Resource bars that show the tickets then have a button
   * for getting more.
   */
  private registerTicketSource(): void {
    const price = priceOf(High.Once);
    if (price) this.addCleanup(setResourceSource(price, () => this.showSources(High.Once)));
  }
}

onGameData(GameDataOrder.Gashapon, ({ userGashaponInfos }) => {
  for (const info of userGashaponInfos?.infos ?? []) GashaponModule.Ins.updateInfo(info);
});
