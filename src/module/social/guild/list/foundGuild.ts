/*
 * Reads the price of a guild from the constants and sends the request that founds one. The request
 * combines the player's plan with default join requirements and a default recruiting text. On
 * success a message appears and the guild's base info is requested.
 */
import type { IEntityDataLoader } from '#config/schema/entities';
import { ConstLO } from '#config/tables/constant';
import { PopMgr } from '#core/tip/PopMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { EntityDataLoader } from '../../../entity/EntityDataLoader';
import { GuildModule } from '../GuildModule';
import { GuildProxy } from '../GuildProxy';

interface Plan {
  readonly name: string;
  readonly notice: string;
  readonly icon: string;
  readonly avatar: string;
}

/**
 * Uses the first price entry alone and turns its type, code and number into a data loader.
 */
export function priceOfGuild(): IEntityDataLoader {
  const [[type, code, num]] = ConstLO.value('CreateGuildCosts') ?? [];
  return EntityDataLoader.Ins.getDataLoader({ type, code, num })!;
}

/** The server says whether the name is free and the price is there. At first the founder chooses who may join. */
export function foundGuild(plan: Plan, onEnd: OnEnd): void {
  const { requestLevel } = UnlockMgr.Ins.checkPass(Module.Guild).ext;
  // The level requirement starts as the requestLevel from the guild module's unlock check, and no
  // strength is asked.
  const requireInfo = { agreeAll: false, requireFightCap: 0, requireLevel: requestLevel };
  const inviteContent = ConstLO.get('GuildDefaultInviteContent')?.constValue ?? '';
  const celebrate = () => {
    PopMgr.Ins.show('创建成功');
    GuildModule.Ins.getGuildBaseInfo();
  };
  GuildProxy.Ins.CreateGuildRequest({ ...plan, requireInfo, inviteContent }, [celebrate], onEnd);
}
