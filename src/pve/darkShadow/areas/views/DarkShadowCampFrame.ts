/*
 * Frames the camp page of one chapter with a title and the dark shadow's scenery. Opening it hands
 * the chapter to preData, which keeps it for the way back, looks up the title and passes the
 * chapter on to the view inside.
 */
import { App } from "@/core/App";
import { BaseFrame } from "@/core/ui/views/BaseFrame";
import { FILL, type PartsOf, skin } from "@/engine";
import { fullFrame } from "@/widgets/frame/FrameGroup";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { DarkShadowCampView } from "./DarkShadowCampView";

const frameSkin = skin("DarkShadowCampFrame", () => {
  const campView = new DarkShadowCampView().set(FILL);
  const frameGroup = fullFrame("dsa_camps", { background: sceneryName("dark_shadow") }, campView);
  return { root: frameGroup, parts: { frameGroup, campView } };
});

/** The camp of a chapter, with which it opens. */
export class DarkShadowCampFrame extends BaseFrame<PartsOf<typeof frameSkin>> {
  /** What the way back leads to. */
  openParams: readonly unknown[] = [];

  constructor(id: string) {
    super(id, frameSkin);
  }

  /**
   * Chapter 1 stands in when none is given, and a chapter without a camp leaves the title empty.
   * The view may not be initialised yet at this point; it then keeps the camp and draws it in its
   * own initData.
   */
  override preData(chapter = 1): void {
    this.openParams = [chapter];
    this.title = App.dsa.getCampByChapter(chapter)?.title ?? "";
    this.parts.campView.chapter = chapter;
  }
}
