import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import type { ClaimState } from "@/widgets/kit/claimState";
import { FamilyBossMsgProxy } from "../FamilyBossMsgProxy";
import { BOSS_EVENTS } from "../redPoints";
import { awardState, GUILD_BOSS } from "../rules";
import { StepAwardPop } from "./StepAwardPop";

export class FamilyBossStepAwardPop extends StepAwardPop {
  constructor() {
    super("FamilyBossStepAwardPop", "familyboss01", GUILD_BOSS, BOSS_EVENTS);
  }

  protected override stateOf(round: number): ClaimState {
    return awardState(round, this.passed, App.familyboss.getMyRound());
  }

  protected override titleOf(round: number): string {
    const colour = this.passed >= round ? Color.C : Color.D;
    return Language.getString("familyboss68", round, colour, Math.min(this.passed, round), round);
  }

  protected override claim(): void {
    FamilyBossMsgProxy.sendRciveInfo();
  }

  private get passed(): number {
    return App.familyboss.getCutRound() - 1;
  }
}
