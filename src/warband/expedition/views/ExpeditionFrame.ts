import { TabFrame } from "@/widgets/kit/TabFrame";
import { layersDot } from "../redPoints";
import { ExpeditionView } from "./ExpeditionView";

/** The chapter that the player is in. */
export class ExpeditionFrame extends TabFrame {
  constructor(id: string) {
    super(id, [{ key: 0, label: "band_expedition_road", page: () => new ExpeditionView(), redDot: layersDot }]);
  }
}
