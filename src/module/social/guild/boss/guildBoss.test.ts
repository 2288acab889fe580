/*
 * Tests the guild boss screen with two clients on a sandbox server. The setup founds a guild
 * through requests, lets the tested player join and opens the screen. Each test then changes the
 * state, either directly in the client's GuildModule or through requests of the two clients, and
 * reads the labels on the screen. Answers and redraws take loading time and frames, so the tests
 * wait with waitForUpdate or waitUntil between an action and the check of its labels.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { engine } from '#engine/frame/Engine';
import { Label } from '#engine/text/Label';
import { UILayerType } from '#extension/view/layers';
import { EBattleType_Battle_Enum as Battle } from '#proxy/BattleProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import * as GuildProto from '#proxy/GuildProto';
import * as BossProto from '#proxy/GuildTranscriptProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { amountOf, grant } from '#sandbox/common/trade';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { formationOf, heroesOf } from '#sandbox/features/heroes/rosterOf';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { unitCodeOf } from '#test/harness/fights';
import { BattleMgr } from '../../../battle/BattleMgr';
import { WalletModule } from '../../../wallet/WalletModule';
import { GuildModule } from '../GuildModule';
import { GuildProxy } from '../GuildProxy';
import { GuildMainView } from '../hall/GuildMainView';
import { GuildTranscriptMainView } from './GuildTranscriptMainView';
import './GuildTranscriptBattleView';
import { openBossRanking } from './guildBossRankings';
import '../../rank/CommonRankAndRewardPanel';

const BATTLE_TYPE = Battle.EBattleTypeGuildTranscript;

const STRONG_HEROES = ['shiba_flame', 'bulldog_wall', 'collie_star', 'corgi_cannon', 'retriever_sun'];

let harness: FeatureHarness;

/** Both test players are in the same guild, and strong enough for its first bosses. */
beforeEach(async () => {
  harness = createFeatureHarness((...players) => {
    for (const player of players) {
      advanceToStage(player, 60);
      grant(player, [[Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond, 2000]]);
      for (const hero of formationOf(player)) hero.level = 100;
    }
  });
  BattleMgr.Ins.init(engine.root);
  const { otherClient } = harness;
  const flag = { icon: 'gonghui_img_tuan1', avatar: 'gonghui_img_qizi1' };
  // The order of these requests matters. The other client founds the guild and reads its id, the
  // tested player applies with this id, and the founder can accept the application only after it
  // has arrived, hence the waiting in between.
  otherClient.ask(GuildProto.CreateGuild_Guild_C2S, { name: '骨头汤', ...flag, notice: '汪', inviteContent: '来' });
  const { standing } = otherClient.ask(GuildProto.GetPlayerGuild_Guild_C2S, {}) as GuildProto.GetPlayerGuildR_Guild_S2C;
  const operationType = GuildProto.EGuildOperationType_Guild_Enum.Join;
  GuildProxy.Ins.GuildOperationRequest({ id: standing?.detail?.guild?.id, operationType });
  await harness.waitForLoading();
  otherClient.ask(GuildProto.AnswerApplication_Guild_C2S, { playerId: harness.player.id, isAccepted: true });
  await harness.waitForLoading();
  UIMgr.Ins.open(GuildTranscriptMainView, UILayerType.View);
  await harness.waitForLoading();
  harness.step(1);
});
afterEach(() => harness.end());

const getLabelText = (name: string, view = 'GuildTranscriptMainView') =>
  UIMgr.Ins.getView(view)!.node(name).getComponent(Label)!.string;
/**
 * The caption is a child node named text, so it can't be read with getLabelText, which expects the
 * label on the named node itself.
 */
const getChallengeButtonText = () =>
  UIMgr.Ins.getView(GuildTranscriptMainView)!.node('challenge_btn').find('text')!.getComponent(Label)!.string;
/**
 * The answer is returned directly, so a test can use it without waiting. The tested player's
 * screen still needs waitForUpdate to follow.
 */
const challengeAsOtherClient = (id: number) =>
  harness.otherClient.ask(BossProto.ChallengeGuildTranscript_GuildTranscript_C2S, {
    id,
  }) as BossProto.ChallengeGuildTranscriptR_GuildTranscript_S2C;
/**
 * Loading alone isn't enough: half a second of frames lets the views show the data that has
 * arrived.
 */
const waitForUpdate = async () => {
  await harness.waitForLoading();
  harness.step(0.5);
};

/**
 * Polls at most 60 times with 0.25 seconds of game time each, so the condition has 15 seconds to
 * come true. The final check makes a timeout fail here instead of at some later, less clear place.
 */
async function waitUntil(condition: () => boolean): Promise<void> {
  for (let i = 0; i < 60 && !condition(); i++) {
    await harness.waitForLoading();
    harness.step(0.25);
  }
  expect(condition()).toBe(true);
}

// The used attempts in the button text are three free ones plus the purchased ones minus the
// remaining ones. With 1 purchased and 0 remaining, 3 + 1 - 0 gives 4 of 5. The second text is the
// word for free, the word for continuing while a purchased attempt is left, a price of 50 or 80,
// or a refusal after two purchases. The last column is the red dot, which is lit only while free
// attempts remain.
test.each([
  [0, 3, '挑战(0/5)', '免费', true],
  [0, 1, '挑战(2/5)', '免费', true],
  [0, 0, '挑战(3/5)', '50', false],
  [1, 1, '挑战(3/5)', '继续挑战', false],
  [1, 0, '挑战(4/5)', '80', false],
  [2, 1, '挑战(4/5)', '继续挑战', false],
  [2, 0, '挑战(5/5)', '挑战次数不足', false],
])(
  'with %i purchased and %i remaining challenges, the button shows %s and %s',
  async (purchasedNum, num, text, cost, isLit) => {
    // Changes just the client's copy of the data, so each row can set up a state without playing
    // through it.
    GuildModule.Ins.bosses.updateData({ info: { killedId: 0, num, purchasedNum } });
    await waitForUpdate();
    expect([getChallengeButtonText(), getLabelText('costNum'), NoticeMgr.Ins.hasRedDot(NoticeType.GuildBoss)]).toEqual([
      text,
      cost,
      isLit,
    ]);
  },
);

test('the guild hall shows the same life as the screen of the boss, and a boss with little life left has 1%', async () => {
  UIMgr.Ins.open(GuildMainView, UILayerType.View);
  await waitForUpdate();
  const lives: string[][] = [];
  // These are 79.3% and 0.3% of the full life. Both have to be rounded up, to 80% and 1%; rounding
  // to the nearest number would give 79% and 0%.
  for (const life of [793, 3]) {
    GuildModule.Ins.bosses.updateData({ boss: { id: 1, life, lifeMax: 1000 } });
    await waitForUpdate();
    lives.push([getLabelText('blood_pro_lb', 'GuildMainView'), getLabelText('blood_pro_lb')]);
  }
  expect(lives).toEqual([
    ['80%', '80%'],
    ['1%', '1%'],
  ]);
});

test('other members see a hit at once, the attacker sees it after the result, and the reward is paid once', async () => {
  const getDevotion = () => WalletModule.Ins.getCurrency(Money.EPropertyTypeDevote);
  expect([getLabelText('blood_pro_lb'), getLabelText('my_damage_lb')]).toEqual(['100%', '未上榜']);
  challengeAsOtherClient(1);
  await waitForUpdate();
  // The reference for the checks below: life after the other member's hit, but before the player's
  // own.
  const lifeBeforeFight = getLabelText('blood_pro_lb');
  expect(lifeBeforeFight).not.toBe('100%');

  harness.tap('challenge_btn');
  // The second tap comes while the first challenge is under way. The counter of 1/5 at the end
  // shows that the two taps used one attempt.
  harness.tap('challenge_btn');
  const scene = BattleMgr.Ins.sceneOf(BATTLE_TYPE);
  await waitUntil(() => scene.battleUUID !== '');
  const bossPush = harness.otherClient.receivedPushes(BossProto.GuildTranscriptBossP_GuildTranscript_S2C).at(-1)!;
  // The other client already knows both attackers, although the fight is still being shown to the
  // player. The player's own screen must not give away the result yet, so life, rank and attempts
  // are checked to be unchanged.
  expect(bossPush.boss!.ranks).toHaveLength(2);
  expect([getLabelText('blood_pro_lb'), getLabelText('my_damage_lb'), getChallengeButtonText()]).toEqual([
    lifeBeforeFight,
    '未上榜',
    '挑战(0/5)',
  ]);
  expect(getDevotion()).toBe(0);
  scene.skip();
  await waitUntil(() => UIMgr.Ins.isOpen('BattleResultView'));
  harness.step(2);
  // The result view already shows the reward, but the boss screen behind it keeps the old life
  // until that view is closed.
  expect([getLabelText('blood_pro_lb'), harness.find('gp_reward').active]).toEqual([lifeBeforeFight, true]);
  UIMgr.Ins.close('BattleResultView');
  await waitForUpdate();
  expect([
    getLabelText('blood_pro_lb') === lifeBeforeFight,
    getLabelText('my_damage_lb') === '未上榜',
    getChallengeButtonText(),
  ]).toEqual([false, false, '挑战(1/5)']);
  // Compares the client's wallet with the amount on the server. A reward that was added twice on
  // either side would show 100 instead of 50.
  expect([getDevotion(), amountOf(harness.player, Entity.EEntityTypeMoney, Money.EPropertyTypeDevote)]).toEqual([
    50, 50,
  ]);
});

test('challenging a boss that was just beaten uses no attempt, and shows the next boss', async () => {
  const { otherPlayer } = harness;
  otherPlayer.world.transact(() => {
    grant(
      otherPlayer,
      STRONG_HEROES.map((id) => [Entity.EEntityTypeHero, unitCodeOf(id) + 11, 1] as const),
    );
    // Relies on granted heroes being at the end of the list, so the last five are the strong ones.
    const strongHeroes = heroesOf(otherPlayer).slice(-STRONG_HEROES.length);
    // Strong heroes get the positions 1 to 5. For the others indexOf returns -1, so their position
    // becomes 0 and they leave the formation.
    for (const hero of heroesOf(otherPlayer)) hero.pos = strongHeroes.indexOf(hero) + 1;
    for (const hero of strongHeroes) hero.level = 200;
  });
  // Up to three hits on the first boss are allowed for beating it. An answer without info counts
  // as 0, so the maximum below is 1 if at least one answer reports the boss as beaten.
  const killedIds = [1, 1, 1].map((id) => challengeAsOtherClient(id).info?.killedId ?? 0);
  expect(Math.max(...killedIds)).toBe(1);
  // Simulates a client that doesn't know yet that the boss is beaten.
  GuildModule.Ins.bosses.updateData({ info: { killedId: 0, num: 3, purchasedNum: 0 } });
  // The client still believes that the first boss is alive and challenges it. The checks below
  // expect the true killedId and a full set of attempts, 0 of 5 used.
  GuildModule.Ins.bosses.challenge({}, () => {});
  await waitForUpdate();
  expect([
    GuildModule.Ins.guildTranscriptInfo?.killedId,
    getChallengeButtonText(),
    getLabelText('blood_pro_lb'),
  ]).toEqual([...[1, '挑战(0/5)', '0%']]);
  // The beaten boss stays on the screen with 0% at first. Two more seconds pass before the next
  // boss appears with full life.
  harness.step(2);
  expect(getLabelText('blood_pro_lb')).toBe('100%');
  // The ranking of a beaten boss stays available.
  openBossRanking(1);
  await waitForUpdate();
  // Only the other player has hit this boss, so the name in the ranking has to be theirs.
  expect(harness.find('nameTxt').getComponent(Label)!.string).toBe(`冒险者${otherPlayer.id}`);
});

test('a member who is removed during a fight is notified once and returns to the home screen', async () => {
  harness.tap('challenge_btn');
  await waitUntil(() => harness.isOpen('GuildTranscriptBattleView'));
  const operationType = GuildProto.EGuildOperationType_Guild_Enum.TickOut;
  // The other client founded the guild, which allows it to remove members.
  harness.otherClient.ask(GuildProto.GuildOperation_Guild_C2S, { operationType, id: harness.player.id });
  await waitForUpdate();
  expect(UIMgr.Ins.getTopView(UILayerType.View)).toBeNull();
  // The fight ends in the background, and the player still gets the reward.
  harness.step(90);
  await waitForUpdate();
  expect(UIMgr.Ins.getTopView(UILayerType.View)?.name).toBe('BattleResultView');
  // Counts the messages, because a check for mere presence would also pass if the message were
  // shown twice.
  expect(harness.shownMessages.filter((text) => text === '您已离开联盟')).toHaveLength(1);
});
