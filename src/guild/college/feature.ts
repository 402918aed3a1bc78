/*
 * Hooks the college into the rest of the game: its frame, red points, growth grades, open helper,
 * function entry, jump and town building. The helper, the function entry and the jump share one
 * `enter`, and the building reaches it through `SwitchHelps`. The module declarations beside it
 * make the new names known to the type checker and do nothing at run time.
 */
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { guildScreens } from "../model/FamilyManager";
import { isMember } from "../model/isMember";
import { townTenants } from "../town/buildings";
import { COLLEGE_EVENTS, collegeChecks } from "./redPoints";
import { COLLEGE_JUMP, COLLEGE_SWITCH, collegeGrades } from "./rules";
import type { FamilyCollegeFrame } from "./views/FamilyCollegeFrame";

type CollegeChecks = typeof collegeChecks;

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** Another discipline has been chosen. */
    FAMILY_COLLEGE_SEL: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends CollegeChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openFamilyCollege(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FamilyCollegeFrame: FamilyCollegeFrame;
  }
}

export default defineFeature({
  frames: { FamilyCollegeFrame: () => import("./views/FamilyCollegeFrame") },
  register() {
    const open = openHelper({ screen: "FamilyCollegeFrame", switches: [COLLEGE_SWITCH], params: () => [] });
    // Membership is tested at each call, so a player who has left the guild gets no further than
    // this, whichever entry was used.
    const enter = () => void (isMember() && open());
    addRedPointChecks(collegeChecks);
    // Object keys come back as strings, so the master type is turned into a number again. The
    // grade is looked up in the college at each call, and a missing one counts as 0.
    for (const [type, gradeOf] of Object.entries(collegeGrades)) {
      addGrowthOwner(Number(type), { star: (sonType) => gradeOf(App.family.collegeInfo, sonType) ?? 0 });
    }
    addOpenHelpers({ openFamilyCollege: enter });
    functionEntries.register(COLLEGE_SWITCH, enter);
    addJump(COLLEGE_JUMP, enter, { openType: COLLEGE_SWITCH, page: "FamilyCollegeFrame" });
    guildScreens.add("FamilyCollegeFrame");
    townTenants.register("FamilyBloodBtn", {
      open: () => SwitchHelps.openFamilyCollege(),
      dot: { check: collegeChecks.checkFamilyCollege, events: COLLEGE_EVENTS },
    });
  },
});
