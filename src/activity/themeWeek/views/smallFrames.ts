import { App } from "@/core/App";
import { ActivityHubFrame } from "../../frame/views/ActivityHubFrame";
import type { FunnyVo } from "../../model/FunnyVo";

const present = (activity: FunnyVo | undefined): readonly FunnyVo[] => (activity ? [activity] : []);

/** The draw of the theme weeks. */
export class FTWLotteryFrame extends ActivityHubFrame {
  protected activities(): readonly FunnyVo[] {
    return present(App.funny.getFTWLottery());
  }
}

/** The theme weeks' gifts for time online. */
export class FunnyXianTuPackageFrame extends ActivityHubFrame {
  protected activities(): readonly FunnyVo[] {
    return present(App.funny.getOnlineFunnyVo());
  }
}
