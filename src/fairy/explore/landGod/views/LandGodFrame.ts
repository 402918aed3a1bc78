import { TabFrame } from "@/widgets/kit/TabFrame";
import { LAND_GOD_EVENTS, landGodChecks } from "../redPoints";
import { LandGodTypesView } from "./LandGodTypesView";
import { LandGodView } from "./LandGodView";

export class LandGodFrame extends TabFrame {
  constructor(id: string) {
    super(id, [
      {
        key: 0,
        label: "landgod_temple",
        page: () => new LandGodView(),
        redDot: {
          check: () => landGodChecks.checkLandgodOpenRP() || landGodChecks.checkLandgodRedPoint(),
          events: LAND_GOD_EVENTS,
        },
      },
      {
        key: 1,
        label: "landgod_types",
        page: () => new LandGodTypesView(),
        redDot: { check: landGodChecks.checkLandgodActRP, events: LAND_GOD_EVENTS },
      },
    ]);
  }
}
