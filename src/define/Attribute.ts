import { ResPathUtils } from '#extension/resource/ResPathUtils';

export interface AttributeConfig {
  readonly name: string;
  readonly icon: string;
  /** Shares are kept in ten-thousandths and shown in percent, flat values are kept in hundredths. */
  readonly isShare: boolean;
}

/** From here on an attribute works for the whole team. */
export const TEAM_ATTRIBUTES = 1000;

const FLAT: [type: number, name: string, icon: string][] = [
  [1, '攻击', 'attack'],
  [2, '生命', 'life'],
  [3, '防御', 'defence'],
  [4, '速度', 'speed'],
  [5, '怒气', 'damage'],
];

const SHARES: typeof FLAT = [
  [11, '暴击', 'critical'],
  [12, '暴伤', 'critical_damage'],
  [13, '韧性', 'resistance'],
  [14, '命中', 'hit'],
  [15, '闪避', 'dodge'],
  [16, '增伤', 'damage'],
  [17, '减伤', 'protection'],
  [18, '精准', 'pierce'],
  [19, '格挡', 'block'],
  [20, '格挡强度', 'block'],
  [21, '免控', 'control'],
  [22, '破甲', 'pierce'],
  [23, '吸血', 'healing'],
  [24, '反伤', 'protection'],
  [25, '治疗', 'healing'],
  [26, '受疗', 'healing'],
  [27, '技伤', 'damage'],
  [28, '技免', 'protection'],
];

const rows = (list: typeof FLAT, isShare: boolean) =>
  list.flatMap(([type, name, icon]) => {
    const look = { icon: ResPathUtils.getCommonTexturePath(`attr/${icon}`), isShare };
    return [
      [type, { name, ...look }],
      [TEAM_ATTRIBUTES + type, { name: `全队${name}`, ...look }],
    ];
  });

export const ATTR_CONFIG: Readonly<Record<number, AttributeConfig>> = Object.fromEntries([
  ...rows(FLAT, false),
  ...rows(SHARES, true),
]);
