import { LoginGameProxy } from '#core/agent/LoginGameProxy';
import { LoginProxy } from '#core/agent/LoginProxy';
import { UnlockProxy } from '#core/unlock/UnlockProxy';
import type { SoundProxy } from '#extension/socket/Proxy';
import { type IProxyLauncher, SocketMgr } from '#extension/socket/SocketMgr';
import { BagProxy } from '#module/bag/BagProxy';
import { BattleDefProxy, BattleProxy } from '#module/battle/BattleProxy';
import { GameDefProxy } from '#module/common/GameDefProxy';
import { BattleFormationProxy } from '#module/formation/teams/BattleFormationProxy';
import { ModuleTeamProxy } from '#module/formation/teams/ModuleTeamProxy';
import { EquipProxy } from '#module/gear/EquipProxy';
import { HeroArtifactProxy } from '#module/gear/HeroArtifactProxy';
import { MagicalProxy } from '#module/gear/MagicalProxy';
import { RuneProxy } from '#module/gear/RuneProxy';
import { TestProxy } from '#module/gm/TestProxy';
import { HangUpSystemProxy } from '#module/hangUp/HangUpSystemProxy';
import { HangUpSubscriberProxy } from '#module/hangUp/pot/HangUpSubscriberProxy';
import { HeroDermaProxy } from '#module/hero/derma/HeroDermaProxy';
import { HeroProxy } from '#module/hero/HeroProxy';
import { ReplacementProxy } from '#module/hero/ReplacementProxy';
import { MailProxy } from '#module/mail/MailProxy';
import { PlayerInfoProxy } from '#module/player/PlayerInfoProxy';
import { ShopProxy } from '#module/shop/ShopProxy';
import { SummonerDermaProxy } from '#module/summoner/SummonerDermaProxy';
import { SummonerProxy } from '#module/summoner/SummonerProxy';
import { TouchGoldHandProxy } from '#module/touchGold/TouchGoldHandProxy';
import { ToyMakerProxy } from '#module/toyMaker/ToyMakerProxy';
import { idOf, serverModules } from '#proxy/serverModules';

/** Refuses a proxy with a handler that its protocol module has no message for. */
function checked<T extends readonly unknown[]>(...proxies: { [I in keyof T]: T[I] & SoundProxy<T[I]> }) {
  return proxies;
}

const proxies = checked(
  MailProxy,
  TestProxy,
  PlayerInfoProxy,
  BagProxy,
  UnlockProxy,
  LoginGameProxy,
  LoginProxy,
  GameDefProxy,
  HangUpSystemProxy,
  HangUpSubscriberProxy,
  BattleProxy,
  BattleDefProxy,
  HeroProxy,
  HeroDermaProxy,
  ReplacementProxy,
  EquipProxy,
  HeroArtifactProxy,
  MagicalProxy,
  RuneProxy,
  SummonerProxy,
  SummonerDermaProxy,
  BattleFormationProxy,
  ModuleTeamProxy,
  TouchGoldHandProxy,
  ShopProxy,
  ToyMakerProxy,
);

/** Creates all proxies, so that every message is registered before the first one travels. */
export class ProxyLauncher implements IProxyLauncher {
  init(): void {
    // Also those without a proxy so far: the log then names what they send.
    for (const name of serverModules) SocketMgr.Ins.registerModuleName(idOf(name), `${name}Proxy`);
    for (const proxy of proxies) proxy.Ins;
  }
}
