import type { GuideView } from "@/core/guide/GuideView";
import { type GuideStep, onTab, type Tip, tap, tapClose } from "@/guide/route";
import { CardPage } from "./CardPage";

export type CardFrameView = (typeof GuideView)["Ride" | "Blade" | "Talisman" | "Fire" | "Pet" | "Fashion"];

/** Feeds a card system's track once, as soon as its frame shows that page, and leaves. */
export function feedTrack(frame: CardFrameView, tip: Tip): GuideStep[] {
  return [onTab(frame, CardPage.Grade, tap(frame, 2, tip)), tapClose(frame)];
}
