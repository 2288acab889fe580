import { GAME_TITLE } from './GameTitle';

/** Names of the game's official accounts on the host platform. */
export const PUBLIC_ACCOUNT = `${GAME_TITLE}公众号`;
export const VIDEO_ACCOUNT = `${GAME_TITLE}视频号`;
