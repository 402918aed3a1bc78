/*
 * Builds the head that the three pages of a day share: the banner, and a countdown on the page of
 * the current day. Its end is what tells the rest of the feature that a new day has begun.
 */
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { serverClock } from "@/core/time/ServerClock";
import { DateUtil } from "@/core/utils/DateUtil";
import { column, group } from "@/engine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { pill, spacing } from "@/widgets/theme";
import { getNsgBannerImg } from "../nsgArt";

/** Heads a page of a day with its picture and, today, the time left until the next day begins. */
export function dayHead(day: number, page: number) {
  const timeTxt = countdown("themeday08");
  const isToday = day === DateUtil.openServerDay();
  // The end is a moment on the server clock, not a duration: at second 1000 with 600 left it is
  // 1600.
  if (isToday) timeTxt.endSecond = serverClock.serverSecond + DateUtil.getEndDaySec();
  const clock = group({ height: 30, visible: isToday }, pill({ horizontalCenter: 0 }, timeTxt));
  timeTxt.on("complete", () => {
    clock.visible = false;
    DispatcherManager.dispatch(GEvent.NSG_DAY_CHANGE);
  });
  const picture = bannerView({ alignSelf: "center", type: getNsgBannerImg(day, page) });
  return column({ gap: spacing.sm }, picture, clock);
}
