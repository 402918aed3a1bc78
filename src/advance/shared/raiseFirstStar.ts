import { GuideView } from "@/core/guide/GuideView";
import { type GuideStep, leftOf, rightOf, tap, viaTab } from "@/guide/route";
import { enterRoleFrame, type RoleControl, tapRoleControl } from "@/role/frame/guideNodes";
import { CardPage } from "./CardPage";

/** The frames that teach the first star, each with its card page. */
export const STAR_PAGES = {
  [GuideView.Wing]: GuideView.WingStar,
  [GuideView.Artifact]: GuideView.ArtifactStar,
} as const;

export type StarFrameView = keyof typeof STAR_PAGES;

/** Leads through the role frame to a system's cards, adds a star, and leaves the player to admire it. */
export function raiseFirstStar(
  frame: StarFrameView,
  entry: (typeof RoleControl)[keyof typeof RoleControl],
): GuideStep[] {
  return [
    enterRoleFrame(),
    tapRoleControl(entry, rightOf("novice4")),
    viaTab(frame, CardPage.Cards, tap(STAR_PAGES[frame], 1, leftOf("novice9"))),
  ];
}
