/** Messages for a tap on a locked item, by the reason why it is locked. */
export const SHOP_NOT_ALLOW_TIPS: Readonly<Record<number, string>> = [
  '无锁',
  '人物等级不足',
  'VIP等级不足',
  '竞技场排名不足',
  '联盟等级不足',
  '未通关指定关卡',
  '未通关指定关卡',
  '探险时长不足',
  '未通关该道馆',
  '未达到该段位',
  '未满足通关层数',
  '累计挑战次数不足',
  '累计扭蛋次数不足',
];
