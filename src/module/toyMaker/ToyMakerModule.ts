import type { RewardList } from '#config/schema/entities';
import { ToyMakerEntryLO, ToyMakerGradeLO } from '#config/tables/toy';
import { GameMgr } from '#core/game/GameMgr';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { fetchWhenUnlocked } from '#core/unlock/fetchWhenUnlocked';
import { ToyMachineType } from '#define/ToyMaker';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { ToyMakerInfo_ToyMaker_S2C as MachineInfo } from '#proxy/ToyMakerProto';
import { BagModule, BagModuleEventType } from '../bag/BagModule';
import { registerTokenExchange } from './countPanel';
import { ToyMakerProxy } from './ToyMakerProxy';

export enum ToyMakerEventType {
  /** The prizes of a grab have arrived. */
  toyMaker,
  /** The server has sent the state of the common machine, and the player has a free grab there. */
  timedEnd,
  /** The state of a machine has changed. */
  infoUpdate,
  /** A machine was started, with a token or for free. */
  grabStart,
  /** The request for a grab has failed. */
  grabFail,
}

interface EventArgs {
  [ToyMakerEventType.toyMaker]: [prizes: RewardList];
  [ToyMakerEventType.grabStart]: [machine: ToyMachineType, isFree: boolean];
}

type MachineEvents = Events<ToyMakerEventType, EventArgs>;

const RED_DOT_NAMES = [
  'toyMakerCommonRedpoint',
  'toyMakerSeniorRedpoint',
  'toyMakerGradeRewardRedpoint',
  'toyMakerGradeRewardRedpoint_new',
] as const;
const RED_DOT_TYPES = RED_DOT_NAMES.map((dot) => NoticeType[dot]);

const canPayForGrab = (machine: ToyMachineType): boolean =>
  ToyMakerEntryLO.get(machine)?.itemCosts?.checkEnough() ?? false;

/** The claw machines. */
@MVCRegister
@RefClass
export class ToyMakerModule extends BaseModule<MachineEvents> {
  static get Ins(): ToyMakerModule {
    return singleton(ToyMakerModule);
  }

  private commonList: MachineInfo[] = [];
  private seniorList: MachineInfo[] = [];
  private isGrabbing = false;
  private freeGrabTimer = 0;

  override onEnterGame(): void {
    this.addCleanup(JumpMgr.Ins.addModuleJumpConfig(Module.ToyMaker, 'ToyMakerView'));
    registerTokenExchange(this);
    for (const dot of RED_DOT_NAMES)
      this.addCleanup(NoticeMgr.Ins.registerCB(NoticeType[dot], this[dot], this, Module.ToyMaker));
    NoticeMgr.Ins.setChildType(NoticeType.LivingRoomMenu, RED_DOT_TYPES);
    this.listen(BagModule.Ins, BagModuleEventType.Update, () => this.runOnNextFrame(this.updateRedPoint));
    this.listen(this, ToyMakerEventType.toyMaker, (_, [prizes]) => {
      // Shows the prizes at once if the machine's view is closed, because there is no animation to wait for.
      if (!UIMgr.Ins.isOpen('ToyMakerView')) this.showPrizes(prizes);
    });
    fetchWhenUnlocked(this, Module.ToyMaker, this.fetch);
  }

  override onExitGame(): void {
    this.commonList = [];
    this.seniorList = [];
    this.isGrabbing = false;
  }

  getCommonInfo(): MachineInfo | undefined {
    return this.commonList[0];
  }

  /** Returns the state of the senior machine; undefined until the server has sent it. */
  getSpecialInfo(): MachineInfo | undefined {
    return this.seniorList[0];
  }

  /** Next grade for which the player gets a reward, and the points that the player has collected for this grade. */
  get grade(): { row: ToyMakerGradeLO | undefined; point: number } {
    const { grade = 0, point = 0 } = this.getCommonInfo() ?? {};
    return { row: ToyMakerGradeLO.get(grade), point };
  }

  setMachineInfos(infos: readonly MachineInfo[] = []): void {
    for (const info of infos) this.updateToyMakerL([info]);
    this.scheduleFreeGrabUpdate();
    this.dispatchEvent(ToyMakerEventType.infoUpdate);
  }

  /** Stores the state of one machine. `list` contains only this state. */
  updateToyMakerL(list: MachineInfo[]): void {
    const [{ code, cTimes = 0 }] = list;
    if (code === ToyMachineType.Common) {
      this.commonList = list;
      if (cTimes > 0) this.dispatchEvent(ToyMakerEventType.timedEnd);
    } else if (code === ToyMachineType.Senior) this.seniorList = list;
    this.updateRedPoint();
  }

  /** Stores the state of one machine and dispatches an event. */
  toyMakerCallBack<K extends ToyMakerEventType>(info: MachineInfo, type: K, ...args: MachineEvents[K]): void {
    if (info.code === ToyMachineType.Common) this.commonList = [info];
    else if (info.code === ToyMachineType.Senior) this.seniorList = [info];
    this.dispatchEvent(type, ...args);
  }

  hasFreeGrab(code: ToyMachineType): boolean {
    return code === ToyMachineType.Common && (this.getCommonInfo()?.cTimes ?? 0) > 0;
  }

  /** Grabs `num` times. The machine's animation starts before the server has answered. */
  grab(code: ToyMachineType, num: number): void {
    if (this.isGrabbing) return;
    this.isGrabbing = true;
    this.dispatchEvent(ToyMakerEventType.grabStart, code, this.hasFreeGrab(code) && num === 1);
    const onEnd = GameMgr.Ins.reconnectOnTimeout((failure) => {
      this.isGrabbing = false;
      if (failure !== undefined) this.dispatchEvent(ToyMakerEventType.grabFail);
    });
    ToyMakerProxy.Ins.GrabToyRequest({ code, num }, [code], onEnd);
  }

  /** Claims the reward of the grade that was reached. */
  claimGradeReward(onEnd: OnEnd): void {
    const { grade } = this.getCommonInfo() ?? {};
    ToyMakerProxy.Ins.GetToyMakerGradeRewardRequest({ grade }, [], GameMgr.Ins.reconnectOnTimeout(onEnd));
  }

  showPrizes(entityList: RewardList): void {
    if (entityList.length > 0) JumpMgr.Ins.jumpTo('CommonRewardView', { entityList });
  }

  toyMakerCommonRedpoint(): boolean | undefined {
    const info = this.getCommonInfo();
    return info && (this.hasFreeGrab(ToyMachineType.Common) || canPayForGrab(ToyMachineType.Common));
  }

  toyMakerSeniorRedpoint(): boolean | undefined {
    return this.getSpecialInfo() && canPayForGrab(ToyMachineType.Senior);
  }

  /** Whether the player has enough points to claim the reward of the next grade. */
  toyMakerGradeRewardRedpoint(): boolean {
    const { row, point } = this.grade;
    return row !== undefined && point >= row.point;
  }

  /** Whether a reward for a second kind of points can be claimed. Always false, because these points aren't in use. */
  toyMakerGradeRewardRedpoint_new(): boolean {
    return false;
  }

  updateRedPoint(): void {
    NoticeMgr.Ins.updateNotice(RED_DOT_TYPES);
  }

  fetch(): void {
    ToyMakerProxy.Ins.GetToyMakerInfoRequest();
  }

  /**
   * Requests the machines' state when the next free grab is due. Waits at least one second, because the server's clock
   * may be slightly behind.
   */
  private scheduleFreeGrabUpdate(): void {
    const { freeDt = 0 } = this.getCommonInfo() ?? {};
    this.stopTimer(this.freeGrabTimer);
    if (freeDt > 0) this.freeGrabTimer = this.runAtServerTime(Math.max(freeDt, GameMgr.Ins.serverTime + 1), this.fetch);
  }
}
