/*
 * Puts the pack list in a tabbed window of one page, whose tab carries the same dot as the mode
 * entry.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { packsDot } from "../packs";
import { BattleTeamPackView } from "./BattleTeamPackView";

export class BattleTeamPackFrame extends TabFrame {
  constructor(id: string) {
    super(id, [{ key: 0, label: "band_packs", page: () => new BattleTeamPackView(), redDot: packsDot }], {
      background: sceneryName("band_camp"),
    });
  }
}
