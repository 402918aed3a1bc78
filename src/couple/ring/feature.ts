/*
 * Plugs the ring into the game as one more system of the shared card code: `CpRingManager` holds
 * its state, the proxy feeds on its messages, and `register` hands the same manager to the card
 * system, the red dot and the couple's attributes. The door in the couple frame and the entry on
 * the role page share one opener and one dot.
 */
import { addCardEntrances } from "@/advance/shared/addCardEntrances";
import { addCardSystem } from "@/advance/shared/addCardSystem";
import { CardMsgProxy } from "@/advance/shared/CardMsgProxy";
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { swallowedAttrs } from "@/advance/shared/rules/cardAttrs";
import { systemDot } from "@/advance/shared/systemDots";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { addRoleEntry } from "@/role/frame/roleEntries";
import { coupleShares } from "../bond/coupleShares";
import { coupleArt } from "../coupleArt";
import { coupleDoors } from "../frame/coupleDoors";
import { CpRingManager } from "./CpRingManager";
import { RING_SWITCH, RingJump, RingType, SKILL_LOOK } from "./protocol";
import { ringChecks } from "./redPoints";
import { ringSkill, ringSkillSource } from "./ringSkill";
import { ringSystem } from "./ringSystem";
import { bondAttrs } from "./rules";
import type { CpRingFrame } from "./views/CpRingFrame";
import type { CpTipsFrame } from "./views/CpTipsFrame";

declare module "@/core/App" {
  interface AppMembers {
    cpRing: CpRingManager;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    CpRingFrame: CpRingFrame;
  }
  interface Popups {
    CpTipsFrame: CpTipsFrame;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openCpRing(page?: number): void;
  }
}

/**
 * Reads `App.cpRing` when it is constructed, so the model has to be in place before the proxy is
 * made.
 */
class CpRingMsgProxy extends CardMsgProxy {
  constructor() {
    super(App.cpRing);
  }
}

export default defineFeature({
  models: () => ({ cpRing: CpRingManager.instance }),
  proxies: [CpRingMsgProxy],
  frames: { [UIConst.CPRING]: () => import("./views/CpRingFrame") },
  popups: { CpTipsFrame: () => import("./views/CpTipsFrame") },
  skillSources: [ringSkillSource],
  register() {
    const ring = CpRingManager.instance;
    addCardSystem(ring);
    // Just the look with `SKILL_LOOK`, 1, has a skill text; for the others the answer is
    // `undefined`, as it is when `ringSkill()` finds nothing.
    addGrowthOwner(RingType.Look, {
      skillText: ({ sonType }) => (sonType === SKILL_LOOK ? ringSkill()?.desc : undefined),
    });
    addRedPointChecks(ringChecks);
    addOpenHelpers({ openCpRing: addCardEntrances(ringSystem, { grade: RingJump.ring, cards: RingJump.looks }) });
    // The wrapper passes no argument on, so whatever a click hands over cannot be taken for the
    // optional page number.
    const open = () => SwitchHelps.openCpRing();
    const redDot = systemDot(ring);
    coupleDoors.register("ringBtn", {
      label: "cp_ring",
      picture: coupleArt("ring"),
      side: "left",
      order: 10,
      open,
      shown: () => isopen(RING_SWITCH, false),
      redDot,
    });
    addRoleEntry("cpRingBtn", { switchId: RING_SWITCH, click: open, redDot, quiet: true });
    // Worked out anew at each call, so a marriage or a divorce counts at the next one. The
    // player's own ring counts in either case; the partner's share, scaled by `ring_per`, is
    // `undefined` without a marriage, and the list then carries that `undefined` as its last
    // entry.
    coupleShares.register("ring", () => {
      const { isMarried, partnerRing, ring_per } = App.cp.cpInfo;
      const partners = isMarried ? bondAttrs(partnerRing, ring_per) : undefined;
      return [...ring.attrsOf(), swallowedAttrs(ring), partners];
    });
  },
});
