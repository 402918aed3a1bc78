import { claimableStages, type StageStatus, stageStatus } from "./rules";

/** The staged sign-in rewards (`App.rewardHall`). */
export class RewardHallManager {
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
