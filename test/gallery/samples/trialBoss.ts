import { List } from '#extension/collection/List';
import { BattleModule } from '#module/battle/BattleModule';
import { GuildModule } from '#module/social/guild/GuildModule';
import { RankModule } from '#module/social/rank/RankModule';
import { bossModuleOf } from '#module/trialBoss/bossModules';
import { ServerBossModule } from '#module/trialBoss/ServerBossModule';
import { TrialBossModule } from '#module/trialBoss/TrialBossModule';
import { EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { EGuildPositionType_Guild_Enum as Position } from '#proxy/GuildProto';
import { createSampleHeroes } from '../sampleHeroes';
import type { Samples } from '../views';
import { createSampleFight, playSampleFight } from './battle';

const DAMAGE = 1_386_200;

/** Sets up the bosses for a player who has damaged each of them. */
function setUpBosses(): void {
  createSampleHeroes();
  GuildModule.Ins.setPlayerGuildData({ playerGuild: { position: Position.EGuildPositionTypeOridinary } });
  TrialBossModule.Ins.updateInfo({ maxHurt: DAMAGE });
  Object.assign(ServerBossModule.Ins, { bossInfo: { code: 1 }, guildInfo: { warId: 1 } });
  ServerBossModule.Ins.updateInfo({ times: 0, buyTimes: 1, maxHurt: DAMAGE * 2 });
  RankModule.Ins.getRankList = (_type, _subType, _cacheTime, callback) => callback?.({ selfRank: { rank: 9 } });
}

const clientReward = {
  items: new List(
    { type: 3, code: 30000206, num: 3 },
    { type: 3, code: 30000104, num: 5 },
    { type: 3, code: 30000103, num: 4 },
  ),
};

/** Sets up a finished fight against the boss of the day. */
function setUpFinishedFight(isNewRecord: boolean) {
  setUpBosses();
  const module = bossModuleOf(Module.TrialBoss);
  BattleModule.Ins.removeBattle('trial');
  const record = createSampleFight('trial', {
    battleType: Type.EBattleTypeTrialBoss,
    enemies: ['boss_vacuum'],
    clientReward,
  });
  Object.assign(record, { hurt: DAMAGE });
  Object.assign(module, { battleUuid: 'trial', achieveNum: 3, isNewRecord });
  // Prevents the view with the rewards from opening after the view with the new record.
  module.showRewardView = () => {};
  return { module: Module.TrialBoss } as const;
}

export default {
  TrialBossMainView(urlParams = new URLSearchParams()) {
    setUpBosses();
    return { module: urlParams.has('world') ? Module.ServerBoss : Module.TrialBoss };
  },
  TrialBossChallSuccView: () => setUpFinishedFight(false),
  TrialBossNewRecordView: () => setUpFinishedFight(true),
  TrialBossBattleShellView: () =>
    playSampleFight('boss', { battleType: Type.EBattleTypeTrialBoss, enemies: ['boss_vacuum'] }),
} satisfies Samples;
