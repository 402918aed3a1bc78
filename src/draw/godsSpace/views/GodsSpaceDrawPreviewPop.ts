/*
 * Fits the harmony draw's preview popup to the gods' space, with its own luck type, step titles
 * and test for prizes that are gone.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { HmDrawPreViewPop } from "@/draw/harmony/views/HmDrawPreViewPop";
import { GODS_LUCK } from "../protocol";

/** The grand prizes of every step. */
export class GodsSpaceDrawPreviewPop extends HmDrawPreViewPop {
  protected override readonly drawType = GODS_LUCK;

  constructor() {
    super("GodsSpaceDrawPreviewPop");
  }

  protected override getTitle(step: number): string {
    return Language.getString("gods_space_1", step);
  }

  protected override isGone(step: number, place: number): boolean {
    // On floor 3, all of steps 1 and 2 is gone; from step 3 on, each place is looked up.
    return App.gsm.getDarwCurFloor() > step || App.gsm.checkDrawHasGet(step, place);
  }
}
