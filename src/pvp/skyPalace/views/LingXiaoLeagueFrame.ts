/*
 * Opens the sky palace as a tabbed frame with one tab from the start, whose page comes from a
 * factory and whose dot follows palaceDot.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { palaceDot } from "../buildings";
import { LeagueTab } from "../palace";
import { LingXiaoMainView } from "./LingXiaoMainView";

/** The way into the sky palace. */
export class LingXiaoLeagueFrame extends TabFrame {
  constructor(id: string) {
    super(id, [{ key: LeagueTab.Palace, label: "lx_palace", page: () => new LingXiaoMainView(), redDot: palaceDot }], {
      background: sceneryName("sky_palace"),
    });
  }
}
