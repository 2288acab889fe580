import { testCommand } from '#sandbox/common/testCommand';
import { changePoints, pointsOf } from './season';
import { tellStanding } from './today';

/** Puts the player anywhere in the season. */
testCommand('setSeasonArenaGrade', (player, { grade }: { grade: number }) => {
  if (!(grade > 0)) return '积分必须大于0';
  changePoints(player, grade - pointsOf(player));
  tellStanding(player);
  return undefined;
});
