/*
 * Registers the guardian beast with the systems that refer to it by name: frames, formulas, red
 * points, open helpers and jumps. The `declare module` blocks add the matching types, so a name
 * has to agree in both places.
 */
import { addFormulas } from "@/battle/formulas/ComputeFormula";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { bandScreens, isInBand } from "../model/bandScreens";
import { BandSwitch } from "../model/rules";
import { beastChecks } from "./redPoints";
import { BEAST_JUMP, getBattleTeamEudemonUpExp } from "./rules";
import type { BattleTeamEudemonFrame } from "./views/BattleTeamEudemonFrame";
import type { BattleTeamEudemonTargetFrame } from "./views/BattleTeamEudemonTargetFrame";

/**
 * An interface can extend a named type but not a bare `typeof` expression, hence this alias.
 */
type BeastChecks = typeof beastChecks;

declare module "@/battle/formulas/ComputeFormula" {
  interface Formulas {
    /**
     * Typed from the function itself, so a changed signature reaches the callers of the formula.
     */
    getBattleTeamEudemonUpExp: typeof getBattleTeamEudemonUpExp;
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends BeastChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    BattleTeamEudemonFrame: BattleTeamEudemonFrame;
    BattleTeamEudemonTargetFrame: BattleTeamEudemonTargetFrame;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openBattleTeamEudemon(): void;
  }
}

export default defineFeature({
  frames: {
    // Loaded when the frame is first needed; the imports of the frames above are types only and do
    // not pull the views in.
    BattleTeamEudemonFrame: () => import("./views/BattleTeamEudemonFrame"),
    BattleTeamEudemonTargetFrame: () => import("./views/BattleTeamEudemonTargetFrame"),
  },
  register() {
    bandScreens.add("BattleTeamEudemonFrame").add("BattleTeamEudemonTargetFrame");
    addFormulas({ getBattleTeamEudemonUpExp });
    addRedPointChecks(beastChecks);
    // The helper carries the conditions for opening: the beast's switch and membership of a band.
    addOpenHelpers({
      openBattleTeamEudemon: openHelper({
        screen: "BattleTeamEudemonFrame",
        switches: [BandSwitch.Beast],
        allows: isInBand,
      }),
    });
    // The jump goes through the helper, so the same conditions hold for it.
    addJump(BEAST_JUMP, () => SwitchHelps.openBattleTeamEudemon(), { openType: BandSwitch.Beast });
  },
});
