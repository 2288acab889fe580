/** Kinds of checks that the server makes of a module. */
export enum CheckType_ModuleCheck_Enum {
  Zero = 0,
  HangUp = 1,
}
