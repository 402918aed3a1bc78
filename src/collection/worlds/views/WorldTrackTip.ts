/*
 * Describes a single track for the shared tip popup: its present and next effect, the condition
 * for growing and the button to raise it. Everything is worked out anew from the row and the
 * current grade, and raising only sends a request.
 */
import { dimmedUnless } from "@/advance/shared/dimmedUnless";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { CollectionSecMsgProxy } from "../CollectionSecMsgProxy";
import { worldArt } from "../worldArt";
import { WORLD_EVENTS } from "../worldEvents";
import { partsType } from "../worlds";
import { partsText, trackText } from "../worldTexts";

/** A point or a whole sword, an animal or its suit: what it gives now and next, and what the next grade asks for. */
export class WorldTrackTip extends BaseSkillTipPopUI<[masType: number, sonType: number, titleKey: string]> {
  constructor() {
    super("WorldTrackTip");
  }

  protected override eventsOf() {
    return WORLD_EVENTS;
  }

  protected override describe(masType: number, sonType: number, titleKey: string): SkillTip {
    const { collectionSec } = App;
    const row = rowOf(masType, sonType);
    const grade = collectionSec.getGradeByMasAndSonType(masType, sonType);
    // A missing row counts as fully grown, so the tip then offers neither condition nor button.
    const grows = row !== undefined && grade < row.maxgrade;
    // Which blocks appear depends on the grade. With a maxgrade of 10, grade 0 shows only this
    // one, grade 4 shows its own text and that of 5 dimmed, and grade 10 only its own. The text
    // for 11 is asked for but not shown.
    const next: [string, string] = ["knight28", row ? dimmedUnless(false, trackText(row, grade + 1)) : ""];
    const now: [string, string] = ["imm37", row ? trackText(row, grade) : ""];
    const cost = row && collectionSec.costOf(row);
    return {
      titleKey,
      icon: worldArt.icon(masType, sonType),
      name: row?.name ?? "",
      quality: row?.qua,
      note: Language.getString(grade > 0 ? "public105" : "advance_inactive", grade),
      atTop: !grows,
      blocks: grade === 0 ? [next] : grows ? [now, next] : [now],
      passivesKey: "cts_condition",
      passives: grows && partsType(masType) ? [partsText(masType)] : [],
      upStep: grows
        ? {
            labelKey: grade > 0 ? "public088" : "public153",
            cost: cost?.length ? cost : undefined,
            verdict: collectionSec.raiseVerdict(masType, sonType),
            send: () => CollectionSecMsgProxy.requsetWorld(masType, sonType),
          }
        : undefined,
    };
  }
}
