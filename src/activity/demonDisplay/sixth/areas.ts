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
  { x: 76, y: 400, pages: [DemonPage.Monkeys, DemonPage.Magic, DemonPage.SixthFeedback] },
  { x: 295, y: 400, pages: [DemonPage.Charge, DemonPage.Packs] },
  { x: 23, y: 572, pages: [DemonPage.Pass, DemonPage.Feedback] },
  { x: 274, y: 572, pages: [DemonPage.Draw], tid: App.dd.getTid() },
];
