import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { NINE_SWORD_EVENTS } from "../NineFairySwordManager";
import { nineSwordChecks } from "../redPoints";
import { NineFairySwordView } from "./NineFairySwordView";

/** Where the nine-fairy swords are raised and worn. */
export class NineFairySwordFrame extends TabFrame {
  constructor(id: string) {
    super(id, [
      {
        key: 0,
        label: "nfs_title",
        page: () => new NineFairySwordView(),
        background: sceneryName("nineSwords"),
        redDot: { check: nineSwordChecks.CheckNineFSwordUpStarRP, events: NINE_SWORD_EVENTS },
      },
    ]);
  }
}
