/*
 * Wraps the unlocking view as the single tab of a frame and gives that tab a red dot of its own.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { NINE_SWORD_EVENTS } from "../NineFairySwordManager";
import { nineSwordChecks } from "../redPoints";
import { NineFairySwordShowView } from "./NineFairySwordShowView";

/** Where the nine-fairy swords are unlocked, one after another. */
export class NineFairySwordShowFrame extends TabFrame {
  constructor(id: string) {
    super(id, [
      {
        key: 0,
        label: "nfs_show",
        page: () => new NineFairySwordShowView(),
        background: sceneryName("nineSwords"),
        redDot: {
          // Either reason lights the dot; the task check runs just when the first one fails.
          check: () => nineSwordChecks.CheckNineFSwordActRP() || nineSwordChecks.CheckNineFSwordTaskRp(),
          events: NINE_SWORD_EVENTS,
        },
      },
    ]);
  }
}
