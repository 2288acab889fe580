import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EExpType_Exp_Enum as Exp } from '#proxy/ExpProto';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { honorLevelPoints, honorLevels, levelAt } from '#rules/activities/honor';
import type { Player } from '#sandbox/core/Player';
import { rowsOf } from '#sandbox/features/activity/registerActivity';
import { pointsReader, registerPass } from './passes';
// This import has to come first, because activities end in the order in which they are registered. The tasks have to
// end before the pass, so that the points of the last day still count.
import './taskLists';

const honorPoints = pointsReader(Exp.EExpTypeHonorOrder);
const superChest = () => rowsOf(Code.HonorOrder)[1];
const levelProgress = (player: Player, start: number) =>
  levelAt(honorPoints(player) - start, honorLevelPoints(superChest()));

registerPass(Code.HonorOrder, {
  goodsId: () => rowsOf(Code.HonorOrder)[0],
  currentProgress: honorPoints,
  levels: () => honorLevels(superChest()),
  reachedLevel: (player, { start }) => levelProgress(player, start)[0],
  dataOf: (player, { state }, pass) => ({ ...pass, exp: levelProgress(player, state.start)[1] }),
  mail: Mail.EMailTypeHonorOrderRewards,
});
