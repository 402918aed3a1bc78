import type { HallInfo } from "./protocol";
import { claimableStages, type StageStatus, stageStatus } from "./rules";

/** The rewards for coming and for staying, the weekly card and the staged sign-in rewards (`App.rewardHall`). */
export class RewardHallManager implements HallInfo {
  logindays = 0;
  loginaward = 0;
  onlinetime = 0;
  onlineaward = 0;
  isWeeklyCard = false;
  weekDay = 0;
  receive = false;
  signCount = 0;
  /** Bit i is set once stage i is claimed. */
  stepStatus = 0;

  get hasClaimableStep(): boolean {
    return claimableStages(this.signCount, this.stepStatus).length > 0;
  }

  getStepStatus(stage: number): StageStatus {
    return stageStatus(stage, this.signCount, this.stepStatus);
  }
}
