/*
 * Passes what the server sends about activities on to ActivityModule and keeps no state of its
 * own. Descriptions go to setInfos, the list of running codes goes to removeAllExcept, and the
 * JSON data of single activities goes through storeData. Answers to claims and operations are
 * passed on with the request they belong to, so that listeners can tell which activity was meant.
 */
import { singleton } from '#extension/base/singleton';
import type { CacheArgs } from '#extension/socket/ProtoInfo';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as ActivityProto from '#proxy/ActivityProto';
import { ActivityModule } from './ActivityModule';
import { ActivityModuleEventType, type ActivityRequest } from './ActivityModuleEventType';

type ActivityDataInfo = ActivityProto.ActivityBaseTargetedInfo_Activity_S2C | undefined;

@ProxyRegister
export class ActivityProxy extends proxy(ActivityProto) {
  static get Ins(): ActivityProxy {
    return singleton(ActivityProxy);
  }

  GetActivityListRResponse({ infos }: ActivityProto.GetActivityListR_Activity_S2C): void {
    ActivityModule.Ins.setInfos(infos ?? [], true);
  }

  ActivityListPPush({ activities }: ActivityProto.ActivityListP_Activity_S2C): void {
    // An absent list counts as empty, so no activity is excepted from the removal. An entry
    // without a code counts as code 0.
    ActivityModule.Ins.removeAllExcept([...(activities ?? [])].map(({ code = 0 }) => code));
  }

  ActivityBaseInfoPPush({ infos }: ActivityProto.ActivityBaseInfoP_Activity_S2C): void {
    ActivityModule.Ins.setInfos(infos ?? []);
  }

  GetCommonActivityInfoRResponse({ info }: ActivityProto.GetCommonActivityInfoR_Activity_S2C): void {
    this.storeData(info);
  }

  GetCommonActivityInfoListRResponse({ infos }: ActivityProto.GetCommonActivityInfoListR_Activity_S2C): void {
    for (const info of infos ?? []) this.storeData(info);
  }

  CommonActivityInfoPPush({ info }: ActivityProto.CommonActivityInfoP_Activity_S2C): void {
    this.storeData(info);
  }

  /**
   * The cached arguments are those of the call being answered, so the first one is the request.
   */
  GetCommonRewardRResponse(message: ActivityProto.GetCommonRewardR_Activity_S2C, [request]: CacheArgs): void {
    ActivityModule.Ins.onAnswer(ActivityModuleEventType.ON_REWARD_CB, request as ActivityRequest, message);
  }

  DoCommonOperationRResponse(message: ActivityProto.DoCommonOperationR_Activity_S2C, [request]: CacheArgs): void {
    ActivityModule.Ins.onAnswer(ActivityModuleEventType.ON_OPE_CB, request as ActivityRequest, message);
  }

  /**
   * Ignores absent data and data whose code is absent or 0, so the callers pass on what they get
   * unchecked.
   */
  private storeData(data: ActivityDataInfo): void {
    if (data?.code) ActivityModule.Ins.storeJsonData(data.code, data.info);
  }
}
