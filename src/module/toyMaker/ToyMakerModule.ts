import type { RewardList } from '#config/schema/entities';
import { ToyMakerEntryLO, ToyMakerGradeLO } from '#config/tables/toy';
import { GameMgr } from '#core/game/GameMgr';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { fetchWhenOpen } from '#core/unlock/fetchWhenOpen';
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
import { offerExchange } from './exchange';
import { ToyMakerProxy } from './ToyMakerProxy';

export enum ToyMakerEventType {
  /** The prizes of a round are known. */
  toyMaker,
  /** The common machine has free grabs again. */
  timedEnd,
  /** Where the player stands with a machine. */
  infoUpdate,
  /** A machine has been started: with a token, or for free. */
  grabStart,
  /** Nothing comes of it. */
  grabFail,
}

interface Args {
  [ToyMakerEventType.toyMaker]: [prizes: RewardList];
  [ToyMakerEventType.grabStart]: [machine: ToyMachineType, isFree: boolean];
}

type MachineEvents = Events<ToyMakerEventType, Args>;

const DOTS = [
  'toyMakerCommonRedpoint',
  'toyMakerSeniorRedpoint',
  'toyMakerGradeRewardRedpoint',
  'toyMakerGradeRewardRedpoint_new',
] as const;
const DOT_IDS = DOTS.map((dot) => NoticeType[dot]);

const canPay = (machine: ToyMachineType): boolean => ToyMakerEntryLO.get(machine)?.itemCosts?.checkEnough() ?? false;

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
  private freeTimer = 0;

  override onEnterGame(): void {
    this.addCleanup(JumpMgr.Ins.addModuleJumpConfig(Module.ToyMaker, 'ToyMakerView'));
    offerExchange(this);
    for (const dot of DOTS)
      this.addCleanup(NoticeMgr.Ins.registerCB(NoticeType[dot], this[dot], this, Module.ToyMaker));
    NoticeMgr.Ins.setChildType(NoticeType.LivingRoomMenu, DOT_IDS);
    this.listen(BagModule.Ins, BagModuleEventType.Update, () => this.nextFrame(this.updateRedPoint));
    this.listen(this, ToyMakerEventType.toyMaker, (_, [prizes]) => {
      // Where nobody sees the machine, nobody waits for it.
      if (!UIMgr.Ins.isOpen('ToyMakerView')) this.showPrizes(prizes);
    });
    fetchWhenOpen(this, Module.ToyMaker, this.fetch);
  }

  override onExitGame(): void {
    this.commonList = [];
    this.seniorList = [];
    this.isGrabbing = false;
  }

  getCommonInfo(): MachineInfo | undefined {
    return this.commonList[0];
  }

  getSpecialInfo(): MachineInfo | undefined {
    return this.seniorList[0];
  }

  /** The grade of the points track that comes next, and how many points there are for it. */
  get grade(): { row: ToyMakerGradeLO | undefined; point: number } {
    const { grade = 0, point = 0 } = this.getCommonInfo() ?? {};
    return { row: ToyMakerGradeLO.get(grade), point };
  }

  updateInfos(infos: readonly MachineInfo[] = []): void {
    for (const info of infos) this.updateToyMakerL([info]);
    this.awaitFreeGrab();
    this.dispatchEvent(ToyMakerEventType.infoUpdate);
  }

  /** Records of one machine. */
  updateToyMakerL(list: MachineInfo[]): void {
    const [{ code, cTimes = 0 }] = list;
    if (code === ToyMachineType.Common) {
      this.commonList = list;
      if (cTimes > 0) this.dispatchEvent(ToyMakerEventType.timedEnd);
    } else if (code === ToyMachineType.Senior) this.seniorList = list;
    this.updateRedPoint();
  }

  /** Takes the record of one machine, and tells what has happened there. */
  toyMakerCallBack<K extends ToyMakerEventType>(info: MachineInfo, type: K, ...args: MachineEvents[K]): void {
    if (info.code === ToyMachineType.Common) this.commonList = [info];
    else if (info.code === ToyMachineType.Senior) this.seniorList = [info];
    this.dispatchEvent(type, ...args);
  }

  hasFree(code: ToyMachineType): boolean {
    return code === ToyMachineType.Common && (this.getCommonInfo()?.cTimes ?? 0) > 0;
  }

  /** A round: the machine starts before the server knows of it. */
  grab(code: ToyMachineType, num: number): void {
    if (this.isGrabbing) return;
    this.isGrabbing = true;
    this.dispatchEvent(ToyMakerEventType.grabStart, code, this.hasFree(code) && num === 1);
    const onEnd = GameMgr.Ins.untilKnown((failure) => {
      this.isGrabbing = false;
      if (failure !== undefined) this.dispatchEvent(ToyMakerEventType.grabFail);
    });
    ToyMakerProxy.Ins.GrabToyRequest({ code, num }, [code], onEnd);
  }

  /** Takes the reward of the grade that has been reached. */
  claimGrade(onEnd: OnEnd): void {
    const { grade } = this.getCommonInfo() ?? {};
    ToyMakerProxy.Ins.GetToyMakerGradeRewardRequest({ grade }, [], GameMgr.Ins.untilKnown(onEnd));
  }

  showPrizes(entityList: RewardList): void {
    if (entityList.length > 0) JumpMgr.Ins.jumpTo('CommonRewardView', { entityList });
  }

  toyMakerCommonRedpoint(): boolean | undefined {
    const info = this.getCommonInfo();
    return info && (this.hasFree(ToyMachineType.Common) || canPay(ToyMachineType.Common));
  }

  toyMakerSeniorRedpoint(): boolean | undefined {
    return this.getSpecialInfo() && canPay(ToyMachineType.Senior);
  }

  /** A reward of the points track waits. */
  toyMakerGradeRewardRedpoint(): boolean {
    const { row, point } = this.grade;
    return row !== undefined && point >= row.point;
  }

  /** Of a second track, which is closed. */
  toyMakerGradeRewardRedpoint_new(): boolean {
    return false;
  }

  updateRedPoint(): void {
    NoticeMgr.Ins.updateNotice(DOT_IDS);
  }

  fetch(): void {
    ToyMakerProxy.Ins.GetToyMakerInfoRequest();
  }

  /** Only the server gives it away, and its clock may be a little behind. */
  private awaitFreeGrab(): void {
    const { freeDt = 0 } = this.getCommonInfo() ?? {};
    this.stopTimer(this.freeTimer);
    if (freeDt > 0) this.freeTimer = this.at(Math.max(freeDt, GameMgr.Ins.serverTime + 1), this.fetch);
  }
}
