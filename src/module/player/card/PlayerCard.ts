import { ConstLO } from '#config/tables/constant';
import { AgentMgr } from '#core/agent/AgentMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BasePanel } from '#core/view/BasePanel';
import { FriendPetIdentity_Friend_Enum as Identity } from '#proxy/FriendProto';
import type { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';
import type {
  GetPublicPlayerMasterR_PlayerInfo_S2C,
  PlayerInfo_PlayerInfo_S2C,
  PublicPlayerDetailInfo_PlayerInfo_S2C,
} from '#proxy/PlayerInfoProto';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { HeroFormationChangePosItemComp } from '../../formation/board/HeroFormationChangePosItemComp';
import { PlayerHeadDataComponent } from '../head/PlayerHeadDataComponent';
import { PlayerInfoProxy } from '../PlayerInfoProxy';
import { PlayerModule } from '../PlayerModule';
import { PlayerModuleEventType } from '../PlayerModuleEventType';

/** Base of the player's own profile and the cards of other players. */
export abstract class PlayerCard<D = unknown> extends BasePanel<D> {
  protected playerId = 0;

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('btn_conquer', this.catchOrRebel);
    this.listen(PlayerModule.Ins, PlayerModuleEventType.onGetPublicPlayerDetailInfoR, this.onDetails);
    this.listen(PlayerModule.Ins, PlayerModuleEventType.onGetPublicPlayerMasterInfoR, this.onMaster);
  }

  /** Whether to show the button that captures the shown player or rebels against them. */
  protected abstract canCatchOrRebel(isPet: boolean): boolean;
  protected abstract catchOrRebel(): void;

  /**
   * Requests the player's master and team. Shows the cached team at once, and requests the team only if the cached one
   * is at least `maxAge` seconds old.
   */
  protected requestDetails(maxAge: number): void {
    const { playerId } = this;
    this.showTeam(PlayerModule.Ins.publicDetailData.get(PlayerModule.Ins.getPlayerDataKey(playerId)) ?? {});
    PlayerModule.Ins.getPublicPlayerDetailData(playerId, 0, maxAge, playerId, 0);
    PlayerInfoProxy.Ins.GetPublicPlayerMasterRequest({ playerId }, [playerId, this.root?.uuid]);
  }

  protected showBaseInfo(baseInfo: BaseInfo_GameDef_S2C | PlayerInfo_PlayerInfo_S2C, guild = '', stage = 1): void {
    this.component('playerHead', PlayerHeadDataComponent).data = { baseInfo };
    this.label('lb_name').string = baseInfo.name ?? '';
    this.label('lb_fightCap').string = NumberFormatUtils.formatNumStyle1(baseInfo.fightCap ?? 0);
    this.label('lb_guildName').string = guild || '未加入联盟';
    this.label('lb_riskPass').string = `${stage}关`;
    this.label('lb_id').string = String(baseInfo.playerId ?? '');
    const serverName = 'serverName' in baseInfo ? baseInfo.serverName : undefined;
    this.label('lb_server').string = serverName ?? AgentMgr.Ins.serverName;
  }

  protected showTeam({ heroList }: PublicPlayerDetailInfo_PlayerInfo_S2C): void {
    const heroes = new Map((heroList ?? []).map((hero) => [hero.uuid ?? '', hero]));
    const positions = new Map([...heroes].map(([uuid, { pos = 0 }]) => [uuid, pos]));
    this.component('formation', HeroFormationChangePosItemComp).setData({
      getPositions: () => positions,
      getHeroInfoFunc: (uuid) => heroes.get(uuid),
    });
  }

  updateMaster({ identity, publicPlayer, gives }: GetPublicPlayerMasterR_PlayerInfo_S2C): void {
    const isPet = identity === Identity.Pet;
    this.node('lb_noMaster').active = !isPet;
    this.node('gp_master').active = isPet;
    this.node('btn_conquer').active = this.canCatchOrRebel(isPet);
    if (!isPet) return;
    const { baseInfo } = publicPlayer ?? {};
    this.label('lb_masterName').string = baseInfo?.name ?? '';
    this.label('lb_petType').string = '主人';
    this.sprite('img_petBg').source = 'friend/ui/hy_img_zhuren.png';
    this.component('playerHead_master', PlayerHeadDataComponent).data = { baseInfo };
    this.sprite('img_devoteIcon').source = getWorkRewardIcon();
    this.label('lb_devote').string = NumberFormatUtils.formatNumStyle1(gives?.get(0)?.num ?? 0);
  }

  private onDetails(_event: PlayerModuleEventType, args: [PublicPlayerDetailInfo_PlayerInfo_S2C, ...unknown[]]): void {
    const [details, playerId] = args;
    if (playerId === this.playerId) this.showTeam(details);
  }

  private onMaster(_event: PlayerModuleEventType, args: [GetPublicPlayerMasterR_PlayerInfo_S2C, ...unknown[]]): void {
    const [answer, playerId] = args;
    if (playerId === this.playerId) this.updateMaster(answer);
  }
}

/** Returns the icon of the reward that pets work for. */
function getWorkRewardIcon(): string {
  const [reward] = ConstLO.value('FriendPetWorkReward') ?? [];
  return (reward && EntityDataLoader.Ins.getDataLoaderByTypeCode(reward[0], reward[1])?.icon) ?? '';
}
