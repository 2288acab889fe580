import { protoModule } from '#extension/socket/ProtoModule';

/** Modules of the game server. The position in the list determines a module's id. */
export const SERVER_MODULES = [
  'Ranking',
  'Activity',
  'Hero',
  'Task',
  'Guild',
  'Friend',
  'Risk',
  'Shop',
  'HeroArtifact',
  'Battle',
  'GuildTranscript',
  'Chat',
  'TeamExpedition',
  'Mail',
  'HangUpSystem',
  'Rune',
  'Magical',
  'Canyon',
  'Smithy',
  'Decompose',
  'Test',
  'Equip',
  'Coordinate',
  'AbyssLair',
  'DailyFortress',
  'ToyMaker',
  'Champion',
  'SeasonArena',
  'Replacement',
  'HeroChallenge',
  'TrialBoss',
  'Altar',
  'GuildSkill',
  'Summoner',
  'PlayerInfo',
  'TouchGoldHand',
  'Arena',
  'Team',
  'Bag',
  'Unlock',
  'ModuleTeam',
  'Wchess',
  'Gashapon',
  'CrystalTower',
  'LoginGame',
  'HeroDerma',
  'EliteArena',
  'FriendPet',
  'CanyonHero',
  'HangUpSubscriber',
  'GuildWar',
  'BattleFormation',
  'SummonerDerma',
  'ServerBoss',
  'Login',
  'GameDef',
  'BattleDef',
] as const;

export type ServerModule = (typeof SERVER_MODULES)[number];

/** Ids that don't follow from the position in `SERVER_MODULES`. */
const FIXED_MODULE_IDS: Partial<Record<ServerModule, number>> = { Shop: 20, HeroArtifact: 25, Replacement: 40 };

/** Id of a module in the socket protocol. */
export const moduleIdOf = (name: ServerModule): number => FIXED_MODULE_IDS[name] ?? 101 + SERVER_MODULES.indexOf(name);

/** Creates a protocol module. Its `message` method declares the messages of the module. */
export const serverModule = (name: ServerModule) => protoModule(name, moduleIdOf(name));
