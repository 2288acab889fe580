import { CMD_RESULT } from '#define/Client';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { AgentConfig } from '../agent/AgentConfig';
import { GameHooks, type Subscription } from '../agent/GameHooks';
import { PopMgr } from '../tip/PopMgr';
import { H5Sdk } from './H5Sdk';
import { HOST_ACTIONS, type HostCommand } from './PlatformHost';

/**
 * Type of the task that belongs to each counter of the host's game community. `Live` counts the minutes of live
 * streams.
 */
const COMMUNITY_TASKS: Readonly<Record<string, TaskSubType | undefined>> = {
  Time: TaskSubType.ActivityGameCommunitySubscribe,
  Like: TaskSubType.ActivityGameCommunityLike,
  Publish: TaskSubType.ActivityGameCommunityPost,
  Comment: TaskSubType.ActivityGameCommunityComment,
  Live: TaskSubType.LiveStateDuration,
};

interface GameClubMessage extends HostCommand {
  subType?: 'enter' | 'updateData';
  result?: string;
  /** Counters by name, or the host's error. */
  data?: { code?: unknown; msg?: unknown } & Record<string, { key?: number } | undefined>;
}

/** Adapter for hosts that are apps running mini games. */
export class WechatXYXSdk extends H5Sdk {
  constructor() {
    super(globalThis.xyxPlatform);
    this.host.callJsFunc = (name, args) => this.callJS(name, args);
    for (const action of HOST_ACTIONS) {
      const hostMethod = this.host[action];
      if (hostMethod) Object.assign(this, { [action]: hostMethod.bind(this.host) });
    }
  }

  override addShortcut(shortcut: object): void {
    this.host.addShortcut?.(shortcut, () => {});
  }

  override switchAccount(): void {
    PopMgr.Ins.show('小游戏不支持直接切换账号');
  }

  override getDeviceId(): string {
    return '';
  }

  /** Checks for a new version, since the host may have kept the game in the background for days. */
  override onShow(): void {
    super.onShow();
    AgentConfig.Ins.checkJsVer();
  }

  protected override handleCommand(command: HostCommand): void {
    if (command.type === 'requestSubscribeMessage') GameHooks.Ins.subscribe(command.data as Subscription);
    else if (command.type === 'GameClub') this.onGameClubMessage(command);
    else super.handleCommand(command);
  }

  private onGameClubMessage({ subType, result, data = {} }: GameClubMessage): void {
    const isSuccess = result === CMD_RESULT.Success;
    const reason = `${data.code}:${data.msg}`;
    if (subType === 'enter') {
      if (isSuccess) GameHooks.Ins.updateGameClubData([[TaskSubType.ActivityGameCommunitySignIn, 1]]);
      else PopMgr.Ins.show(`打开游戏圈失败, ${reason}`);
    } else if (subType === 'updateData') {
      if (isSuccess) GameHooks.Ins.updateGameClubData(countsOf(data));
      else PopMgr.Ins.show(`游戏圈数据获取失败, ${reason}`);
    }
  }
}

function countsOf(data: Record<string, { key?: number } | undefined>): [TaskSubType, number][] {
  return Object.entries(data).flatMap(([name, value]) => {
    const task = COMMUNITY_TASKS[name];
    return task === undefined ? [] : [[task, Number(value?.key) || 0]];
  });
}
