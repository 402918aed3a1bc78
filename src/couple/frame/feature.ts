import { defineFeature } from "@/core/features/defineFeature";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { COUPLE_SWITCH } from "../model/rules";
import type { CpFrame } from "./views/CpFrame";

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** @param page A `CpPage`. */
    openCp(page?: number): boolean;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    CpFrame: CpFrame;
  }
}

export default defineFeature({
  frames: { [UIConst.CPFRAME]: () => import("./views/CpFrame") },
  register() {
    addOpenHelpers({ openCp: openHelper({ screen: UIConst.CPFRAME, switches: [COUPLE_SWITCH] }) });
  },
});
