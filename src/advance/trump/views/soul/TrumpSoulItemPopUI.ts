/*
 * Turns a part into the description that the shared skill popup displays. `describe` reads the
 * grade, the cost and the verdict from `App.trump` on each call and keeps nothing, and `eventsOf`
 * names the events of that same source.
 */
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { gainBlocks } from "@/advance/shared/views/popups/gainBlocks";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { TrumpMsgProxy } from "../../TrumpMsgProxy";
import { trumpArt } from "../../trumpArt";

/** A part of a treasure soul, with what its next grade costs and brings. */
export class TrumpSoulItemPopUI extends BaseSkillTipPopUI<[part: UpgradeTemp]> {
  constructor() {
    super("TrumpSoulItemPopUI");
  }

  protected override eventsOf() {
    return App.trump.events;
  }

  protected override describe(part: UpgradeTemp): SkillTip {
    const { trump } = App;
    const grade = trump.gradeOf(part);
    const grows = grade < part.maxgrade;
    const upStep = {
      labelKey: grade > 0 ? "advance_skill_up" : "public012",
      cost: trump.nextCost(part),
      verdict: trump.raise(part),
      // Wrapped in a function, so describing the step sends nothing.
      send: () => TrumpMsgProxy.requestUp(part.masType, part.sonType),
    };
    // At the last grade, say 5 of 5, `grows` is false: `atTop` is set, no gains of a grade 6 are
    // looked up, and there is no step to offer.
    return {
      titleKey: "advance_part",
      icon: trumpArt.soulPart(part.icon ?? 0),
      name: part.name ?? "",
      quality: part.qua,
      note: Language.getString(grade > 0 ? "public105" : "advance_inactive", grade),
      atTop: !grows,
      blocks: gainBlocks(trump.attrsOf(part), grows && trump.attrsOf(part, grade + 1)),
      upStep: grows ? upStep : undefined,
    };
  }
}
