/*
 * Plugs the swords into the rest of the client. The definition supplies the model behind `App.ns`,
 * the message proxy, the lazily loaded views and the skill source; `register` then adds red
 * points, jumps, the trump entry, the profile tab and the growth owners. The growth owners are
 * thin adapters: shared card pages ask them for stars, verdicts and attributes, and they pass the
 * question on to the one NewSwordManager.
 */
import { countHeld } from "@/advance/shared/cardTabs";
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { costOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { trumpEntries } from "@/advance/trump/trumpEntries";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { sumOf } from "@/core/utils/lists";
import { profileTabs } from "@/social/profile/profileTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { NewSwordManager, SWORD_EVENTS } from "./NewSwordManager";
import { NewSwordMsgProxy } from "./NewSwordMsgProxy";
import { NEW_SWORD_JUMP, NEW_SWORD_SWITCH, SWORD_FEEDING_JUMP, SwordType } from "./protocol";
import { newSwordChecks, swordsDot } from "./redPoints";
import { newSwordSkills, swordSkillText } from "./swordSkill";
import type { NewSwordAttrPopUI } from "./views/NewSwordAttrPopUI";
import type { NewSwordFrame } from "./views/NewSwordFrame";

declare module "@/core/App" {
  interface AppMembers {
    ns: NewSwordManager;
  }
}

/**
 * The views are imported as types, which vanish at run time, so their code loads through the
 * dynamic imports below.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    NewSwordFrame: NewSwordFrame;
  }
  interface Popups {
    NewSwordAttrPopUI: NewSwordAttrPopUI;
  }
}

/**
 * Optional, so readers must cope with a profile that has no sword positions.
 */
declare module "@/social/profile/OtherPlayerVo" {
  interface OtherPlayerInfo {
    /** The sword in each fight position. */
    flys_array?: Record<number, number>;
  }
}

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openNewSwordFrame(page?: number): void;
  }
}

/**
 * Shared by the switch entry, both jumps, the trump entry and the star page, so that they pass
 * through the same switch.
 */
const openNewSwordFrame = openHelper({
  screen: UIConst.NEW_SWORD,
  switches: [NEW_SWORD_SWITCH],
  pageEvent: "CHANGE_PAGE",
});

/** A hidden sword counts only once the player has it, or could. */
function shownStars(): number {
  const { ns } = App;
  const isKnown = (stars: number, tid: number) => stars > 0 || countHeld(tid) > 0;
  return sumOf(rowsOf(SwordType.Star), (sword) => {
    const stars = ns.getStarGrade(sword.sonType);
    return !sword.hide || isKnown(stars, costOf(sword).tid) ? stars : 0;
  });
}

export default defineFeature({
  models: () => ({ ns: NewSwordManager.instance }),
  proxies: [NewSwordMsgProxy],
  frames: { [UIConst.NEW_SWORD]: () => import("./views/NewSwordFrame") },
  popups: { NewSwordAttrPopUI: () => import("./views/NewSwordAttrPopUI") },
  skillSources: [newSwordSkills],
  register() {
    const { instance: swords } = NewSwordManager;
    addRedPointChecks(newSwordChecks);
    addOpenHelpers({ openNewSwordFrame });
    functionEntries.register(NEW_SWORD_SWITCH, () => openNewSwordFrame());
    // `canGrow` asks for growth and waiting positions alone, whereas the trump entry's `swordsDot`
    // also counts the bonds.
    addJump(NEW_SWORD_JUMP, () => openNewSwordFrame(), {
      openType: NEW_SWORD_SWITCH,
      page: UIConst.NEW_SWORD,
      canGrow: newSwordChecks.newSwordEnter,
    });
    // Page 1 is where swords are fed; the star page below opens page 0.
    addJump(SWORD_FEEDING_JUMP, () => openNewSwordFrame(1), { openType: NEW_SWORD_SWITCH, page: UIConst.NEW_SWORD });
    trumpEntries.register("sword", {
      switchId: NEW_SWORD_SWITCH,
      open: openNewSwordFrame,
      stars: shownStars,
      redDot: swordsDot,
    });
    profileTabs.register("swords", {
      key: "swords",
      label: "chat140",
      order: 50,
      page: lazyPage("ChatBladeFightView", () => import("./views/ChatBladeFightView")),
    });
    // A fed sword's grade stands in as its star. It is derived from the total exp at each call,
    // not stored.
    addGrowthOwner(SwordType.Up, { star: (sword) => swords.getUpBySub(sword) });
    addGrowthOwner(SwordType.UpPart, { star: (part) => swords.getUpPartLv(part) });
    // A part's verdict depends on the items held, so the events must include the goods update as
    // well as the star push.
    addGrowthOwner(SwordType.StarPart, {
      events: SWORD_EVENTS,
      star: (part) => swords.getStarPartGrade(part),
      starVerdict: ({ sonType }) => swords.partVerdict(sonType),
    });
    addGrowthOwner(SwordType.Star, {
      events: SWORD_EVENTS,
      inAlbum: true,
      ratedByStars: true,
      look: { part: "w" },
      // The methods are wrapped in arrows to keep their `this`. `cardSort` can be passed bare,
      // being an arrow field of the state.
      star: (sword) => swords.getStarGrade(sword),
      starPower: (sword) => swords.getStarCap(sword),
      godForce: () => swords.getBladeGodForce(),
      shownAttrs: ({ sonType }, star) => swords.starAttrs(sonType, star),
      skillText: ({ sonType }) => swordSkillText(sonType),
      cardSort: swords.cardSort,
      // Wider than `starVerdict`: the dot also lights when one of the sword's parts can be raised.
      cardDot: ({ sonType }) => newSwordChecks.nSStarCardRed(sonType),
      starVerdict: ({ sonType }) => swords.starVerdict(sonType),
      // Parts that have the next star, out of the parts needed. A sword at star 2 with five parts,
      // three of them at star 3 or more, gives [3, 5].
      starProgress: ({ sonType }) => [swords.getStarGradePro(sonType), swords.getStarPartSubVec(sonType).length],
      sendStar: NewSwordMsgProxy.upStar,
      // Without a page, the star can be gained right away. Otherwise the answer is a function that
      // opens the star page at this sword, where its parts can be raised.
      starPage: ({ sonType }) =>
        swords.starVerdict(sonType).ok ? undefined : () => void openNewSwordFrame(0, sonType),
      openAttrPop: (sword) =>
        void App.ui.showPopupByName("NewSwordAttrPopUI", [SwordType.Star, sword], UIConst.COLLECTION),
    });
  },
});
