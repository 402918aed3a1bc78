/*
 * Shows the card packs in a frame with a single tab, whose red dot is checked on the same events
 * as the dots of the type tabs inside.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { randomCardChecks } from "../redPoints";
import { PACK_EVENTS, RandomCardPackView } from "./RandomCardPackView";

export class RandomCardPackFrame extends TabFrame {
  constructor(id: string) {
    super(id, [
      {
        key: 0,
        label: "rc_packs",
        page: () => new RandomCardPackView(),
        background: sceneryName("randomCards"),
        redDot: { check: randomCardChecks.checkRandomPackEnterRed, events: PACK_EVENTS },
      },
    ]);
  }
}
