/*
 * Registers the role frame: its screen, its guide, its opener, its red point checks and the link
 * to the equipment page. The main screen's role button is bound apart from this, in the config
 * step. The declarations add the matching types to the shared interfaces, so that other code can
 * call openRoleFrame and report to the guide with checked arguments.
 */
import { raceButton } from "@/activity/races/views/raceButton";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import { GuideView } from "@/core/guide/GuideView";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import type { DisplayObject, ToggleButtonGroup } from "@/engine";
import { bindSlot } from "@/mainui/bindSlot";
import { hubRedDot } from "@/widgets/kit/hubTabs";
import { NoviceNodeRoleWear } from "./guideNodes";
import { RoleJump, RoleTab } from "./RoleTab";
import { checkMoreEquipRedPoint, checkRoleTogRed, equipmentTabDot } from "./redPoints";
import { roleEntries } from "./roleEntries";
import type { RoleFrame } from "./views/RoleFrame";

/**
 * Buttons that may be absent still keep their place in a report, as undefined.
 */
type MaybeButton = DisplayObject | undefined;

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    RoleFrame: RoleFrame;
  }
}

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openRoleFrame(page?: number): void;
  }
}

declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    /**
     * The step number tells the two reports apart. After it, the controls of step 2 stand in the
     * order of RoleControl: wearBtn is place 0, pinionBtn 1, and petBtn 5. The guide finds a
     * control by that place, so a change of order here has to be made there as well.
     */
    [GuideView.Role]:
      | [step: 1, tabs: ToggleButtonGroup, closeBtn: MaybeButton]
      | [
          step: 2,
          wearBtn: DisplayObject,
          pinionBtn: MaybeButton,
          artifactBtn: MaybeButton,
          fashionBtn: MaybeButton,
          suitBtn: MaybeButton,
          petBtn: MaybeButton,
        ];
  }
}

const openRoleFrame = openHelper({ screen: UIConst.ROLE });

function bindRoleButton(): void {
  // The entries are passed as a function, so they are read when the button asks for them and not
  // at this call.
  bindSlot("roleBtn", {
    cls: raceButton(() => roleEntries.values()),
    // A tap leads to the equipment tab, even when the dot was lit by another one.
    click: () => openRoleFrame(RoleTab.Equipment),
    dot: hubRedDot(UIConst.ROLE, equipmentTabDot),
  });
}

export default defineFeature({
  frames: { [UIConst.ROLE]: () => import("./views/RoleFrame") },
  guides: { [GuideId.RoleWear]: NoviceNodeRoleWear },
  register() {
    addOpenHelpers({ openRoleFrame });
    addRedPointChecks({ checkMoreEquipRedPoint, checkRoleTogRed });
    // The link opens the equipment tab, and it counts as a way to grow while the check finds
    // better equipment to wear.
    addJump(RoleJump.Equipment, () => openRoleFrame(RoleTab.Equipment), {
      page: UIConst.ROLE,
      canGrow: checkMoreEquipRedPoint,
    });
  },
  // Its dot follows the tabs and entries of other features, which have all registered by then.
  steps: { config: bindRoleButton },
});
