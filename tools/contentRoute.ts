import { type Plugin, resolveConfig } from 'vite';
import { playersFolder } from './playersFolder';
import { contentFolder, sendContent } from './sendContent';

/** The players of each port: the folder above them may have any name. */
const PLAYERS = `**/${playersFolder}/[0-9]*`;

/**
 * Serves the sample world under "/content/", where Vite alone would answer a missing file with the page itself, and keeps the
 * players to the server, where Vite alone would give them to everybody.
 */
export const contentRoute: Plugin = {
  name: 'content',
  async config() {
    // A list of one's own takes the place of Vite's.
    const { deny } = (await resolveConfig({ configFile: false }, 'serve')).server.fs;
    return {
      server: {
        fs: { deny: [...deny, `${PLAYERS}/**`] },
        // Whenever a player is saved, Vite would read him.
        watch: { ignored: [PLAYERS] },
      },
    };
  },
  configureServer({ middlewares, watcher, ws }) {
    // Each bundle has an index, which the build writes last. Whoever shows the content may want to show it anew.
    watcher.on('change', (file) => {
      if (file.startsWith(contentFolder) && file.endsWith('index.json')) ws.send('content-built');
    });
    middlewares.use('/content', ({ url = '/' }, response) => sendContent(url.split('?')[0], response));
  },
};
