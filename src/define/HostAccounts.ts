import { GAME_TITLE } from './GameTitle';

/** The game's own accounts, as they are found on the host. */
export const PUBLIC_ACCOUNT = `${GAME_TITLE}公众号`;
export const VIDEO_ACCOUNT = `${GAME_TITLE}视频号`;
