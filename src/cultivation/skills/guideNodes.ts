import { GuideView } from "@/core/guide/GuideView";
import { above, enterByMainBar, type GuideStep, NoviceRoute, onlyIf, tap } from "@/guide/route";
import { skillChecks } from "./redPoints";

/** Puts on the best books, and then raises them. */
export class NoviceNodeSealedbook extends NoviceRoute {
  protected override readonly screens = [GuideView.SealedBook];

  protected route(): GuideStep[] {
    return [
      onlyIf(skillChecks.checkXianShuTabRedPoint),
      enterByMainBar("skillBtn", above("novice4")),
      tap(GuideView.SealedBook, 2, above("novice25")),
      tap(GuideView.SealedBook, 2, above("novice1"), 1),
    ];
  }
}
