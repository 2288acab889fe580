import { type Plugin, resolveConfig } from 'vite';
import { playersFolder } from './playersFolder';
import { contentFolder, sendContent } from './sendContent';

/** Pattern of the folders with saved players, one per port, wherever the project is. */
const PLAYER_FOLDERS = `**/${playersFolder}/[0-9]*`;

/**
 * Serves the built content under "/content/" and keeps saved players private. Vite alone would answer a missing file
 * with the page, and would serve the players' files to anyone.
 */
export const contentRoute: Plugin = {
  name: 'content',
  async config() {
    // A custom list replaces Vite's default list, so the defaults are added to it.
    const { deny } = (await resolveConfig({ configFile: false }, 'serve')).server.fs;
    return {
      server: {
        fs: { deny: [...deny, `${PLAYER_FOLDERS}/**`] },
        // Otherwise Vite would process a player's file each time it is saved.
        watch: { ignored: [PLAYER_FOLDERS] },
      },
    };
  },
  configureServer({ middlewares, watcher, ws }) {
    // Each bundle has an index file, which the build writes last. The gallery reloads when it gets this message.
    watcher.on('change', (file) => {
      if (file.startsWith(contentFolder) && file.endsWith('index.json')) ws.send('content-built');
    });
    middlewares.use('/content', ({ url = '/' }, response) => sendContent(url.split('?')[0], response));
  },
};
