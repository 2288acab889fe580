import { createServer, type RequestListener, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { networkInterfaces } from 'node:os';
import { LocalService, type LocalServiceOptions } from '#sandbox/publisher/LocalService';
import { attachSockets } from '#sandbox/sockets';
import { loadKeys } from './keys';

export interface ServeOptions extends Omit<LocalServiceOptions, 'loginKey' | 'clientPasswd'> {
  /** Port to listen on; 0 chooses a free one. */
  port: number;
  /** Address to listen on. By default only this machine can connect; "0.0.0.0" accepts connections from anywhere. */
  host?: string;
  /**
   * Origin of a page on another server that may use the local services, such as "https://game.example"; "*" allows any.
   */
  pageOrigin?: string;
  /** Creates the handler for all requests that the local services don't answer. */
  makePage: (server: Server) => RequestListener | Promise<RequestListener>;
}

export interface ServedGame {
  address: string;
  /** Addresses for other devices. Empty unless the server listens on all addresses of this machine. */
  phoneAddresses: string[];
  service: LocalService;
  /** Stops the server and frees its port. */
  end(): Promise<void>;
}

/** Starts a web server for the page and the local services. */
export async function serveGame({
  port,
  host = '127.0.0.1',
  pageOrigin,
  makePage,
  ...options
}: ServeOptions): Promise<ServedGame> {
  const server = createServer();
  // The services and the page both read the content at the start of the server, so they use the same version even after
  // a later build.
  const service = new LocalService({ ...options, ...loadKeys() });
  const handlePageRequest = await makePage(server);
  const endSockets = attachSockets(server, service.gameServer);

  const corsHeader = pageOrigin && { 'access-control-allow-origin': pageOrigin };
  server.on('request', async (request, response) => {
    const { url = '/', method } = request;
    if (!service.paths.includes(url.split('?')[0])) return handlePageRequest(request, response);
    const { status, text, type = 'application/json' } = await service.serve(url, method);
    response.writeHead(status, { 'content-type': type, 'cache-control': 'no-store', ...corsHeader }).end(text);
  });

  const end = () =>
    new Promise<void>((done) => {
      server.close(() => done());
      endSockets();
      server.closeAllConnections();
    });

  return new Promise((done, reject) => {
    server.on('error', reject);
    server.listen(port, host, () => {
      const { port } = server.address() as AddressInfo;
      const isOnAllAddresses = ['0.0.0.0', '::'].includes(host);
      done({
        address: `http://${isOnAllAddresses || host === '127.0.0.1' ? 'localhost' : host}:${port}`,
        phoneAddresses: isOnAllAddresses
          ? localAddresses().map((localAddress) => `http://${localAddress}:${port}`)
          : [],
        service,
        end,
      });
    });
  });
}

/** Returns the IPv4 addresses of this machine in its networks. */
const localAddresses = (): string[] =>
  Object.values(networkInterfaces()).flatMap((addresses = []) =>
    addresses.flatMap(({ family, internal, address }) => (family === 'IPv4' && !internal ? address : [])),
  );
