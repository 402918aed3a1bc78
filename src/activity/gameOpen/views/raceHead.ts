import { App } from "@/core/App";
import { column, group } from "@/engine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { pill, spacing } from "@/widgets/theme";

/** Heads a page of the running race: its picture, and the time left. When that is up, the next race is counted. */
export function raceHead(bannerType: number) {
  const timeLab = countdown("time_left");
  const count = () => timeLab.set({ endSecond: App.gor.getGameOpenTypeEndTime() });
  timeLab.on("complete", count);
  count();
  const picture = bannerView({ alignSelf: "center", type: bannerType });
  return column({ gap: spacing.sm }, picture, group({ height: 30 }, pill({ horizontalCenter: 0 }, timeLab)));
}
