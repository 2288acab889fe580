import { type Plugin, resolveConfig } from 'vite';
import { PLAYERS_FOLDER } from './playersFolder';
import { contentFolder, sendContent } from './sendContent';

/** Pattern that matches the folders with saved players in any project folder. Each port has a folder of its own. */
const PLAYER_FOLDERS = `**/${PLAYERS_FOLDER}/[0-9]*`;

/**
 * Serves the built content under "/content/" and keeps saved players private. Vite alone would answer a missing file
 * with the page, and would serve the players' files to anyone.
 */
export const contentRoute: Plugin = {
  name: 'content',
  async config() {
    // Vite's default list of private files. A custom list replaces the default list, so the defaults have to be added
    // to it.
    const { deny } = (await resolveConfig({ configFile: false }, 'serve')).server.fs;
    return {
      server: {
        fs: { deny: [...deny, `${PLAYER_FOLDERS}/**`] },
        // Ignores saved players. Otherwise Vite would process a player's file each time the file is saved.
        watch: { ignored: [PLAYER_FOLDERS] },
      },
    };
  },
  configureServer({ middlewares, watcher, ws }) {
    // Tells the gallery to reload after a build. A build writes the index file of each bundle last.
    watcher.on('change', (file) => {
      if (file.startsWith(contentFolder) && file.endsWith('index.json')) ws.send('content-built');
    });
    middlewares.use('/content', ({ url = '/' }, response) => sendContent(url.split('?')[0], response));
  },
};
