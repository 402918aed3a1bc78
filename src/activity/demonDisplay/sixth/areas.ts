import { App } from "@/core/App";
import { DemonPage } from "../protocol";

/** A place of the hub, and the pages that are found there. */
export interface HubArea {
  x: number;
  y: number;
  pages: readonly DemonPage[];
  /** Goods that are shown there. */
  tid?: number;
}

export const hubAreas = (): HubArea[] => [
  { x: 34, y: 360, pages: [DemonPage.Monkeys, DemonPage.Magic, DemonPage.SixthFeedback] },
  { x: 284, y: 360, pages: [DemonPage.Charge, DemonPage.Packs] },
  { x: 34, y: 568, pages: [DemonPage.Pass, DemonPage.Feedback] },
  { x: 284, y: 568, pages: [DemonPage.Draw], tid: App.dd.getTid() },
];
