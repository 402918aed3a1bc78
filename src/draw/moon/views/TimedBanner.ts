/*
 * Stacks a banner picture over a pill with a countdown and gives a page three write-only settings.
 * The picture is fixed at construction, while the end second and the banner's index can be set
 * again later, each passed straight to its part.
 */
import { Component, column, FILL, group, type PartsOf, skin } from "@/engine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { pill, spacing } from "@/widgets/theme";

const bannerSkin = skin("TimedBanner", () => {
  const banner = bannerView();
  const timeLab = countdown("time_left", { endedKey: "public035" });
  const root = column(
    { gap: spacing.sm, align: "center" },
    banner,
    group({ width: 320, height: 30 }, pill(FILL, timeLab)),
  );
  return { root, parts: { banner, timeLab } };
});

/** The head of a page whose packs are on sale for a time. */
export class TimedBanner extends Component<PartsOf<typeof bannerSkin>> {
  constructor(picture: number) {
    super(bannerSkin);
    this.parts.banner.type = picture;
  }

  set endSecond(second: number) {
    this.parts.timeLab.endSecond = second;
  }

  set list(sontype: number) {
    this.parts.banner.curIndex = sontype;
  }
}
