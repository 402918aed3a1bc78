/*
 * Wraps the draw in a frame with a single tab, whose red dot is the `vaultDot` that the band's
 * mode list also uses.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { vaultDot } from "../redPoints";
import { BattleTeamDrawView } from "./BattleTeamDrawView";

export class BattleTeamDrawFrame extends TabFrame {
  constructor(id: string) {
    super(id, [{ key: 0, label: "band_draw", page: () => new BattleTeamDrawView(), redDot: vaultDot }], {
      background: sceneryName("band_vault"),
    });
  }
}
