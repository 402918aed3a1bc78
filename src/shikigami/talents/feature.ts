/*
 * Plugs the talents into the shikigami frame: their popups, red point checks, page and a button in
 * the top bar. The views come in through dynamic imports, so registering the feature does not load
 * them. Page and button lead to the same place, yet their dots differ: the page's follows the
 * talent checks and TALENT_EVENTS, the button's follows a login flag on App.shikigami.
 */
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { addBarButton } from "@/mainui/addBarButton";
import { lazyPage } from "@/widgets/kit/Tab";
import { addShikigamiPage } from "../frame/addShikigamiPage";
import { ShikigamiPage } from "../frame/ShikigamiPage";
import { ShikigamiJump, ShikigamiSwitch, SkgmType } from "../model/protocol";
import type { ShikigamiSkillTips } from "../stars/views/ShikigamiSkillTips";
import { cardAbilities } from "./cardAbilities";
import { TALENT_EVENTS, talentChecks } from "./redPoints";
import type { ShikigamiTalentPop } from "./views/ShikigamiTalentPop";

type TalentChecks = typeof talentChecks;

/**
 * Merging typeof talentChecks into the shared interface keeps names and signatures in step with
 * the object, so a new check needs no second declaration.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends TalentChecks {}
}

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    ShikigamiSkillTips: ShikigamiSkillTips;
    ShikigamiTalentPop: ShikigamiTalentPop;
  }
}

export default defineFeature({
  popups: {
    ShikigamiSkillTips: () => import("../stars/views/ShikigamiSkillTips"),
    ShikigamiTalentPop: () => import("./views/ShikigamiTalentPop"),
  },
  register() {
    const open = () => SwitchHelps.openShikigamiFrame(ShikigamiPage.Talents);
    addRedPointChecks(talentChecks);
    addGrowthOwner(SkgmType.Card, { abilities: cardAbilities });
    addShikigamiPage({
      key: ShikigamiPage.Talents,
      switchId: ShikigamiSwitch.Talents,
      jump: ShikigamiJump.Talents,
      label: "skgm_tab_talents",
      page: lazyPage("SkgTalentSkillView", () => import("./views/SkgTalentSkillView")),
      redDot: { check: talentChecks.checkTalentPage, events: TALENT_EVENTS },
    });
    // It stands among the day's news from a login until the page has been seen.
    addBarButton("top", {
      type: "talentShikigami",
      switches: [ShikigamiSwitch.Talents],
      // Button and dot read the same flag and look again on SKG_LOGIN_RED. Code that changes the
      // flag must dispatch that event, or the bar keeps its old state.
      check: () => App.shikigami.talentLoginRed,
      recheckOn: ["SKG_LOGIN_RED"],
      click: open,
      dot: { check: () => App.shikigami.talentLoginRed, events: ["SKG_LOGIN_RED"] },
    });
  },
});
