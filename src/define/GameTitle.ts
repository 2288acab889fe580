/** Name of the game, shown on the web page and in the logo. */
export const GAME_TITLE = 'Thornvale';
