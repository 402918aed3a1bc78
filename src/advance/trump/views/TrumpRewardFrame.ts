import { TabFrame } from "@/widgets/kit/TabFrame";
import { REWARD_CODES } from "../protocol";
import { checkTrumpRewardRp, REWARD_EVENTS } from "../trumpRewards";
import { TrumpRewardView } from "./TrumpRewardView";

const ONLY_TAB = "rewardBtn";

/** The reward packs of one growth system. */
export class TrumpRewardFrame extends TabFrame {
  private readonly shown: { code: number };

  constructor(id: string) {
    const shown = { code: 0 };
    const redDot = { check: () => checkTrumpRewardRp(shown.code), events: REWARD_EVENTS };
    super(id, [{ key: ONLY_TAB, name: ONLY_TAB, label: "trump_reward", page: () => new TrumpRewardView(), redDot }]);
    this.shown = shown;
    this.preData();
  }

  override preData(index: unknown = 0, sonType?: unknown): void {
    this.shown.code = REWARD_CODES[Number(index)] ?? 0;
    super.preData(ONLY_TAB, this.shown.code, sonType || 1);
  }
}
