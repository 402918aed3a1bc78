/*
 * Shows one feedback track as a page of banner, countdown and steps. The constructor looks the
 * track up once by its type; `initData` then ties `updateView` to pack updates and to the track's
 * own events, and draws the page for the first time. Each redraw pairs the packs again and hands
 * the track along with every step, because the rows need it.
 */
import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { list, type PartsOf, scroller, skin } from "@/engine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { page, spacing } from "@/widgets/theme";
import { type FeedbackTrack, feedbackTracks } from "../feedbackTracks";
import { feedbackSteps } from "../rules";
import { AchieveFeedbackItem } from "./AchieveFeedbackItem";

const viewSkin = skin("AchieveFeedbackView2", () => {
  const banner = bannerView({ alignSelf: "center" });
  const timeLab = countdown("time_left", { endedKey: "public035", textAlign: "center" });
  const itemList = list({ renderer: AchieveFeedbackItem, gap: spacing.sm });
  return { root: page(banner, timeLab, scroller({ flex: 1 }, itemList)), parts: { banner, timeLab, itemList } };
});

/** The page of a feedback track. */
export class AchieveFeedbackView2 extends BaseUI<PartsOf<typeof viewSkin>> {
  private readonly track: FeedbackTrack | undefined;

  /** @param type As the track is registered. */
  constructor(type: number) {
    super("AchieveFeedbackView2", viewSkin);
    this.track = feedbackTracks.find(type);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE, ...(this.track?.events ?? [])], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { track } = this;
    // A type that is not registered leaves the parts as they were built.
    if (!track) return;
    const { banner, timeLab, itemList } = this.parts;
    banner.type = track.banner();
    timeLab.endSecond = track.endSecond?.();
    // The method's presence decides, not its result: a track whose `endSecond` returns 0 still
    // shows the label.
    timeLab.visible = track.endSecond !== undefined;
    itemList.items = feedbackSteps(track.packs()).map((step) => ({ ...step, track }));
  }
}
