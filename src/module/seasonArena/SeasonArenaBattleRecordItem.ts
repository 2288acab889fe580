import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import { Json } from '#extension/collection/Json';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import type { SeasonArenaRecord_SeasonArena_S2C } from '#proxy/SeasonArenaProto';
import { BattleProxy } from '../battle/BattleProxy';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    SeasonArenaBattleRecordItem: SeasonArenaBattleRecordItem;
  }
}

export type SeasonArenaBattleRecordItemVo = SeasonArenaRecord_SeasonArena_S2C;

/** Formats the points after a fight, with the change. */
export function formatPoints(keyStr: string | undefined): string {
  const { pKey = 0, rKey = 0 } = Json.parse<{ pKey?: number; rKey?: number }>(keyStr) ?? {};
  const change = rKey - pKey;
  const [color, sign] = change >= 0 ? ['#47d222', '+'] : ['#FF4E4E', ''];
  const changeText = `<color=${color}><outline color=#000000 width=1>(${sign}${change})</outline></color>`;
  return `<color=#F5C84C>积分：${rKey}</color>${changeText}`;
}

/** Row with a past fight: the attacker at the left, the defender at the right. */
@RefClass
export class SeasonArenaBattleRecordItem extends ListItemRenderComponent<SeasonArenaBattleRecordItemVo> {
  playerHead_node_l() {
    return { data: { baseInfo: this.data.attackBaseInfo } };
  }

  playerHead_node_r() {
    return { data: { baseInfo: this.data.defenceBaseInfo } };
  }

  name_lb_l() {
    return { string: this.data.attackBaseInfo?.name ?? '' };
  }

  name_lb_r() {
    return { string: this.data.defenceBaseInfo?.name ?? '' };
  }

  integral_lb_l() {
    return { string: formatPoints(this.data.attackKeyStr) };
  }

  integral_lb_r() {
    return { string: formatPoints(this.data.defenceKeyStr) };
  }

  succ_flag_icon_l() {
    return { active: this.isWon };
  }

  succ_flag_icon_r() {
    return { active: !this.isWon };
  }

  cone_playerHead_node_l() {
    return { active: !this.isWon };
  }

  cone_playerHead_node_r() {
    return { active: this.isWon };
  }

  watch(): void {
    const { battleUuid } = this.data;
    if (battleUuid) BattleProxy.Ins.BattlePlayBackRequest({ uuids: [battleUuid] }, [], this.lockButton('detail_Btn'));
  }

  /** Whether the attacker has won. Any other result is a defeat. */
  private get isWon(): boolean {
    return this.data.result === Result.EBattleResultWin;
  }
}
