/** The game's name, as the page and the logo show it. */
export const GAME_TITLE = 'Thornvale';
