import { GuideView } from "@/core/guide/GuideView";
import { above, enterByMainBar, type GuideStep, NoviceRoute, onlyIf, tap } from "@/guide/route";
import { skillChecks } from "./redPoints";

const wearBest = tap(GuideView.SealedBook, 2, above("novice25"));

/** Puts on the best books, unless they are worn already, and then raises them. */
export class NoviceNodeSealedbook extends NoviceRoute {
  protected override readonly screens = [GuideView.SealedBook];

  protected route(): GuideStep[] {
    return [
      onlyIf(skillChecks.checkXianShuTabRedPoint),
      enterByMainBar("skillBtn", above("novice4")),
      (reports) => (skillChecks.checkActSkillWith() ? wearBest(reports) : "done"),
      tap(GuideView.SealedBook, 2, above("novice_books"), 1),
    ];
  }
}
