import { GuideView } from "@/core/guide/GuideView";
import { above, enterByMainBar, type GuideStep, NoviceRoute, tap } from "@/guide/route";

/** Puts on the best books, and then raises them. */
export class NoviceNodeSealedbook extends NoviceRoute {
  protected override readonly screens = [GuideView.SealedBook];

  protected route(): GuideStep[] {
    return [
      enterByMainBar("skillBtn", above("novice4")),
      tap(GuideView.SealedBook, 2, above("novice25")),
      tap(GuideView.SealedBook, 2, above("novice1"), 1),
    ];
  }
}
