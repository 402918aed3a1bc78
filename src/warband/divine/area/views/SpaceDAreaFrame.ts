import { TabFrame } from "@/widgets/kit/TabFrame";
import { areaDot } from "../../redPoints";
import { SpaceDAreaView } from "./SpaceDAreaView";

/** The map of one area of the expedition. */
export class SpaceDAreaFrame extends TabFrame {
  constructor(id: string) {
    super(id, [{ key: 0, label: "dexp_map", page: () => new SpaceDAreaView(), redDot: areaDot }]);
  }
}
