/** The chat module keeps one list for each; `Zero` is no channel. */
export enum EChatChannelType_Chat_Enum {
  Zero = 0,
  EChatChannelTypeWorld = 1,
  SameServer = 2,
  EChatChannelTypePrivate = 3,
  EChatChannelTypeGuild = 4,
  EChatChannelTypeSystem = 5,
  EChatChannelNewZone = 6,
}
