import { LoginGameProxy } from '#core/agent/LoginGameProxy';
import { LoginProxy } from '#core/agent/LoginProxy';
import { UnlockProxy } from '#core/unlock/UnlockProxy';
import type { SoundProxy } from '#extension/socket/Proxy';
import type { IProxyLauncher } from '#extension/socket/SocketMgr';
import { SocketMgr } from '#extension/socket/SocketMgr';
import { BagProxy } from '#module/bag/BagProxy';
import { GameDefProxy } from '#module/common/GameDefProxy';
import { TestProxy } from '#module/gm/TestProxy';
import { MailProxy } from '#module/mail/MailProxy';
import { PlayerInfoProxy } from '#module/player/PlayerInfoProxy';

/** Refuses a proxy with a handler that its protocol module has no message for. */
function inOrder<T extends readonly unknown[]>(
  ...proxies: { [I in keyof T]: T[I] extends string ? T[I] : T[I] & SoundProxy<T[I]> }
) {
  return proxies;
}

/**
 * The modules in the server's order: the module id is 100 and the place in this list, unless the protocol module says
 * otherwise. A name alone stands for a module whose messages nothing uses so far.
 */
const proxies = inOrder(
  'Ranking',
  'Activity',
  'Hero',
  'Task',
  'Guild',
  'Friend',
  'Risk',
  'Shop',
  'HeroArtifact',
  'Battle',
  'GuildTranscript',
  'Chat',
  'TeamExpedition',
  MailProxy,
  'HangUpSystem',
  'Rune',
  'Magical',
  'Canyon',
  'Smithy',
  'Decompose',
  TestProxy,
  'Equip',
  'Coordinate',
  'AbyssLair',
  'DailyFortress',
  'ToyMaker',
  'Champion',
  'SeasonArena',
  'Replacement',
  'HeroChallenge',
  'TrialBoss',
  'Altar',
  'GuildSkill',
  'Summoner',
  PlayerInfoProxy,
  'TouchGoldHand',
  'Arena',
  'Team',
  BagProxy,
  UnlockProxy,
  'ModuleTeam',
  'Wchess',
  'Gashapon',
  'CrystalTower',
  LoginGameProxy,
  'HeroDerma',
  'EliteArena',
  'FriendPet',
  'CanyonHero',
  'HangUpSubscriber',
  'GuildWar',
  'BattleFormation',
  'SummonerDerma',
  'ServerBoss',
  LoginProxy,
  GameDefProxy,
  'BattleDef',
);

/** Creates all proxies, so that every message is registered before the first one travels. */
export class ProxyLauncher implements IProxyLauncher {
  init(): void {
    proxies.forEach((proxy, index) => {
      if (typeof proxy === 'string') SocketMgr.Ins.registerModuleName(101 + index, `${proxy}Proxy`);
      else proxy.Ins;
    });
  }
}
