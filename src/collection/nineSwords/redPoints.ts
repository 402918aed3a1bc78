import { App } from "@/core/App";
import { anyDot } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { TaskType } from "@/guide/task/protocol";
import { ranksDot } from "@/social/ranks/kit/ranksDot";
import { RankType } from "@/social/ranks/RankType";
import { NINE_SWORD_EVENTS } from "./NineFairySwordManager";
import { NINE_SWORD_SWITCH } from "./protocol";

const canRise = (sword: number): boolean => App.nfs.getGrade(sword) > 0 && App.nfs.raiseVerdict(sword).ok;

export const nineSwordChecks = {
  /** An unlocked sword can be raised. */
  CheckNineFSwordUpStarRP: whileOpen(NINE_SWORD_SWITCH, () =>
    App.nfs.getSwordList().some(({ sonType }) => canRise(sonType)),
  ),
  /** The next sword can be unlocked. */
  CheckNineFSwordActRP: whileOpen(NINE_SWORD_SWITCH, () => App.nfs.isCanAct(App.nfs.getCurActStype())),
  /** A task that leads to a sword can be claimed. */
  CheckNineFSwordTaskRp: whileOpen(NINE_SWORD_SWITCH, () =>
    Object.values(App.task.getTasksByType(TaskType.NineFairySword)).some(({ tid }) =>
      App.task.checkTaskRp(tid, TaskType.NineFairySword),
    ),
  ),
};

/** The dot of the page where the swords are raised. */
export const swordsDot = anyDot(
  { check: nineSwordChecks.CheckNineFSwordUpStarRP, events: NINE_SWORD_EVENTS },
  ranksDot(RankType.NINEFAIRYSWORD_RANK),
);

type NineSwordChecks = typeof nineSwordChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends NineSwordChecks {}
}
