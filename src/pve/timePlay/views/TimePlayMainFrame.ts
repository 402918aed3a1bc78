/*
 * Builds one tab per entry of TIME_WORLDS, each with its own scenery, dot and page. Keys are
 * positions counted from 0, while labels and pages use the world itself.
 */
import { UIConst } from "@/core/ui/UIConst";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { TIME_WORLDS } from "../protocol";
import { isWorldOpen, worldDot } from "../redPoints";
import { worldScenery } from "../timeArt";
import { TimePlayView } from "./TimePlayView";

/** The three worlds, a tab each. */
export class TimePlayMainFrame extends TabFrame {
  constructor() {
    super(
      UIConst.TIME_PLAY_MAIN,
      TIME_WORLDS.map((world, key) => ({
        key,
        name: `worldBtn${world}`,
        label: `time_world_${world}`,
        background: sceneryName(worldScenery(world)),
        // Passed as a function, so that the frame can ask again rather than keep the state from
        // construction.
        shown: () => isWorldOpen(world),
        page: () => new TimePlayView(world),
        redDot: worldDot(world),
      })),
    );
  }
}
