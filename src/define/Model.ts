export enum MODEL_DIR {
  DIR_10 = 10,
  DIR_4 = 4,
  DIR_2 = 2,
  DIR_7 = 7,
}

export enum ROLE_STYLE {
  Fashion = 1,
  Horse = 2,
  Title = 4,
}

export enum ROLE_DIR {
  R = 0,
  L = 1,
}

export enum DynamicModelFace {
  kModelFaceFront = 1,
  kModelFaceBack = 2,
}

export enum modelType {
  hero = 0,
  mount = 1,
}

export const DB_GLOBAL = { EZ_POSTFIX: '_ez', EZ_SCALE: 0.5 } as const;
