/*
 * Hands out the boxes of the plane achievements and measures the progress of their tasks. Claiming
 * such a task adds to a score in the player's plane records, and that score unlocks boxes which
 * are taken one after the other. Score and index both live in achvInfo, which is pushed after each
 * change.
 */
import { ensureOpen, isOpen } from "@sandbox/server/core/switches";
import { drawInfo } from "@sandbox/server/draw/shared/draws";
import { taskClaimed } from "@sandbox/server/guide/tasks/taskBook";
import { defineServerFeature, ensure, on, type Player, when } from "@sandbox/server/runtime";
import { giveOrMail } from "@sandbox/server/social/mail/mail";
import { GoodsReason } from "@/core/goods/protocol";
import { sum, sumOf } from "@/core/utils/lists";
import { GODS_LUCK } from "@/draw/godsSpace/protocol";
import { TaskType } from "@/guide/task/protocol";
import { achievementRewards } from "@/pve/godsPlane/GodsPlane";
import { AchievementOp, PlaneRequest, PlaneSwitch } from "@/pve/godsPlane/protocol";
import { PlaneTask } from "@/pve/planeAchievements/protocol";
import { planeOf, pushPlane } from "./planes";
import { spaceCampsOf } from "./spaceCamps";

/** Takes the next box. */
function claim(player: Player): void {
  ensureOpen(player, PlaneSwitch.Achievements);
  const plane = planeOf(player);
  // Read before the index goes up, so that the test and the reward concern the same box.
  const box = plane.getAchvIndex();
  ensure(plane.getAchvCanDraw(box), "the score is too low");
  plane.achvInfo.index++;
  giveOrMail(player, achievementRewards(box), GoodsReason.Reward);
  pushPlane(player, "achvInfo");
}

export default defineServerFeature({
  requests: [
    on(PlaneRequest.achievements, [AchievementOp.Ask], (player) => pushPlane(player, "achvInfo")),
    on(PlaneRequest.achievements, [AchievementOp.Claim], claim),
  ],
  taskLists: {
    [TaskType.PlaneAchievement]: { isOn: (player) => isOpen(player, PlaneSwitch.Achievements) },
  },
  taskProgress: {
    // Progress is not counted up by events but read from the current records whenever it is asked
    // for, so these entries need no updating when a grade rises.
    [PlaneTask.Favour]: (player) => planeOf(player).getAthenaGrade(),
    [PlaneTask.SpaceFloors]: (player) => sum(Object.values(spaceCampsOf(player).expeditionInfo.floors)),
    [PlaneTask.SpaceDraws]: (player) => drawInfo(player, GODS_LUCK).total ?? 0,
    [PlaneTask.WeaponGrades]: (player) => sum(Object.values(planeOf(player).athenaWeaponInfo.parts)),
    [PlaneTask.ClothesGrades]: (player) =>
      sumOf(Object.values(planeOf(player).goldClothesInfo.ce), ({ grade }) => grade),
    [PlaneTask.StarSigns]: (player) => planeOf(player).getStarSignAllStep(),
    [PlaneTask.Labyrinth]: (player) => planeOf(player).mazeInfo.hl_,
    [PlaneTask.Zodiac]: (player) => sumOf(Object.values(planeOf(player).zodiacInfo), ({ grade }) => grade),
  },
  listeners: [
    when(taskClaimed, (player, { tt, p1 = 0 }) => {
      // Other task lists report here too and must not add to this score. A task worth 10 takes a
      // score of 40 to 50, and one without p1 adds nothing.
      if (tt !== TaskType.PlaneAchievement) return;
      planeOf(player).achvInfo.score += p1;
      pushPlane(player, "achvInfo");
    }),
  ],
});
