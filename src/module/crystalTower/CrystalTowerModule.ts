import { crystalTargetOf } from '#config/crystalTower';
import type { RewardList } from '#config/schema/entities';
import { CrystalTowerLO } from '#config/tables/challenge';
import { GameMgr } from '#core/game/GameMgr';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { ReportType } from '#core/sdk/ReportType';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { fetchWhenUnlocked } from '#core/unlock/fetchWhenUnlocked';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { CrystalTowerInfo_CrystalTower_S2C as TowerInfo } from '#proxy/CrystalTowerProto';
import { BagModule, BagModuleEventType } from '../bag/BagModule';
import { CrystalMenuState } from '../common/menuStates';
import { CrystalTowerProxy } from './CrystalTowerProxy';

export enum CrystalTowerEventType {
  /** The player's points or number of opened crystals have changed. */
  InfoUpdate = 0,
  /** A box for a kind of crystal was tapped. */
  ClickSmallBox = 1,
  /** Crystals were opened; the event has their contents. */
  Opened = 2,
}

interface EventArgs {
  [CrystalTowerEventType.ClickSmallBox]: [code: number];
  [CrystalTowerEventType.Opened]: [prizes: RewardList, num: number];
}

/** Analytics events for the first opened crystal of each kind, in the order of the kinds. */
const FIRST_OPEN_REPORTS = [ReportType.FirstOpenGreenCrystal, ReportType.FirstOpenBlueCrystal];

/** Number of crystals of a kind that the player has. */
export const countOwnedCrystals = ({ costs }: CrystalTowerLO): number => costs?.entites.get(0)?.hasNum ?? 0;

/** The tower where the player breaks crystals open for rewards. */
@MVCRegister
@RefClass
export class CrystalTowerModule extends BaseModule<Events<CrystalTowerEventType, EventArgs>> {
  static get Ins(): CrystalTowerModule {
    return singleton(CrystalTowerModule);
  }

  private info: TowerInfo | undefined;

  override onEnterGame(): void {
    const { CrystalTower, CrystalMenu } = NoticeType;
    this.addCleanup(NoticeMgr.Ins.registerCB(CrystalTower, this.needsRedDot, this, Module.CrystalTower));
    NoticeMgr.Ins.setChildType(CrystalMenu, CrystalTower);
    this.listen(BagModule.Ins, BagModuleEventType.Update, () => this.runOnNextFrame(this.updateNotice));
    fetchWhenUnlocked(this, Module.CrystalTower, () => CrystalTowerProxy.Ins.GetCrystalTowerInfoRequest());
  }

  override onExitGame(): void {
    this.info = undefined;
  }

  updateInfo(info: TowerInfo): void {
    this.info = info;
    this.updateNotice();
    this.dispatchEvent(CrystalTowerEventType.InfoUpdate);
  }

  get kinds(): readonly CrystalTowerLO[] {
    return CrystalTowerLO.store.getValues();
  }

  get hasCrystals(): boolean {
    return this.kinds.some((kind) => countOwnedCrystals(kind) > 0);
  }

  /** Whether the player has opened a crystal before. */
  get hasOpened(): boolean {
    return this.info?.crystals?.some(({ opened = 0 }) => opened > 0) ?? false;
  }

  /** The next reward for points, the number of points that it costs, and the number of points that the player has. */
  get pointsTarget() {
    const row = crystalTargetOf(this.info?.grade ?? 1);
    const [, , need = 0] = row?.costs?.triples[0] ?? [];
    return { reward: row?.rewards?.get(0), need, points: row?.costs?.entites.get(0)?.hasNum ?? 0 };
  }

  open(code: number, num: number, onEnd: OnEnd): void {
    const { opened } = this.crystalStateOf(code);
    CrystalTowerProxy.Ins.OpenCrystalRequest({ code, num, opened }, [num], GameMgr.Ins.reconnectOnTimeout(onEnd));
  }

  exchange(code: number, num: number): void {
    CrystalTowerProxy.Ins.ExchangeCrystalRequest({ code, num, exchanged: this.crystalStateOf(code).exchanged });
  }

  claimTarget(onEnd: OnEnd): void {
    const grade = this.info?.grade;
    CrystalTowerProxy.Ins.GetCrystalTowerRewardRequest({ grade }, [], GameMgr.Ins.reconnectOnTimeout(onEnd));
  }

  onOpened(prizes: RewardList, num: number): void {
    this.kinds.forEach(({ code }, i) => {
      if (FIRST_OPEN_REPORTS[i] && this.crystalStateOf(code).opened) SDKMgr.Ins.nodeRecord(FIRST_OPEN_REPORTS[i]);
    });
    this.dispatchEvent(CrystalTowerEventType.Opened, prizes, num);
    // Shows the prizes at once if the main screen is closed, because there is no animation to wait for.
    if (!UIMgr.Ins.isOpen(CrystalMenuState.viewName)) this.showPrizes(prizes);
  }

  showPrizes(entityList: RewardList): void {
    if (entityList.length > 0) JumpMgr.Ins.jumpTo('CommonRewardView', { entityList });
  }

  private crystalStateOf(code: number) {
    return this.info?.crystals?.find((crystal) => crystal.code === code) ?? {};
  }

  private needsRedDot(): boolean {
    const { points, need } = this.pointsTarget;
    return this.hasCrystals || (need > 0 && points >= need);
  }

  private updateNotice(): void {
    NoticeMgr.Ins.updateNotice(NoticeType.CrystalTower);
  }
}
