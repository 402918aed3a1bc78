import type { GuideView } from "./GuideView";

/** The step with which any screen reports that it closes. */
export const VIEW_CLOSED = 9999;

/**
 * What each screen reports besides its closing: the step, then the controls. The screen's feature declares it:
 *
 * ```ts
 * declare module "@/core/guide/GuideReport" {
 *   interface GuideReports { [GuideView.Bag]: [step: 1, tabs: ToggleButtonGroup, closeBtn: DisplayObject] }
 * }
 * ```
 */
export interface GuideReports {
  /** A reward or a newly won appearance is being shown. */
  [GuideView.RewardPop]: [step: 1];
}

export type GuideViewId = (typeof GuideView)[keyof typeof GuideView];

/** Testing its view and its step tells the compiler which controls follow. */
export type GuideReport =
  | { [View in keyof GuideReports]: [view: View, ...report: GuideReports[View]] }[keyof GuideReports]
  | [view: GuideViewId, step: typeof VIEW_CLOSED];
