/*
 * Picks the module singleton for a boss id; every id other than the server boss's gets the trial
 * boss module.
 */
import type { BossModuleId } from '#config/challenges/bosses';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { ServerBossModule } from './ServerBossModule';
import { TrialBossModule } from './TrialBossModule';

export const bossModuleOf = (id: BossModuleId): TrialBossModule | ServerBossModule =>
  id === Module.ServerBoss ? ServerBossModule.Ins : TrialBossModule.Ins;
