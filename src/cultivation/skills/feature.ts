/*
 * Registers the skill screens with the game: their model, views, guide, skill sources, red points,
 * growth owners and links. The main bar button, the function entries and the jumps all go through
 * `SwitchHelps.openSealedBook`, which picks the tab and checks its switch. Views are imported here
 * as types and loaded by `import()` when needed. Once the feature starts, `celebrateNewSkills`
 * begins to listen for learned skills.
 */
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { SkillTrack } from "@/battle/skills/protocol";
import { App } from "@/core/App";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { bindSlot } from "@/mainui/bindSlot";
import { celebrateNewSkills } from "./celebrateNewSkills";
import { NoviceNodeSealedbook } from "./guideNodes";
import { SecretTab, SkillJump, SkillSwitch, SkillTab, secretJump } from "./protocol";
import { skillChecks, skillsDot } from "./redPoints";
import { SkillGrowthManager } from "./SkillGrowthManager";
import { bigSkillSource, shentongSource } from "./skillSources";
import type { SealedBookFrame } from "./views/SealedBookFrame";
import type { SealedBookItemView, ShentongSkillItemView } from "./views/SkillBookPop";
import type { YanXiUpgPopUI } from "./views/YanXiUpgPopUI";

/**
 * Gives `App.skillGrowth` its type; the value comes from `models` below, under the same name.
 */
declare module "@/core/App" {
  interface AppMembers {
    skillGrowth: SkillGrowthManager;
  }
}

/**
 * The keys must match those of `frames` and `popups` below, since the types here and the loaders
 * there describe the same screens.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    SealedBookFrame: SealedBookFrame;
  }
  interface Popups {
    SealedBookItemView: SealedBookItemView;
    ShentongSkillItemView: ShentongSkillItemView;
    YanXiUpgPopUI: YanXiUpgPopUI;
  }
}

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openSealedBook(page?: number, jump?: number): void;
  }
}

/**
 * The big skills have no switch of their own and open together with the books.
 */
const TAB_SWITCHES = {
  [SkillTab.Books]: SkillSwitch.Book,
  [SkillTab.Shentong]: SkillSwitch.Shentong,
  [SkillTab.Secrets]: SkillSwitch.Secrets,
  [SkillTab.BigSkill]: SkillSwitch.Book,
};

export default defineFeature({
  models: () => ({ skillGrowth: SkillGrowthManager.instance }),
  frames: { SealedBookFrame: () => import("./views/SealedBookFrame") },
  popups: {
    // Two popups share one module, so loading either brings in both.
    SealedBookItemView: () => import("./views/SkillBookPop"),
    ShentongSkillItemView: () => import("./views/SkillBookPop"),
    YanXiUpgPopUI: () => import("./views/YanXiUpgPopUI"),
  },
  guides: { [GuideId.SealedBook]: NoviceNodeSealedbook },
  skillSources: [bigSkillSource, shentongSource],
  register() {
    addRedPointChecks(skillChecks);
    // Each owner tells how far its track has come. The star tracks are asked by son type, the
    // study tracks further down by the kind of their study rows.
    addGrowthOwner(SkillTrack.BookStar, { star: (sonType) => App.skill.getSealStar(sonType) });
    addGrowthOwner(SkillTrack.ShentongStar, { star: (sonType) => App.skill.getShenTongStar(sonType) });
    // The weakest skill counts: with studies of 3, 5 and 2 among the skills of a kind, the answer
    // is 2.
    addGrowthOwner(SkillTrack.BookStudy, { star: (kind) => App.skillGrowth.books.leastStudy(kind) });
    addGrowthOwner(SkillTrack.ShentongStudy, { star: (kind) => App.skillGrowth.shentong.leastStudy(kind) });
    addGrowthOwner(SkillTrack.Shentong, { star: (sonType) => App.skillGrowth.shentong.levelsOf(sonType).grade });
    // Takes no son type, because all big skills share one grade.
    addGrowthOwner(SkillTrack.BigGrade, { star: () => App.skillGrowth.big.getBigSkillCurrGrade() });
    addGrowthOwner(SkillTrack.BigStar, { star: (sonType) => App.skill.getBigSkillCurrStar(sonType) });
    addGrowthOwner(SkillTrack.Secret, {
      star: (sonType) => App.skill.getMiShuStar(sonType),
      // Adds up the attributes of all secret arts and keeps just `god_force`, or 0 if none of them
      // gives it.
      godForce: () => sumAttrs(App.skillGrowth.secrets.allAttrs()).god_force ?? 0,
    });
    addOpenHelpers({
      openSealedBook: openHelper({
        screen: "SealedBookFrame",
        switches: [SkillSwitch.Book],
        pages: TAB_SWITCHES,
        // Refuses no page. It is used for its side effect, which has to happen before the page is
        // opened.
        allows: (page) => {
          // Whoever is led to the secret arts knows them, and so has their tab.
          if (page === SkillTab.Secrets) App.openfeatures.unveil(SkillSwitch.Secrets);
          return true;
        },
      }),
    });
    functionEntries.register(SkillSwitch.Book, () => SwitchHelps.openSealedBook());
    functionEntries.register(SkillSwitch.Shentong, () => SwitchHelps.openSealedBook(SkillTab.Shentong));
    functionEntries.register(SkillSwitch.Secrets, () => SwitchHelps.openSealedBook(SkillTab.Secrets));
    // `as const` keeps the tab numbers literal, which the lookup in `TAB_SWITCHES` needs to pass
    // the type check.
    for (const [link, tab, canGrow] of [
      [SkillJump.Books, SkillTab.Books, skillChecks.checkXianShuTabRedPoint],
      [SkillJump.Shentong, SkillTab.Shentong, skillChecks.checkShenTongEnterRed],
      [SkillJump.Secrets, SkillTab.Secrets, skillChecks.checkMiShuEnterRed],
      [SkillJump.BigSkill, SkillTab.BigSkill, skillChecks.checkBigSkillRedPoint],
    ] as const) {
      const open = () => SwitchHelps.openSealedBook(tab);
      // The jump uses the same switch and the same red point check as the tab it leads to, so link
      // and tab agree on whether something can grow.
      addJump(link, open, { openType: TAB_SWITCHES[tab], page: "SealedBookFrame", canGrow });
    }
    // Each tab of the secret arts gets a link of its own: tab 140 has link 3300 + 140 = 3440. The
    // tab travels as the second argument, `jump`, while the page stays `SkillTab.Secrets`.
    for (const tab of Object.values(SecretTab)) {
      const open = () => SwitchHelps.openSealedBook(SkillTab.Secrets, tab);
      addJump(secretJump(tab), open, { openType: SkillSwitch.Secrets, page: "SealedBookFrame" });
    }
    bindSlot("skillBtn", {
      switches: [SkillSwitch.Book],
      // Wrapped in a function so that nothing the click passes along can be taken for a page.
      click: () => SwitchHelps.openSealedBook(),
      dot: skillsDot,
    });
  },
  start: celebrateNewSkills,
});
