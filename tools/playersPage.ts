import type { RequestListener } from 'node:http';
import { packPage } from './packPage';
import { contentFolder, sendContent, typeOf } from './sendContent';

const CONTENT = 'content/';

/** The packed page, in memory, where no later start can touch it, with the sample world beside it. Nothing else is there. */
export async function playersPage(): Promise<RequestListener> {
  const files = await packPage(contentFolder);
  return ({ url = '/' }, response) => {
    const path = url.split('?')[0].slice(1) || 'index.html';
    const file = files.get(path);
    if (file !== undefined)
      response.writeHead(200, { 'content-type': typeOf(path), 'cache-control': 'no-cache' }).end(file);
    else if (path.startsWith(CONTENT)) sendContent(path.slice(CONTENT.length), response);
    else response.writeHead(404).end();
  };
}
