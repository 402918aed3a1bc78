/*
 * Wraps the sword view as the single tab of a frame, with its title, background and red dot.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { swordsDot } from "../redPoints";
import { NineFairySwordView } from "./NineFairySwordView";

/** Where the nine-fairy swords are raised and worn. */
export class NineFairySwordFrame extends TabFrame {
  constructor(id: string) {
    super(id, [
      {
        key: 0,
        label: "nfs_title",
        // A function, so `TabFrame` decides when the view is built.
        page: () => new NineFairySwordView(),
        background: sceneryName("nineSwords"),
        redDot: swordsDot,
      },
    ]);
  }
}
