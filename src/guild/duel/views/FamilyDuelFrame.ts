/*
 * Wraps the duel's view in a tabbed window with a single tab, which carries the duel's red dot.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { duelDot } from "../redPoints";
import { FamilyDuelView } from "./FamilyDuelView";

export class FamilyDuelFrame extends TabFrame {
  constructor(id: string) {
    super(id, [{ key: 0, label: "guild_duel", page: () => new FamilyDuelView(), redDot: duelDot }], {
      background: sceneryName("guild_duel"),
    });
  }
}
