import { protoModule } from '#extension/socket/ProtoModule';

/** The modules of the game server in its own order, which gives each its id. */
export const serverModules = [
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

export type ServerModule = (typeof serverModules)[number];

/** Those that the server numbered before it had an order. */
const givenIds: Partial<Record<ServerModule, number>> = { Shop: 20, HeroArtifact: 25, Replacement: 40 };

/** The id under which a module's messages travel. */
export const idOf = (name: ServerModule): number => givenIds[name] ?? 101 + serverModules.indexOf(name);

/** For the file that declares the module's messages. */
export const serverModule = (name: ServerModule) => protoModule(name, idOf(name));
