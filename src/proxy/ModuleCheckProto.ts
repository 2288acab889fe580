export enum CheckType_ModuleCheck_Enum {
  Zero = 0,
  HangUp = 1,
}
