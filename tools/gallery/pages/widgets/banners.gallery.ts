/*
 * Shows reward banners with progress, with an action and with rewards alone, then a strip of point
 * boxes. The banner class holds its content from construction and passes it on when show runs. The
 * boxes get their data as pairs of needed points and claim state, which updateView turns into what
 * they display.
 */
import { GALLERY_ID } from "@sandbox/content/widgets/galleryId";
import { ClaimState } from "@/widgets/kit/claimState";
import { BannerBaseView } from "@/widgets/progress/BannerBaseView";
import type { BannerContent } from "@/widgets/progress/bannerKinds";
import { BaseProBoxItem } from "@/widgets/rows/BaseProBoxItem";
import { page, panel } from "@/widgets/theme";
import { defineGalleryPage } from "../../GalleryPage";
import { curio, curios, filledList } from "./sampleRecords";

const POINTS = 50;
const STEP = 20;

class SampleBanner extends BannerBaseView {
  constructor(private readonly sample: BannerContent) {
    super();
    this.type = GALLERY_ID;
  }

  /**
   * Supplies the stored content, so a caller of show need pass none.
   */
  protected override show(): void {
    super.show(this.sample);
  }
}

class PointsBox extends BaseProBoxItem<[needed: number, state: ClaimState]> {
  protected override updateView([needed, state]: [number, ClaimState]): void {
    const { boxBtn, hasImg, progressImg, proLab } = this.parts;
    boxBtn.state = state;
    hasImg.visible = state === ClaimState.Claimed;
    // Measures how far 50 points reach into the 20 before this box: 60 needed gives 50. The result
    // runs past both ends for other boxes, as 20 needed gives 250 and 80 gives -50.
    progressImg.value = (100 * (POINTS - needed + STEP)) / STEP;
    proLab.text = `${needed}活跃`;
  }
}

export default defineGalleryPage({
  title: "横幅",
  needsGame: true,
  build() {
    const { Claimed, Claimable, Unreached } = ClaimState;
    const boxes = [Claimed, Claimable, Unreached, Unreached].map((state, index): [number, ClaimState] => [
      STEP * (index + 1),
      state,
    ]);
    return page(
      new SampleBanner({ rewards: [curio(7)], progress: { value: 30, maximum: 40 } }),
      new SampleBanner({ rewards: [curio(5, 10)], status: "可领取", action() {} }),
      new SampleBanner({ rewards: curios(2) }),
      panel(filledList(PointsBox, boxes, { horizontal: true, gap: 2, justify: "center" })),
    );
  },
});
