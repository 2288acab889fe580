/** Parts of the agreements that differ between versions: some players have an account of a mini-game host. */
interface Terms {
  /** Section of the user agreement about accounts. */
  readonly account: string;
  /** Data that identifies the player, as named in the privacy policy. */
  readonly identity: string;
}

export const DEFAULT_TERMS: Terms = {
  account: `1. 首次进入游戏时，系统会为本设备创建一个账号。
2. 请妥善保管您的账号与密码，不要借给他人使用。
3. 切换账号后，原账号的进度仍会保留在服务器上。`,
  identity: '账号名称',
};

export const MINI_GAME_TERMS: Terms = {
  account: `1. 您使用平台账号进入游戏，我们不会取得您的平台密码。
2. 请妥善保管您的平台账号，不要借给他人使用。
3. 更换平台账号后，原账号的进度仍会保留在服务器上。`,
  identity: '平台提供的用户标识',
};

export const userAgreement = ({ account }: Terms): string => `欢迎来到《{game}》！
请在进入游戏之前阅读以下内容。点击“同意”即表示您已阅读并接受本协议。

一、账号
${account}

二、游戏行为
1. 请使用文明的角色名和聊天用语。
2. 请勿使用外挂、脚本或利用漏洞获取不当收益。
3. 请勿冒充官方人员或其他玩家。
4. 违反以上规定的账号可能会被禁言或停用。

三、虚拟物品
1. 游戏中的金币、钻石、狗将和装备仅供在游戏内使用。
2. 虚拟物品不能兑换为现金。
3. 未成年人购买虚拟物品前，应当征得监护人同意。

四、服务调整
1. 维护期间游戏可能暂时无法进入，时间会提前公告。
2. 本协议如有修改，会在登录时再次请您确认。`;

export const privacyPolicy = ({ identity }: Terms): string => `我们重视您的隐私，只收集运行游戏所必需的信息。

一、我们收集的信息
1. ${identity}，用于识别您的游戏进度。
2. 设备的操作系统类型，用于提供适合的版本。
3. 游戏进度和出错记录，用于改进游戏。

二、我们如何使用
1. 信息仅用于提供和改进《{game}》。
2. 未经您的同意，我们不会向他人提供您的个人信息。
3. 您的角色名、头像和战力会显示给其他玩家。

三、保存在本设备上的内容
1. 音乐、音效等设置，以及登录过的账号。
2. 清除浏览器数据会一并删除这些内容。

四、您的权利
1. 您可以随时停止使用游戏，并要求删除账号。
2. 如有疑问，请通过游戏内的客服与我们联系。`;

export const AGE_NOTICE = `1. 本游戏是一款角色养成类游戏，适用于年满16周岁及以上的用户，建议未成年人在家长监护下使用。

2. 本游戏讲述一群小狗成为将军的冒险故事，画面明快，没有血腥和恐怖的内容。玩家收集并培养狗将，与伙伴一起挑战关卡。游戏中有基于文字的交流，并遵循相关管理规定。

3. 本游戏中有用户实名认证系统，未成年用户的游戏时间和消费将受到管理。部分内容需要付费。

4. 本游戏以收集与策略为主，有助于锻炼规划能力，并鼓励玩家之间友好合作。`;
