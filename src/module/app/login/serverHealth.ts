export interface ServerHealth {
  text: string;
  icon: string;
  color: number;
  /** Picture in front of the kennel's door. */
  door?: string;
}

const FULL_SERVER = { text: '爆满', icon: 'player/ui/xf_icon_baoman', color: 0xec7251, door: 'player/ui/kennel_full' };
const SMOOTH_SERVER = { icon: 'player/ui/xf_icon_liuchang', color: 0x44ec71 };

const HEALTH_BY_STATUS: Readonly<Record<number, ServerHealth>> = {
  1: FULL_SERVER,
  2: { text: '流畅', ...SMOOTH_SERVER },
  3: { text: '新服', ...SMOOTH_SERVER, door: 'player/ui/kennel_new' },
  4: { text: '维护', icon: 'player/ui/xf_icon_weihu', color: 0x7f7f7f, door: 'player/ui/kennel_closed' },
  6: FULL_SERVER,
};

const UNKNOWN_HEALTH: ServerHealth = { text: '', icon: '', color: 0xffffff };

/** Returns text, icon and colour for a health status of the server list. */
export const healthOf = (status: number): ServerHealth => HEALTH_BY_STATUS[status] ?? UNKNOWN_HEALTH;
