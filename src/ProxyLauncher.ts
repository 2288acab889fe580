import { createProxies } from '#extension/socket/Proxy';
import { type IProxyLauncher, SocketMgr } from '#extension/socket/SocketMgr';
import { moduleIdOf, SERVER_MODULES } from '#proxy/serverModules';

// Loads the proxies of all features.
import.meta.glob('./{core,module}/**/*Proxy.ts', { eager: true });

/** Registers the server's modules and creates the proxies, before the connection is made. */
export class ProxyLauncher implements IProxyLauncher {
  init(): void {
    // Registers all server modules, even those without a proxy, because the log needs their names.
    for (const name of SERVER_MODULES) SocketMgr.Ins.registerModuleName(moduleIdOf(name), `${name}Proxy`);
    createProxies();
  }
}
