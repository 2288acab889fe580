import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EExpType_Exp_Enum as Exp } from '#proxy/ExpProto';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { getHonorLevelPoints, getHonorLevels, getLevelAndExp } from '#rules/activities/honor';
import type { Player } from '#sandbox/core/Player';
import { rowsOf } from '#sandbox/features/activity/registerActivity';
import { createPointsReader, registerPass } from './passes';
// This import has to come first, because activities end in the order in which they are registered. The tasks have to
// end before the pass, so that the points of the last day still count.
import './taskLists';

const readHonorPoints = createPointsReader(Exp.EExpTypeHonorOrder);
const getSuperChest = () => rowsOf(Code.HonorOrder)[1];
const getLevelProgress = (player: Player, start: number) =>
  getLevelAndExp(readHonorPoints(player) - start, getHonorLevelPoints(getSuperChest()));

registerPass(Code.HonorOrder, {
  goodsId: () => rowsOf(Code.HonorOrder)[0],
  currentProgress: readHonorPoints,
  levels: () => getHonorLevels(getSuperChest()),
  reachedLevel: (player, { start }) => getLevelProgress(player, start)[0],
  dataOf: (player, { state }, pass) => ({ ...pass, exp: getLevelProgress(player, state.start)[1] }),
  mail: Mail.EMailTypeHonorOrderRewards,
});
