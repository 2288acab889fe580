export interface ServerHealth {
  text: string;
  icon: string;
  color: number;
  /** Picture in front of the kennel's door. */
  door?: string;
}

const fullServer = { text: '爆满', icon: 'player/ui/xf_icon_baoman', color: 0xec7251, door: 'player/ui/kennel_full' };
const smoothServer = { icon: 'player/ui/xf_icon_liuchang', color: 0x44ec71 };

const healthByStatus: Readonly<Record<number, ServerHealth>> = {
  1: fullServer,
  2: { text: '流畅', ...smoothServer },
  3: { text: '新服', ...smoothServer, door: 'player/ui/kennel_new' },
  4: { text: '维护', icon: 'player/ui/xf_icon_weihu', color: 0x7f7f7f, door: 'player/ui/kennel_closed' },
  6: fullServer,
};

const unknownHealth: ServerHealth = { text: '', icon: '', color: 0xffffff };

/** Returns text, icon and colour for a health status of the server list. */
export const healthOf = (status: number): ServerHealth => healthByStatus[status] ?? unknownHealth;
