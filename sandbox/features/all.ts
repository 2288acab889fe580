import { bag } from './bag';
import { equip } from './equip';
import { hangUpSystem } from './hangUpSystem';
import { hero } from './hero';
import { login } from './login';
import { loginGame } from './loginGame';
import { mail } from './mail';
import { playerInfoFeature } from './playerInfo';
import { summonerFeature } from './summoner';
import { task } from './task';
import { testCommands } from './testCommands';

/** All protocol modules that the server answers. */
export const features = [
  login,
  loginGame,
  playerInfoFeature,
  bag,
  hero,
  equip,
  summonerFeature,
  hangUpSystem,
  task,
  mail,
  testCommands,
];
