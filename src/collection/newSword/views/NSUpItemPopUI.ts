/*
 * Builds the popup content for a part that a sword unlocks by its grade: its level, its gains now
 * and at the next level, and the step that raises it. The part's row leads to the owning sword,
 * whose grade is compared with the part's unlocking grade.
 */
import { costOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { gainBlocks } from "@/advance/shared/views/popups/gainBlocks";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { SWORD_EVENTS } from "../NewSwordManager";
import { NewSwordMsgProxy } from "../NewSwordMsgProxy";
import { SwordType } from "../protocol";
import { swordArt } from "../swordArt";
import { upPartCost } from "../swordCurves";

/** What a grade of the sword has unlocked, with its next level. */
export class NSUpItemPopUI extends BaseSkillTipPopUI<[part: number]> {
  constructor() {
    super("NSUpItemPopUI");
  }

  protected override eventsOf() {
    return SWORD_EVENTS;
  }

  protected override describe(part: number): SkillTip {
    const { ns } = App;
    const row = rowOf(SwordType.UpPart, part);
    const level = ns.getUpPartLv(part);
    const unlocksAt = ns.getUpPartUnLockLv(part);
    // The lock depends on the sword's grade and not on the part's own level: with unlocksAt at 10,
    // a sword of grade 9 leaves the part locked and grade 10 opens it.
    const isLocked = ns.getUpBySub(Number(row?.p1)) < unlocksAt;
    // Only this decides whether a step is offered, so a locked part still shows one, with its
    // verdict alongside. At maxgrade the second set of gains is replaced by false.
    const grows = row !== undefined && level < row.maxgrade;
    return {
      titleKey: "ns_up_part",
      icon: swordArt.upPart(row?.icon ?? 0),
      name: row?.name ?? "",
      quality: row?.qua,
      note: isLocked ? Language.getString("gameset06", unlocksAt) : `+${level}`,
      atTop: !grows,
      blocks: gainBlocks(ns.upPartAttrs(part), grows && ns.upPartAttrs(part, level + 1)),
      upStep: grows
        ? {
            labelKey: level > 0 ? "public088" : "public012",
            cost: { tid: costOf(row).tid, count: upPartCost(level) },
            verdict: ns.upPartVerdict(part),
            send: () => NewSwordMsgProxy.partGrade(part),
          }
        : undefined,
    };
  }
}
