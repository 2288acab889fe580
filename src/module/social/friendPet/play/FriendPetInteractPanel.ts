/*
 * Lets the player pick an interaction for their role and sends it. Opening fills the tabs and
 * selects one at random, and each selection redraws the sentence, scene, button and possible
 * rewards. Changes to the pets or the master close the panel once the partner has left. Sending
 * closes it too, and the answer opens the result panel.
 */
import { ListView } from '#component/list/ListView';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import type { EntityRecord } from '#config/schema/entities';
import { FriendPetInteractLO } from '#config/tables/friend';
import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { RandomUtils } from '#core/utils/RandomUtils';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { RichText } from '#engine/text/RichText';
import { Json } from '#extension/collection/Json';
import { UILayerType } from '#extension/view/layers';
import type { InteractR_FriendPet_S2C as Answer } from '#proxy/FriendPetProto';
import { FriendPetIdentity_Friend_Enum as Identity } from '#proxy/FriendProto';
import { PlayerModule } from '../../../player/PlayerModule';
import { FriendPetModuleEventType as Event } from '../FriendPetEnum';
import { FriendPetModule } from '../FriendPetModule';
import { FriendPetProxy } from '../FriendPetProxy';
import { FriendPetUtil, SENTENCE_STYLES } from '../FriendPetUtil';
import { idOf, type Pet } from '../PetState';
import { FriendPetInteractDetailPanel } from './FriendPetInteractDetailPanel';
import { InteractionScene, type MasterAndPet } from './InteractionScene';

export interface Partner {
  /** The player's pet or master. */
  readonly playerInfo: Pet;
  /** The player's own role. */
  readonly identity: Identity;
}

/** Maximum number of letters per line beside the picture. */
const MAX_LINE_LENGTH = 16;

/** Panel on which the player chooses an interaction with a pet or with their master. */
@RefClass
export class FriendPetInteractPanel extends BasePanel<Partner> {
  override readonly skinName = 'friendPet/prefabs/friendPetInteractPanel';
  /**
   * Set at the start of updateView; the getters and closeIfPartnerLeft read it without a check.
   */
  private partner!: Partner;
  /** Id of the chosen interaction. */
  private chosenId = 0;

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('interactBtn', this.interact);
    this.listen(FriendPetModule.Ins, Event.PetListUpdate, this.closeIfPartnerLeft);
    this.listen(FriendPetModule.Ins, Event.MasterUpdate, this.closeIfPartnerLeft);
  }

  override updateView(partner: Partner): void {
    this.partner = partner;
    // The partner may have left before the panel opened. Nothing is drawn then, as the panel is
    // already closing.
    if (!this.closeIfPartnerLeft()) return;
    const tabs = this.component('tabbar', TabBarComponent);
    // Keeps the interactions of the player's own role and leaves out those whose action is 0.
    const interactions = [...FriendPetInteractLO.store.getValues()].filter(
      ({ type, action }) => action !== 0 && type === partner.identity,
    );
    // Set before the first selection below, so that this selection also fills the rest of the
    // panel.
    tabs.onItemSelectCallback = (id) => this.selectInteraction(id);
    tabs.setData(
      interactions.map(({ id, name }) => ({
        index: id,
        text: name,
        icon: 'friendPet/ui/auto/mengchong_btn_wxz',
        iconSelect: 'friendPet/ui/auto/mengchong_btn_dq',
      })),
    );
    // Forgets the previous choice. Otherwise selectInteraction would skip the random pick if it
    // had the same id, and the old partner's name would stay.
    this.chosenId = 0;
    // Tabs are addressed by interaction id and not by position: with ids 5, 6 and 7, a random
    // position of 1 selects tab 6. Without any interactions the id falls back to 0.
    tabs.setIndex(interactions[RandomUtils.getRandomInt(0, interactions.length - 1)]?.id ?? 0);
    const { curInteractTimes, maxInteractTimes } = FriendPetModule.Ins;
    this.component('interactBtn', ColorCostBtnComponent).remark = `互动次数${curInteractTimes}/${maxInteractTimes}`;
  }

  override onClose(): void {
    this.chosenId = 0;
  }

  private get isMaster(): boolean {
    return this.partner.identity === Identity.Master;
  }

  private get masterAndPet(): MasterAndPet {
    // Missing player data becomes an empty object, so the scene still receives both a master and a
    // pet.
    const [me = {}, other = {}] = [PlayerModule.Ins.playerInfo, this.partner.playerInfo.baseInfo];
    return this.isMaster ? { master: me, pet: other } : { master: other, pet: me };
  }

  private selectInteraction(id: number): void {
    const interaction = FriendPetInteractLO.get(id);
    // Ignores unknown ids and a repeated tap on the current tab, which would needlessly start the
    // scene again.
    if (!interaction || id === this.chosenId) return;
    this.chosenId = id;
    const { name } = this.partner.playerInfo.baseInfo ?? {};
    // The sentence describes the choice from the player's side, so only the partner's name is
    // filled in, under the partner's role.
    const sentence = FriendPetUtil.decorateTips(
      interaction.desc3,
      this.isMaster ? { pet: name } : { master: name },
      SENTENCE_STYLES.interaction,
    );
    this.component('interactTips', RichText).string = FriendPetUtil.richTxtChangeLine(sentence, MAX_LINE_LENGTH);
    this.component('prank', InteractionScene).show(id, this.masterAndPet);
    this.component('interactBtn', ColorCostBtnComponent).string = interaction.name;
    this.component('rewardList', ListView).dataProvider = getPossibleRewards(interaction);
  }

  /** Closes the panel if the partner is no longer the player's pet or master. Returns whether the panel stays open. */
  private closeIfPartnerLeft(): boolean {
    const id = idOf(this.partner.playerInfo);
    const { master } = FriendPetModule.Ins;
    // A master can have several pets, so the partner is looked up in the list. A pet has one
    // master, who is compared by id; no master at all means that the partner has left.
    const isStillPartner = this.isMaster
      ? FriendPetModule.Ins.getPet(id) !== undefined
      : !!master && idOf(master) === id;
    if (!isStillPartner) this.close();
    return isStillPartner;
  }

  private interact(): void {
    if (FriendPetModule.Ins.curInteractTimes <= 0) {
      PopMgr.Ins.showReason('互动次数不足');
      return;
    }
    // Read before close(), because onClose resets chosenId to 0 and the request would then carry
    // no valid interaction.
    const { chosenId: id, partner, masterAndPet } = this;
    const { identity, playerInfo } = partner;
    this.close();
    // The result opens only if the player hasn't moved to other views before the answer. The
    // callback is made after close(), so this panel's own closing comes before that comparison
    // begins.
    const openResult = UIMgr.Ins.ifViewsUnchanged(({ clientReward: reward }: Answer) =>
      UIMgr.Ins.open(FriendPetInteractDetailPanel, UILayerType.View, { id, ...masterAndPet, identity, reward }),
    );
    FriendPetProxy.Ins.InteractRequest({ playerId: idOf(playerInfo), id }, [openResult]);
  }
}

/** Returns the possible rewards of an interaction, without duplicates. */
function getPossibleRewards({ poolRewards }: FriendPetInteractLO): Pick<EntityRecord, 'type' | 'code'>[] {
  // Keyed by code alone, so the first entry for a code decides its type.
  const rewards = new Map<number, Pick<EntityRecord, 'type' | 'code'>>();
  // The pool is a list of groups, and flat() joins them into one list of entries. For
  // [[[1,10],[1,11]],[[1,10]]] the loop sees codes 10, 11 and 10 and keeps the first two. If
  // parsing yields nothing, there are no rewards.
  for (const [type, code] of Json.parse(poolRewards)?.flat() ?? [])
    if (!rewards.has(code)) rewards.set(code, { type, code });
  // A Map keeps insertion order, so the rewards appear in the order of the table.
  return [...rewards.values()];
}
