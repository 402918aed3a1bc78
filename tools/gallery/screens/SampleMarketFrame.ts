/*
 * Defines a frame whose skin puts a poster above a right-aligned money view, which the frame then
 * sets to follow the sample herb.
 */
import { BaseFrame } from "@/core/ui/views/BaseFrame";
import { image, type PartsOf, row, skin } from "@/engine";
import { fullFrame } from "@/widgets/frame/FrameGroup";
import { moneyView } from "@/widgets/frame/MoneyGroup";
import { page } from "@/widgets/theme";
import { SAMPLE_HERB } from "./sampleIds";

const sampleMarketSkin = skin("SampleMarketFrame", () => {
  const herbs = moneyView();
  const poster = image("gallery_market_json.gallery_market_png");
  const frameGroup = fullFrame("gallery_market", page(poster, row({ justify: "end" }, herbs)));
  // The names in `parts` are what `this.parts` offers to the frame, and `PartsOf` takes its types
  // from here.
  return { root: frameGroup, parts: { frameGroup, herbs } };
});

/** A plain frame with code and art of its own to load. */
export class SampleMarketFrame extends BaseFrame<PartsOf<typeof sampleMarketSkin>> {
  constructor(id: string) {
    super(id, sampleMarketSkin);
  }

  protected override initData(): void {
    this.parts.herbs.follow(SAMPLE_HERB);
  }
}
