/*
 * Builds the tab window of the arena with a single tab, keyed 0, whose page comes from a factory
 * and whose red dot follows the enter check.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { CROSS_ARENA_EVENTS, crossArenaChecks } from "../redPoints";
import { CrossArenaView } from "./CrossArenaView";

export class CrossArenaFrame extends TabFrame {
  constructor(id: string) {
    const redDot = { check: crossArenaChecks.checkCrossArenaEnterRp, events: CROSS_ARENA_EVENTS };
    super(id, [{ key: 0, label: "crossarena96", page: () => new CrossArenaView(), redDot }], {
      background: sceneryName("cross_arena"),
    });
  }
}
