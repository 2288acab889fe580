import { makeProxies } from '#extension/socket/Proxy';
import { type IProxyLauncher, SocketMgr } from '#extension/socket/SocketMgr';
import { idOf, serverModules } from '#proxy/serverModules';

// Each feature brings its own.
import.meta.glob('./{core,module}/**/*Proxy.ts', { eager: true });

/** What the connection needs before it is made. */
export class ProxyLauncher implements IProxyLauncher {
  init(): void {
    // Also those without a proxy so far: the log then names what they send.
    for (const name of serverModules) SocketMgr.Ins.registerModuleName(idOf(name), `${name}Proxy`);
    makeProxies();
  }
}
